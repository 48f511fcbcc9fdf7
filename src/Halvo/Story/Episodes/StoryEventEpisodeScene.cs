using System;
using System.Linq;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The episodes of the events that are on.</summary>
public sealed class StoryEventEpisodeScene : StoryEpisodeScene, ILinkTarget
{
    StoryEventEpisodeSceneParam param = new(null, null, null, "", null);
    UserStoryData data = null!;


    public static object ReadLink(string? text, object? from) =>
        new StoryEventEpisodeSceneParam(string.IsNullOrEmpty(text) ? null : HalvoSceneChanger.ReadNumber(text, "エピソード"), null, null, HalvoSceneChanger.From, from);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryEventEpisodeSceneParam)sceneParam;
    }

    public override void InitAsync(Action onComplete)
    {
        if (param.userStoryInfoResponse != null)
        {
            Fill(onComplete);
            return;
        }
        Services.Get<UserService>().StoryInfo(ct).OnCompleted((Operation<UserStoryInfoResponse> call) =>
        {
            if (call.Success)
            {
                param = param with { userStoryInfoResponse = call.Result };
                Fill(onComplete);
                return;
            }
            base.InitAsync(onComplete);
            sceneManager.CancelLoading();
        });
    }

    protected override void OnShown() => StoryNews.Open(param.unlockPopupParam, generalBackButton);

    protected override void OnClickBackButton() => Leave(SlideOut(), null, () =>
    {
        if (param.fromScene == "") StorySceneUtil.ChangeStoryTopScene(param.userStoryInfoResponse);
        else HalvoSceneChanger.Instance.ChangeScene(
            param.fromScene, param.fromSceneParam is EventPageTabScene.Param page ? page with { onCompleteCancelLoading = () => StorySceneUtil.ChangeStoryTopScene(param.userStoryInfoResponse) } : param.fromSceneParam, comicTransition);
    });

    void Fill(Action onComplete)
    {
        data = new UserStoryData(param.userStoryInfoResponse!);
        if (param.episodeId is { } asked && !data.userEventEpisodeDatas.Exists(episode => episode.episodeData.id == asked))
        {
            param = param with { episodeId = null };
            var isFromStories = sceneManager.lastMainScene == typeof(StoryTopScene) || sceneManager.lastMainScene == typeof(StoryEventScenarioScene);
            if (!isFromStories || data.userEventEpisodeDatas.Count == 0)
            {
                base.InitAsync(onComplete);
                sceneManager.CancelLoading(static () => StoryTermEnd.Tell());
                return;
            }
        }
        Fill(data.userEventEpisodeDatas.Select(episode => new StoryEpisodeListData(
            itemTemplate, episode.episodeData.id, episode.episodeData.title, $"イベント - {episode.clearedScenarioCount}/{episode.userScenarioDatas.Count}",
            episode.clearedScenarioCount, episode.userScenarioDatas.Count, episode.isPlayableEpisode, episode.isClearedEpisode, episode.hasNewScenario, $"{episode.episodeData.previousDifficultyTypeLabel}エピソードクリアで開放",
            (owner, _) => episode.episodeData.LoadEpisodeImageAsync(owner, EventStoryEpisodeMasterData.EpisodeImageType.ListItemSize), episode.episodeData, OnClickEpisode)), param.episodeId);
        base.InitAsync(onComplete);
    }

    void OnClickEpisode(StoryEpisodeListData chosen)
    {
        var story = data.userEventEpisodeDatas.Find(episode => episode.episodeData.id == chosen.id)?.lastPlayable;
        if (story == null) return;
        var question = Services.Get<StoryService>().ChallengeInfo(null, null, chosen.id, null, ct);
        Open(chosen, question, () => sceneManager.ChangeScene<StoryEventScenarioScene>(new StoryEventScenarioSceneParam(story, param.userStoryInfoResponse!, question.Result, null)));
    }
}

/// <param name="episodeId">Shown in the middle.</param>
/// <param name="fromScene">Where the way back leads; empty for the story top.</param>
public sealed record StoryEventEpisodeSceneParam(int? episodeId, UserStoryInfoResponse? userStoryInfoResponse, StoryUnlockPopupContentParam? unlockPopupParam, string fromScene, object? fromSceneParam);
