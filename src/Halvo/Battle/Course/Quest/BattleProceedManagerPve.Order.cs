using System.Collections;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleProceedManagerPve
{
    IEnumerator CoOrder(StartOrderRequest start)
    {
        var isMine = _pveLogic.IsMyOrder();
        var isFirst = start is { turn: 1, orderSequence: Battle.OrderSequence.First };
        yield return CoOpenOrder(start, isMine, isFirst);
        if (isMine) master.Validate();
        _pveLogic.BeginOrderTimer();
        master.OnDidOrderStart(showBattleStartSpeak: isFirst && !start.isResumed);
        BattleTutorialManager.DidBattleStart();
        yield return isMine ? CoPlayMyOrder(start) : CoPlayEnemyOrder();

        while (!master.IsAllActionCompleted(false) && !_pveLogic.isRetired) yield return null;
        while (BattleTutorialManager.IsTurnEndStopped) yield return null;
        master.SetSerialActionPlayingEnabled(false);
        master.OnOrderActionEnd();
        if (!isMine) ForgetCarriedOutWarnings();
        GoOn(isMine);
    }

    /// <summary>Everything between two orders, up to the first command.</summary>
    IEnumerator CoOpenOrder(StartOrderRequest start, bool isMine, bool isFirst)
    {
        if (start.reinforceCallees is { Count: > 0 }) yield return CoReinforce(start.reinforceCallers, start.reinforceCallees);
        if (start.cleanupInfo != null) yield return CoOverTimeEffectAnimation(start.cleanupInfo);
        master.ShowUiOnOrderStart();
        if (isMine && isFirst) BattleTutorialManager.StartTutorial();
        if (start.isNewWave) yield return master.CoSetupWave();
        if (_pveLogic.enemyTeam!.ActiveCharacterExists()) master.PlayInterTurnMessage(start.isNewWave);
        if (start.isNewWave) yield return master.CoProceedWave();
        master.PrepareOrder(start.isResumed);
        if (isMine) master.stageScene.cameraController.FocusTurn(_pveLogic);
        // The player may give his first command while the message still goes.
        if (!isMine || _pveLogic.autoPlayEnabled || BattleTutorialManager.IsTutorial(_questId))
            while (master.overlay.IsInterTurnMessagePlaying()) yield return null;
        while (_turnStartBuchikireQueue.Count > 0)
        {
            _buchikireCoroutine ??= new UserCoroutine(CoBuchikire(_turnStartBuchikireQueue.Dequeue(), isMine));
            yield return null;
        }
    }

    IEnumerator CoPlayEnemyOrder()
    {
        if (!_pveLogic.autoPlayEnabled) master.SetSerialActionPlayingEnabled(true);
        _pveLogic.StartEnemyAction();
        master.OnOrderTimeEnd();
        yield return _pveLogic.CoWaitRequest();
    }

    IEnumerator CoPlayMyOrder(StartOrderRequest start)
    {
        BattleTutorialManager.DidProceedTurn();
        _aiScheduler = new BattlePveFriendAiScheduler(_pveLogic, IsCalm);
        while (!_pveLogic.HasEndedOrder(start.turn, start.orderSequence))
        {
            _aiScheduler.Update();
            yield return null;
        }
        while (BattleTutorialManager.IsTurnEndStopped) yield return null;
        master.OnOrderTimeEnd();
        // What the player chose in time comes before friends who had no turn.
        yield return _pveLogic.CoWaitAnswers();
        yield return _aiScheduler.CoWaitAllResponse();
        if (!_pveLogic.autoPlayEnabled) yield return _aiScheduler.CoFinish();
        yield return _pveLogic.CoEndMyOrder();
        yield return _pveLogic.CoWaitRequest();
        _aiScheduler.Dispose();
        _aiScheduler = null;
    }

    bool IsCalm() => !_pveLogic.IsPaused() && !BattleTutorialManager.IsTimerLocked && !master.actionButtonWindow.isAiming && master.scheduler.IsAllCompleted()
        && !master.overlay.IsInterTurnMessagePlaying();

    void ForgetCarriedOutWarnings()
    {
        foreach (var enemy in _pveLogic.enemyTeam!.GetActiveCharacters())
        {
            if (enemy.attackWarningSkill == null || enemy.attackWarnedTurn != _pveLogic.currentTurnNumber - 1) continue;
            master.actionButtonWindow.HideAttackWarning(enemy);
            enemy.ResetAttackWarning();
        }
    }

    void GoOn(bool wasMine)
    {
        var result = _pveLogic.resultType;
        if (result == Battle.ResultType.NotDeterminedYet)
        {
            if (wasMine) _pveLogic.StartEnemyOrder();
            else _pveLogic.StartPlayerOrder(false);
            _coroutine.SetNext(CoWaitOrderStart());
            return;
        }
        DebugUtil.Assert(result is Battle.ResultType.Win or Battle.ResultType.Lose, $"A quest cannot end with {result}.");
        master.OnDidBattleEnd(result);
        _coroutine.SetNext(result == Battle.ResultType.Win ? CoGameClear() : CoGameOver());
        GoogleAnalyticsManager.analytics.TrackEvent("end_pve", "", "is_win", result == Battle.ResultType.Win ? 1 : 0);
    }
}
