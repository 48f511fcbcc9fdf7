using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A scenario of any kind as a row of its list.</summary>
/// <param name="challengeInfo">Null if nothing is known of its goals.</param>
/// <param name="lockMessage">Only read while it is closed.</param>
public sealed record StoryScenarioListData(
    SceneObject itemPrefab, IUserScenarioData scenario, ChallengeInfoData? challengeInfo, string lockMessage,
    Action<StoryScenarioListData> onClick, Action<StoryScenarioListData> onClickReward) : IResizableScrollListItemData
{
    /// <summary>Stands in place of the number.</summary>
    public string? subTitle { get; init; }

    /// <summary>Not a scenario but the line above the next ones; may be empty.</summary>
    public string? partition { get; init; }

    /// <summary>The tutorial keeps the player on his way.</summary>
    public bool isRewardClosed { get; init; }
}
