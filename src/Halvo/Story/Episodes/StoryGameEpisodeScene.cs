using System.Linq;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The episodes of the main story.</summary>
public sealed class StoryGameEpisodeScene : StoryEpisodeScene
{
    StoryGameEpisodeSceneParam param = null!;
    UserStoryData data = null!;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryGameEpisodeSceneParam)sceneParam;
        data = new UserStoryData(param.userStoryInfoResponse);
        Fill(data.userGameEpisodeDatas.Select(episode => new StoryEpisodeListData(
            itemTemplate, episode.episodeData.id, episode.episodeData.title, $"エピソード{episode.episodeNumber} - {episode.clearedScenarioCount}/{episode.userScenarioDatas.Count}",
            episode.clearedScenarioCount, episode.userScenarioDatas.Count, episode.isPlayableEpisode, episode.isClearedEpisode, episode.hasNewScenario, $"エピソード{episode.episodeNumber - 1}クリアで開放",
            (owner, _) => episode.episodeData.LoadEpisodeImageAsync(owner, GameStoryEpisodeMasterData.EpisodeImageType.ListItemSize), null, OnClickEpisode)), param.episodeId);
    }

    protected override void OnShown() => StoryNews.Open(param.unlockPopupParam, generalBackButton);

    protected override void OnClickBackButton() => GoTo(param.episodeId, null);

    void OnClickEpisode(StoryEpisodeListData chosen) => GoTo(chosen.id, chosen);

    void GoTo(int episodeId, StoryEpisodeListData? chosen)
    {
        var story = data.userGameEpisodeDatas.Find(episode => episode.episodeData.id == episodeId)?.lastPlayable;
        if (story == null)
        {
            // The way back never ends here.
            if (chosen == null) StorySceneUtil.ChangeStoryTopScene(param.userStoryInfoResponse);
            return;
        }
        var question = Services.Get<StoryService>().ChallengeInfo(episodeId, null, null, null, ct);
        if (chosen != null) Open(chosen, question, Go);
        else Leave(SlideOut(), question, Go);

        void Go() => sceneManager.ChangeScene<StoryGameScenarioScene>(new StoryGameScenarioSceneParam(story, param.userStoryInfoResponse, question.Result, null));
    }
}

/// <param name="episodeId">Shown in the middle; the way back leads to it.</param>
public sealed record StoryGameEpisodeSceneParam(int episodeId, UserStoryInfoResponse userStoryInfoResponse, StoryUnlockPopupContentParam? unlockPopupParam);
