/*
 * Shows the rewards of a scenario in two tabs, goals and drops. InitWithParam must come first, as
 * Show fills both tabs from param and then opens the one with the goals. The tab buttons only
 * switch what is visible and load nothing again. A click on a drop goes through ShowDetail, which
 * closes the popup while the detail is open.
 */
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a scenario can bring: the presents of its goals, and what its battle drops.</summary>
public sealed class StoryRewardConfirmWindow : PopupSceneRoot
{
    static readonly Color unreached = Color.Parse("#8D869C80");

    [Layout] Text title = null!;
    [Layout] Text scenarioNumber = null!;
    [Layout] TabButton challengeTab = null!;
    [Layout] TabButton dropTab = null!;
    [Layout] SceneObject challengeRoot = null!;
    [Layout] SceneObject dropRoot = null!;
    [Layout] List<StoryRewardConfirmChallengeItem> items = [];
    [Layout] StoryRewardConfirmChallengeItem completeItem = null!;

    /// <summary>Beside the goal of reaching all of them: one for each.</summary>
    [Layout] List<Image> completeMarks = [];
    [Layout] StoryRewardConfirmDropItemList normalList = null!;
    [Layout] StoryRewardConfirmDropItemList rareList = null!;

    StoryRewardConfirmWindowParam param = null!;

    public enum RewardType { Challenge = 0, DropItem = 1 }

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        // Any other type of parameter fails here with an exception, not later in Show.
        param = (StoryRewardConfirmWindowParam)sceneParam;
    }

    protected override void Show()
    {
        var (story, goals) = (param.story, param.challengeInfoData);
        scenarioNumber.Value = (story is GameStoryMasterData game ? $"エピソード{game.gameStoryEpisodeMasterData!.episodeNumber}　" : "") + $"シナリオ{story.scenarioNumber}";
        // These patterns are false for null goals too, so without information each goal appears as
        // not reached. The layout must supply at least three items.
        items[0].Setup(story.firstChallengeData, goals is { isFirstChallengeCleared: true });
        items[1].Setup(story.secondChallengeData, goals is { isSecondChallengeCleared: true });
        items[2].Setup(story.thirdChallengeData, goals is { isThirdChallengeCleared: true });
        // If there is no second goal, the first alone completes the scenario; otherwise all three
        // are needed.
        completeItem.Setup(story.completeChallengeData, goals is { isFirstChallengeCleared: true } && (story.secondChallengeData == null || goals is { isSecondChallengeCleared: true, isThirdChallengeCleared: true }));
        bool[] reached = [goals is { isFirstChallengeCleared: true }, goals is { isSecondChallengeCleared: true }, goals is { isThirdChallengeCleared: true }];
        // Marks and reached share their index, and reached has three values: a fourth mark in the
        // layout would run past its end.
        for (var i = 0; i < completeMarks.Count; i++)
        {
            completeMarks[i].Object.Active = story.completeChallengeData != null;
            completeMarks[i].Color = reached[i] ? Color.White : unreached;
        }
        // A scenario without a quest has no drops, so the tab that leads there is hidden and the
        // lists stay unfilled.
        dropTab.Object.Active = story.questId != null;
        if (story.questId is { } quest)
        {
            normalList.SetData(StoryDrops.GetNormal(quest), ShowDetail);
            rareList.SetData(StoryDrops.GetRare(quest), ShowDetail);
        }
        SetDisplayedRewardConfirmType(RewardType.Challenge);
    }

    /// <summary>
    /// Closing destroys the scene, which is why ShowDetail has to ask whether the window still
    /// exists.
    /// </summary>
    protected override void OnClosed() => sceneManager.DestroyScene<StoryRewardConfirmWindow>();

    [Layout] void OnClickChallengeTab() => SetDisplayedRewardConfirmType(RewardType.Challenge);

    [Layout] void OnClickDropTab() => SetDisplayedRewardConfirmType(RewardType.DropItem);

    /// <summary>This window makes room for the other one, and comes back.</summary>
    void ShowDetail(ProductData product)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        // The detail opens only after the closing effect has completed. Its callback brings this
        // popup back unless the window is gone by then, and the shield is released when the chain
        // ends.
        popupEffect.Close().OnComplete(() => product.OpenDetail(sceneManager, () =>
        {
            if (!this.IsGone()) popupEffect.Open();
        })).OnEnd(wait.Dispose);
    }

    /// <summary>
    /// Title, content and highlights all follow from the one type, so they cannot disagree.
    /// </summary>
    void SetDisplayedRewardConfirmType(RewardType type)
    {
        title.Value = type == RewardType.Challenge ? "チャレンジ報酬" : "ドロップ報酬";
        challengeRoot.Active = type == RewardType.Challenge;
        dropRoot.Active = type == RewardType.DropItem;
        challengeTab.SetHighlighted(type == RewardType.Challenge);
        dropTab.SetHighlighted(type == RewardType.DropItem);
    }
}

/// <param name="challengeInfoData">Which goals the player has reached; null if nobody knows.</param>
public sealed record StoryRewardConfirmWindowParam(IStoryMasterData story, ChallengeInfoData? challengeInfoData);
