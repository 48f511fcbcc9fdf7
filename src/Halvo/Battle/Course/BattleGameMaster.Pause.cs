using System.Linq;

namespace Halvo;

/// <summary>Who holds the clock, what still moves, and whether the screen tells the truth.</summary>
public sealed partial class BattleGameMaster
{
    /// <summary>Each holds the clock of a quest for itself.</summary>
    public enum PauseSlot { Ui = 0, UserPause = 1, Tutorial = 2, ApiStack = 3, Popup = 4, CutIn = 5 }

    /// <summary>Bits of what still goes on.</summary>
    public enum ActionCompleteFlag { Move = 0, FlyingObject = 1, Scheduler = 2, KnockOut = 3 }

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
        // What has been decided does not wait for a player who aims: he would aim at somebody who has fallen. Lessons hold it for themselves.
        scheduler.newScheduleBlocked = paused && (_pauseFlags & ~(1 << (int)PauseSlot.Ui | 1 << (int)PauseSlot.Tutorial)) != 0;
        playerController.SetAllAvatarTimeScale(paused && !scheduler.runningExists ? 0 : 1);
    }

    /// <summary>What the enemies did in their order is told one thing after the other.</summary>
    public void SetSerialActionPlayingEnabled(bool enabled) => scheduler.serial = enabled;

    public bool IsAllActionCompleted(bool debug) => FindUncompleted() == 0;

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

    int FindUncompleted()
    {
        var left = 0;
        foreach (var player in playerController.players)
        {
            if (player.IsMoving()) left |= 1 << (int)ActionCompleteFlag.Move;
            if (player.IsPlayingFyingObject()) left |= 1 << (int)ActionCompleteFlag.FlyingObject;
        }
        if (!scheduler.IsAllCompleted()) left |= 1 << (int)ActionCompleteFlag.Scheduler;
        if (!controlPlayerWindow.IsKnockOutAllProcessCompleted()) left |= 1 << (int)ActionCompleteFlag.KnockOut;
        return left;
    }
}
