using System;
using System.Linq;

namespace Halvo;

/// <summary>Who holds the clock, what still moves, and whether the screen tells the truth.</summary>
public sealed partial class BattleGameMaster
{
    /// <summary>Each holds the clock of a quest for itself.</summary>
    public enum PauseSlot { Ui = 0, UserPause = 1, Tutorial = 2, ApiStack = 3, Popup = 4, CutIn = 5 }

    [Flags]
    public enum ActionCompleteFlag { None = 0, Move = 1, FlyingObject = 2, Scheduler = 4, KnockOut = 8 }

    int _pauseFlags;

    public void SetPause(PauseSlot slot, bool paused)
    {
        // Whoever still holds a card must not hold up the last blow.
        if (slot == PauseSlot.Ui && logic.isSettled) paused = false;
        var bit = 1 << (int)slot;
        _pauseFlags = paused ? _pauseFlags | bit : _pauseFlags & ~bit;
        logic.TrySetPause(_pauseFlags != 0);
    }

    public bool IsPaused() => logic.IsPaused();

    public bool IsUserPaused() => (_pauseFlags & 1 << (int)PauseSlot.UserPause) != 0 && IsPaused();

    public void UpdatePause()
    {
        SetPause(PauseSlot.Tutorial, BattleTutorialManager.IsTimerLocked);
        SetPause(PauseSlot.Popup, BaseScene.instance is { popupManager.popupCount: > 0 });
        var paused = IsPaused();
        scheduler.newScheduleBlocked = paused;
        playerController.SetAllAvatarTimeScale(paused && !scheduler.runningExists ? 0 : 1);
    }

    /// <summary>What the enemies did in their order is told one thing after the other.</summary>
    public void SetSerialActionPlayingEnabled(bool enabled) => scheduler.serial = enabled;

    public bool IsAllActionCompleted(bool debug) => FindUncompleted() == ActionCompleteFlag.None;

    public string DumpActions() => scheduler.Dump();

    /// <summary>The screen must show what the mirror holds; otherwise the battle is entered anew.</summary>
    public void Validate()
    {
        if (ValidatePlayers() && actionButtonWindow.ValidateAp()) return;
        DebugUtil.ReportBug("RestartOnEmergency from Validate\n" + string.Join('\n', playerController.players.Select(static player =>
            $"{player.character.id} {player.character.status} {player.character.position} hp {player.character.hp}+{player.character.barrier} ap {player.character.ap}, seen {player}")));
        RestartOnEmergency();
    }

    public bool ValidatePlayers()
    {
        foreach (var character in logic.GetActiveCharacters())
            if (playerController.Find(character.id) is { } player && !player.Validate()) return false;
        return true;
    }

    ActionCompleteFlag FindUncompleted()
    {
        var left = ActionCompleteFlag.None;
        foreach (var player in playerController.players)
        {
            if (player.IsMoving()) left |= ActionCompleteFlag.Move;
            if (player.IsPlayingFyingObject()) left |= ActionCompleteFlag.FlyingObject;
        }
        if (!scheduler.IsAllCompleted()) left |= ActionCompleteFlag.Scheduler;
        if (!controlPlayerWindow.IsKnockOutAllProcessCompleted()) left |= ActionCompleteFlag.KnockOut;
        return left;
    }
}
