using System;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The scenarios of an episode of an event.</summary>
public sealed class StoryEventScenarioScene : StoryScenarioScene
{
    StoryEventScenarioSceneParam param = null!;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = sceneParam as StoryEventScenarioSceneParam ?? throw new ArgumentException("sceneParam is undefiend type");
    }

    public override void InitAsync(Action onComplete)
    {
        if (param.challengeInfoResponse != null)
        {
            Fill(param.challengeInfoResponse, onComplete);
            return;
        }
        Services.Get<StoryService>().ChallengeInfo(null, null, param.displayedEventStoryData.eventStoryEpisodeMasterId, null, ct).OnCompleted((Operation<ChallengeInfoResponse> call) =>
        {
            // Whoever comes from a finished scenario cannot go back to it: without its goals the list still opens.
            if (ErrorData.GetFromException(call.Exception) is { actionType: Error.ActionType.ApplicationDecide } refusal) Refuse(onComplete, refusal);
            else Fill(call.Success ? call.Result : null, onComplete);
        });
    }

    protected override void OnShown() => StoryNews.Open(param.unlockPopupParam, generalBackButton);

    protected override void OnClickBackButton()
    {
        var question = Services.Get<UserService>().StoryInfo(ct);
        Leave(
            SlideOut(), question, () => StorySceneUtil.ChangeEventEpisodeScene(param.displayedEventStoryData.eventStoryEpisodeMasterId, question.Success ? question.Result : null), isAnswerNeeded: false);
    }

    protected override void Begin(IUserScenarioData scenario)
    {
        var story = (EventStoryMasterData)scenario.story;
        var episode = param.userStoryInfoResponse.userEventStoryEpisodeInfo.Find(row => row.eventStoryEpisodeMasterId == story.eventStoryEpisodeMasterId);
        StorySceneUtil.StartEventStorySceanrio(
            story, shouldSkipAdv: false, shouldSkipPve: false, IsCleared(story.id, episode?.lastUnlockedEventStoryMasterId, episode?.isCleared), skipCharacterSelectPopup: false);
    }

    void Fill(ChallengeInfoResponse? goals, Action onComplete)
    {
        var episode = new UserStoryData(param.userStoryInfoResponse).userEventEpisodeDatas.Find(episode => episode.episodeData.id == param.displayedEventStoryData.eventStoryEpisodeMasterId);
        if (episode == null)
        {
            Refuse(onComplete);
            return;
        }
        Fill(episode.userScenarioDatas, goals, GetLockMessage, param.displayedEventStoryData, !TutorialUtil.GetIsAllBattleCleared());
        panel.SetButton("イベントページ", () => OnClickEventPage(episode.episodeData.eventMasterId));
        panel.ShowEpisode(
            episode.episodeData.title, $"イベント - {episode.clearedScenarioCount}/{episode.userScenarioDatas.Count}",
            episode.episodeData.LoadEpisodeImageAsync(panel.Object, EventStoryEpisodeMasterData.EpisodeImageType.FullSize), episode.episodeData).OnCompleted(_ => base.InitAsync(onComplete));
    }

    /// <param name="onComplete">The start ends here.</param>
    /// <param name="error">Why; null when the event is over.</param>
    void Refuse(Action onComplete, ErrorData? error = null)
    {
        base.InitAsync(onComplete);
        sceneManager.CancelLoading(() => StoryTermEnd.Tell(error));
    }

    void OnClickEventPage(int eventId) => comicTransition.Transition<EventPageTabScene>(
        new EventPageTabScene.Param($"{eventId}", typeof(StoryEventScenarioScene).FullName!, param, () => sceneManager.ChangeScene<MyPageScene>()));

    static string GetLockMessage(EventStoryMasterData story)
    {
        var difficulty = story.eventStoryEpisodeMasterData?.difficultyTypeLabel;
        return story switch
        {
            { isSpecial: false } => $"シナリオ{story.scenarioNumber - 1}クリア",
            { scenarioNumber: < 2 } => $"{difficulty}シナリオ1の全チャレンジをクリア",
            _ => $"{difficulty}シナリオ1〜{story.scenarioNumber - 1}までの全チャレンジをクリア",
        };
    }
}

/// <param name="displayedEventStoryData">Shown in the middle, with the others of its episode.</param>
/// <param name="challengeInfoResponse">Fetched if it is missing.</param>
public sealed record StoryEventScenarioSceneParam(
    EventStoryMasterData displayedEventStoryData, UserStoryInfoResponse userStoryInfoResponse, ChallengeInfoResponse? challengeInfoResponse, StoryUnlockPopupContentParam? unlockPopupParam);
