using System.Collections;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

public sealed partial class BattleProceedManagerPve
{
    /// <summary>The server is asked at once; the rest waits for the windows.</summary>
    IEnumerator CoStart(QuestBattleInfoData? battleInfo, int questId, List<long>? choicedCharacterIds)
    {
        var isResumed = battleInfo != null;
        yield return _pveLogic.CoStart(battleInfo, questId, choicedCharacterIds);
        if (_pveLogic.isFatalError) yield break;
        if (BattleTutorialManager.IsTutorial(questId, BattleTutorialManager.Scenario.Fourth, BattleTutorialManager.Episode.First)) _pveLogic.myCharacter!.SortAvailableSkillsForTutorial();
        while (gameMaster == null) yield return null;
        yield return master.CoSetup(playStartAnimation: !isResumed);

        yield return battleScene.CoHideLoading();
        var window = master.controlPlayerWindow;
        // The battle does not wait for it.
        _pveLogic.challengeInfo.OnCompleted(call =>
        {
            if (call is { Success: true, Result: { } challenge }) window.SetChallengeInfo(challenge);
        });
        master.StartGame();
        master.playerController.AppearImmediatelyAll();
        master.playerController.TurnIfNoEnemySeen(_pveLogic.isXFlipNeeded);
        if (isResumed) ShowAsLeft();
        else
        {
            while (master.IsPlayingBattleStartAnimation()) yield return null;
            if (_pveLogic.ActiveBossExists()) yield return master.CoShowBoss();
        }
        HandleOrderStart(isResumed, isNewWave: false, null, null, null);
        _coroutine.SetNext(CoWaitOrderStart());
    }

    /// <summary>The board as the player left it.</summary>
    void ShowAsLeft()
    {
        if (_pveLogic.hasCurrentOrderBursted) master.OnDidBurstInvoke(null, isAlly: true, isResumed: true);
        var bossExists = false;
        foreach (var boss in master.playerController.bosses)
        {
            bossExists = true;
            boss.StartBossDisk();
            if (boss.character.isBuchikire) boss.ShowBuchikireFire();
        }
        if (bossExists) master.stageScene.filter.SetBoss(true);
        foreach (var enemy in _pveLogic.enemyTeam!.GetActiveCharacters())
            if (enemy.attackWarningSkill != null) master.actionButtonWindow.ShowAttackWarning(enemy);
    }

    IEnumerator CoWaitOrderStart()
    {
        while (_startOrderRequest == null) yield return null;
        _coroutine.SetNext(CoOrder(_startOrderRequest));
        _startOrderRequest = null;
    }
}
