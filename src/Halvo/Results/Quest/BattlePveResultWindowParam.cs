using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A won quest.</summary>
/// <param name="challengeInfo">From before the battle, if it was to be had.</param>
/// <param name="storyInfo">From before the battle, if it was to be had.</param>
public sealed record BattlePveResultWindowParam(
    long questBattleId, int questId, PveInfoResultResponse pveResultInfoResponse, Sprite? myFactionEmblemSprite110, ChallengeInfoResponse? challengeInfo, UserStoryInfoResponse? storyInfo)
{
    public IStoryMasterData? iStoryMasterData { get; } = StorySceneUtil.FindStoryByQuestId(questId);

    /// <summary>Whether the day's drops of a quest are used up. The info is older than the battle that has just been won.</summary>
    public bool IsRewardLimitExceeded(int? otherQuestId)
    {
        if (otherQuestId is not { } id || challengeInfo?.challengeInfo.FirstOrDefault(info => info.storyMaster?.questId == id) is not { } found) return false;
        return id == questId ? found.dailyRewardCount == 1 : !found.canGetReward;
    }
}
