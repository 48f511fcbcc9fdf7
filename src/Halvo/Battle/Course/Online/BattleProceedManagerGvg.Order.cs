using System.Collections;
using System.Collections.Generic;
using Halvo.Models.Data;
using Halvo.SyncTimeUtil;

namespace Halvo;

public sealed partial class BattleProceedManagerGvg
{
    /// <summary>An end comes before everything, a choice of reserves before the next order.</summary>
    IEnumerator CoWaitOrderStart()
    {
        while (_endRequest == null && _selectReservedRequest == null && _startOrderRequest == null) yield return null;
        if (_endRequest is { } end)
        {
            _coroutine.SetNext(CoResult(end.result, end.arenaResult));
            _endRequest = null;
        }
        else if (_selectReservedRequest is { } select)
        {
            _coroutine.SetNext(CoSelectReserved(select));
            _selectReservedRequest = null;
        }
        else
        {
            _coroutine.SetNext(CoOrder(_startOrderRequest!));
            _startOrderRequest = null;
        }
    }

    IEnumerator CoOrder(StartOrderRequest start)
    {
        var (turn, orderSequence) = (_gvgLogic.currentTurnNumber, _gvgLogic.currentOrderSequence);
        if (start.cleanupInfo != null) yield return CoOverTimeEffectAnimation(start.cleanupInfo);
        if (start.newCharacters.Count > 0)
        {
            foreach (var character in start.newCharacters) HandleBattleCharacterToActive(character);
            yield return CoFinishEntering([]);
        }
        master.ShowUiOnOrderStart();
        master.PlayInterTurnMessage(newWave: false);
        master.PrepareOrder(start.isResumed);
        master.stageScene.cameraController.FocusTurn(_gvgLogic);
        master.Validate();
        if (start.isResumed && _gvgLogic.hasCurrentOrderBursted) master.OnDidBurstInvoke(null, _gvgLogic.IsMyOrder(), isResumed: true);
        while (!_gvgLogic.currentOrderStartAt.IsPast()) yield return null;

        _gvgLogic.StartAction();
        master.OnDidOrderStart(showBattleStartSpeak: turn == 1 && orderSequence == Battle.OrderSequence.First && !start.isResumed);
        if (turn > 1 && _gvgLogic.IsMyOrder()) master.AddSkillMessage(BattleDecision.Foretell(_gvgLogic.friendTeam!, _gvgLogic.enemyTeam!, turn == _gvgLogic.finalTurnNumber));
        var nextKickTimes = new Dictionary<long, float>();
        while (!_gvgLogic.HasEndedOrder(turn, orderSequence))
        {
            _gvgLogic.TryKickAi(nextKickTimes);
            yield return null;
        }
        master.OnOrderTimeEnd();
        yield return _gvgLogic.CoWaitOrderEndEvent(turn, orderSequence);
        while (!master.IsAllActionCompleted(false)) yield return null;
        master.OnOrderActionEnd();
        _gvgLogic.EndAction();
        _coroutine.SetNext(CoWaitOrderStart());
    }

    /// <summary>Whose fighter has fallen sends another one in.</summary>
    IEnumerator CoSelectReserved(SelectReservedRequest select)
    {
        // Who comes back now finds the others still taking their places.
        while (!master.IsAllActionCompleted(false)) yield return null;
        master.ShowTopUi();
        master.ShowBottomLeftUi();
        yield return new UserWait(select.startAt);
        master.OnDidSelectReserveTimeStart(select.endAt, select.knockedOuts);
        var (entering, isShown) = (new List<EnteringCharacter>(), true);
        while (_startOrderRequest == null && !_gvgLogic.isSettled)
        {
            if (isShown && select.endAt.IsPast()) Hide();
            UpdateCharacterEntering(entering);
            yield return null;
        }
        if (isShown) Hide();
        yield return CoFinishEntering(entering);
        master.actionButtonWindow.ClearSelectionMovingRange();
        _coroutine.SetNext(CoWaitOrderStart());

        void Hide()
        {
            isShown = false;
            master.OnDidSelectReserveTimeEnd();
        }
    }

    IEnumerator CoFinishEntering(List<EnteringCharacter> entering)
    {
        while (_inCharacterQueue.Count > 0 || !entering.TrueForAll(static one => one.isComplete))
        {
            UpdateCharacterEntering(entering);
            yield return null;
        }
        master.stageScene.cameraController.KeepTurn(_gvgLogic);
    }
}
