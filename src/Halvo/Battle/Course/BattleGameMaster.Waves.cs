using System.Collections;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The next wave of a quest and the entrance of its boss.</summary>
public sealed partial class BattleGameMaster
{
    /// <summary>Frames of the message between two orders, which covers the screen in its middle.</summary>
    const int LeaveFrame = 35, ScrollFrame = 45, ArriveFrame = 55;

    /// <summary>Columns from which people walk on, left and right of the board.</summary>
    const int LeftEntry = -4, RightEntry = 3;

    /// <summary>The next people are there, still unseen.</summary>
    public IEnumerator CoSetupWave()
    {
        yield return playerController.CoRefresh(this);
        actionButtonWindow.OnNewWave();
    }

    public IEnumerator CoProceedWave()
    {
        var before = float.MinValue;
        while (overlay.IsInterTurnMessagePlaying())
        {
            var frame = overlay.GetInterTurnMessageFrame();
            UpdateNewWave(frame, before);
            before = frame;
            yield return null;
        }
        // A message that was cut short has not brought anybody there.
        UpdateNewWave(ArriveFrame, before);
        foreach (var enemy in playerController.enemies)
            if (enemy.character.status != BattleCharacter.Status.KnockedOut) enemy.Appear(FindEntry(enemy.character.position.x < logic.myCharacter!.position.x), null);
        yield return playerController.CoWaitMove();
        yield return UserCoroutine.CoWait(0.5f);
        if (logic.ActiveBossExists())
        {
            yield return CoShowBoss();
            yield break;
        }
        OnSpeakEvent(BattleSpeakManager.Type.NewWave, null, null, null, null);
        yield return UserCoroutine.CoWait(0.4f);
        PlayMusic(logic.FindBgm(isBossWave: false));
    }

    /// <summary>The screen is covered.</summary>
    public void OnProceedWaveAndHideScreen()
    {
        stageScene.stage!.OnProceedWaveAndHideScreen(stageSizeX, stageSizeY);
        controlPlayerWindow.OnProceedWaveAndHideScreen();
    }

    /// <summary>The column beside the board.</summary>
    public int FindEntry(bool fromLeft) => fromLeft ? LeftEntry : stageSizeX + RightEntry;

    /// <summary>The party leaves to the right, the board scrolls on, the party comes from the left.</summary>
    void UpdateNewWave(float frame, float before)
    {
        var stage = stageScene.stage!;
        if (Passes(LeaveFrame))
        {
            stage.HideSquares();
            foreach (var friend in playerController.friends)
            {
                friend.LookForward();
                friend.Move(stageSizeX + 4, friend.viewPosition.y, 0.6f, keepDirection: false, null);
            }
        }
        if (Passes(ScrollFrame)) stage.OnProceedWaveAndBeginScrolling();
        if (frame is >= ScrollFrame and < ArriveFrame) stage.SetXOffset(-(frame - ScrollFrame) / (ArriveFrame - ScrollFrame) * stage.blockWidth);
        if (!Passes(ArriveFrame)) return;
        stage.SetXOffset(-stage.blockWidth);
        stageScene.ChangeStage(logic.stage!);
        stage.ShowSquares();
        foreach (var friend in playerController.friends) friend.Appear(LeftEntry, null);

        bool Passes(int mark) => frame >= mark && before < mark;
    }
}
