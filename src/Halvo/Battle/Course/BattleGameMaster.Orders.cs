using Halvo.Models.Data;

namespace Halvo;

/// <summary>One side's time within a turn, from its opening to its end.</summary>
public sealed partial class BattleGameMaster
{
    /// <summary>For the running order.</summary>
    bool _onOrderEndCalled = true;

    public void ShowUiOnOrderStart()
    {
        DebugUtil.Assert(setupCompleted, "初期化が終わる前にOnWillOrderStartGvgが来てる!!");
        if (!setupCompleted) return;
        if (!_onOrderEndCalled)
        {
            OnOrderTimeEnd();
            OnOrderActionEnd();
        }
        _onOrderEndCalled = false;
        ShowTopUi();
        ShowBottomLeftUi();
        ShowBottomRightUi();
    }

    public void ShowTopUi() => controlPlayerWindow.ShowUpperUi();

    public void ShowBottomLeftUi() => actionButtonWindow.ShowLeftUi();

    /// <summary>Cards are for those who stand.</summary>
    public void ShowBottomRightUi()
    {
        if (logic.myCharacter is not { status: BattleCharacter.Status.Active }) return;
        actionButtonWindow.ShowRightUi();
    }

    public void PlayInterTurnMessage(bool newWave)
    {
        controlPlayerWindow.PlayInterTurnEffect(logic, newWave);
        overlay.PlayInterTurnMessage(logic, newWave);
    }

    public void PrepareOrder(bool isResumed)
    {
        controlPlayerWindow.OnWillOrderStart();
        if (isResumed) return;
        foreach (var friend in logic.friendTeam!.GetActiveCharacters()) actionButtonWindow.SyncAp(friend);
    }

    public void OnDidOrderStart(bool showBattleStartSpeak)
    {
        playerController.OnDidOrderStart(logic.currentOrderSequence);
        actionButtonWindow.OnDidOrderStart();
        // On a slow machine it comes late, and the player needs the board now.
        if (logic.IsMyOrder()) overlay.CloseHandicapDisplay();
        if (showBattleStartSpeak) OnSpeakEvent(BattleSpeakManager.Type.BattleStart, null, null, null, null);
    }

    /// <summary>Nothing can be done any more; what has begun is shown to its end.</summary>
    public void OnOrderTimeEnd()
    {
        if (logic.isSettled) return;
        _onOrderEndCalled = true;
        actionButtonWindow.OnOrderTimeEnd();
        controlPlayerWindow.OnOrderTimeEnd();
        playerController.HideInvokeButtons();
    }

    public void OnOrderActionEnd()
    {
        actionButtonWindow.OnOrderActionEnd();
        controlPlayerWindow.OnOrderActionEnd();
        stageScene.filter.DisableBlack();
        foreach (var player in playerController.players) player.HideBurstFire();
    }

    /// <summary>The player has left: nobody waits until the bars have slid away.</summary>
    public void HideUiImmediately()
    {
        controlPlayerWindow.HideUpperUiImmediately();
        actionButtonWindow.UpdateUiPosition(0, toFinalPosition: true);
    }

    public void OnDidBattleEnd(Battle.ResultType result)
    {
        controlPlayerWindow.OnDidBattleEnd();
        actionButtonWindow.OnDidBattleEnd();
        emoticonMenuWindow?.Hide();
        // What the player still wanted will not happen any more.
        foreach (var player in playerController.players)
        {
            player.EndChargeAuraEffect();
            player.EndSkillStateEffect(true);
            player.EndMoveStateEffect(true);
        }
        OnSpeakEvent(result switch
        {
            Battle.ResultType.Win => BattleSpeakManager.Type.Win,
            Battle.ResultType.Lose => BattleSpeakManager.Type.Lose,
            _ => BattleSpeakManager.Type.None,
        }, null, null, null, null);
    }
}
