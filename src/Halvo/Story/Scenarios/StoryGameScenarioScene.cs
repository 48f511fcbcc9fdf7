using System;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The scenarios of an episode of the main story.</summary>
public sealed class StoryGameScenarioScene : StoryScenarioScene
{
    StoryGameScenarioSceneParam param = null!;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as StoryGameScenarioSceneParam ?? throw new ArgumentException("sceneParam is undefiend type");
    }

    /// <summary>Whoever comes from a finished scenario cannot go back to it: without its goals the list still opens.</summary>
    public override void InitAsync(Action onComplete)
    {
        if (param.challengeInfoResponse != null) Fill(param.challengeInfoResponse, onComplete);
        else Services.Get<StoryService>().ChallengeInfo(param.displayedStoryData.gameStoryEpisodeMasterId, null, null, null, ct)
            .OnCompleted((Operation<ChallengeInfoResponse> call) => Fill(call.Success ? call.Result : null, onComplete));
    }

    protected override void OnShown()
    {
        if (guide.charaStoryTutorialStarted)
        {
            TutorialUtil.SetTag(TutorialManager.TagName.TutorialBackButton, generalBackButton.Object);
            guide.SpotlightShow(TutorialManager.TagName.TutorialBackButton, generalBackButton.backButtonArrow.Rect, handDirection: TutorialHand.Direction.DownRight, handOffset: new(-3, -40));
        }
        else StoryNews.Open(param.unlockPopupParam, generalBackButton);
        if (!TutorialUtil.GetIsAllBattleCleared()) PointAtLesson();
    }

    protected override void OnClickBackButton()
    {
        if (guide.charaStoryTutorialStarted) guide.SpotlightHide();
        var question = Services.Get<UserService>().StoryInfo(ct);
        Leave(SlideOut(), question, () => StorySceneUtil.ChangeStoryTopScene(question.Success ? question.Result : null), isAnswerNeeded: false);
    }

    /// <summary>Too much gear: there would be no room for what the battle brings.</summary>
    protected override bool IsRefused()
    {
        if (MyUserData.Instance!.userBattleItems.Count < MasterData.Constant.MAX_USER_BATTLE_ITEM_AMOUNT) return false;
        generalPopupManager.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("エラー")
            .SetMessage("ギア所持上限を超えているため\nストーリーを開始できません[7017]\n装備アイテムを減らしてください").SetButtonSetting(GeneralPopupButtonSetting.OkAndTopRightClose).Open();
        return true;
    }

    protected override void Begin(IUserScenarioData scenario)
    {
        var story = (GameStoryMasterData)scenario.story;
        if (!TutorialUtil.GetIsAllBattleCleared())
        {
            if (!IsLesson(story)) return;
            guide.SpotlightHideImmediately();
            TutorialUtil.Clear(TutorialUtil.StoryMoveEnd);
        }
        var episode = param.userStoryInfoResponse.userGameStoryEpisodeInfo.Find(row => row.gameStoryEpisodeMasterId == story.gameStoryEpisodeMasterId);
        StorySceneUtil.StartGameStorySceanrio(
            story, shouldSkipAdv: false, shouldSkipPve: false, IsCleared(story.id, episode?.lastUnlockedGameStoryMasterId, episode?.isCleared), skipCharacterSelectPopup: false);
    }

    void Fill(ChallengeInfoResponse? goals, Action onComplete)
    {
        var episode = new UserStoryData(param.userStoryInfoResponse).userGameEpisodeDatas.Find(episode => episode.episodeData.id == param.displayedStoryData.gameStoryEpisodeMasterId)!;
        Fill(episode.userScenarioDatas, goals, static story => $"シナリオ{story.scenarioNumber - 1}クリア", param.displayedStoryData, !TutorialUtil.GetIsAllBattleCleared());
        var isWhole = episode.clearedScenarioCount == episode.userScenarioDatas.Count;
        panel.SetButton("エピソード選択", episode.episodeNumber > 1 || isWhole ? OnClickEpisodes : null, asksToBeTapped: true);
        panel.ShowEpisode(
            episode.episodeData.title, $"エピソード{episode.episodeNumber} - {episode.clearedScenarioCount}/{episode.userScenarioDatas.Count}",
            episode.episodeData.LoadEpisodeImageAsync(panel.Object, GameStoryEpisodeMasterData.EpisodeImageType.FullSize)).OnCompleted(_ => base.InitAsync(onComplete));
    }

    void OnClickEpisodes() => Leave(
        SlideOut(), null, () => sceneManager.ChangeScene<StoryGameEpisodeScene>(new StoryGameEpisodeSceneParam(param.displayedStoryData.gameStoryEpisodeMasterId, param.userStoryInfoResponse, null)));

    /// <summary>The first evening leads to its last fight.</summary>
    static bool IsLesson(IStoryMasterData story) => story is GameStoryMasterData { scenarioNumber: 4, gameStoryEpisodeMasterData.episodeNumber: 1 };

    void PointAtLesson()
    {
        list.scrollRect.StopMovement();
        if (list.displayedItems.Find(static item => IsLesson(item.data!.scenario.story)) is not { } row)
        {
            Debug.LogError("チュートリアルストーリーが見つからない");
            return;
        }
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, row.Object);
        var button = row.Object.GetBelow<ButtonBase>(inactive: false)?.Rect ?? row.Rect;
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, button, handDirection: TutorialHand.Direction.DownRight, sizeRate: 0.5f, shape: new(2, 0.45f));
        list.scrollRect.Vertical = false;
    }
}

/// <param name="displayedStoryData">Shown in the middle, with the others of its episode.</param>
/// <param name="challengeInfoResponse">Fetched if it is missing.</param>
public sealed record StoryGameScenarioSceneParam(
    GameStoryMasterData displayedStoryData, UserStoryInfoResponse userStoryInfoResponse, ChallengeInfoResponse? challengeInfoResponse, StoryUnlockPopupContentParam? unlockPopupParam);
