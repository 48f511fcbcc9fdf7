using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the hour offers in the corner of the town: the war, the leaders' vote, or else the arena.</summary>
public sealed class MapClock : Component, IUiComponent
{
    [Layout] MapBattleTimeLimitDisplay limitDisplay = null!;
    [Layout] SceneObject joinBattleButton = null!;
    [Layout] SceneObject voteLimitRoot = null!;
    [Layout] HalvoDigitController voteLimit = null!;
    [Layout] SceneObject arenaRoot = null!;
    [Layout] SceneObject dailyArenaRewardRoot = null!;
    [Layout] SceneObject dailyBattleRewardRoot = null!;

    /// <summary>The first fight of the day brings something.</summary>
    public void ShowRewards(UserinfoResponse player)
    {
        dailyArenaRewardRoot.Active = !player.isReceivedDailyArenaReward;
        dailyBattleRewardRoot.Active = !player.isReceivedDailyBattleReward;
    }

    public void Show(PhaseData? phase, DateTime now, bool isInBattle, bool isInVote)
    {
        var end = isInBattle ? phase!.GetCurrentWarPeriodEndAt(now) : null;
        limitDisplay.Object.Active = end != null;
        if (end != null) limitDisplay.SetMinutes((int)(end.Value - now).TotalMinutes);
        joinBattleButton.Active = isInBattle;
        voteLimitRoot.Active = isInVote;
        if (isInVote) voteLimit.number = (long)(phase!.GetFactionExecutiveVoteEndAt(now)!.Value - now).TotalMinutes;
        arenaRoot.Active = !isInBattle && !isInVote && TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) && !MyPageMapScene.IsArenaClosedNow();
    }
}
