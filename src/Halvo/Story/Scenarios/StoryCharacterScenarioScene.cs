using System;
using Ardun;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The scenarios of one episode of a character's own story.</summary>
public sealed class StoryCharacterScenarioScene : StoryScenarioScene
{
    StoryCharacterScenarioSceneParam param = null!;
    bool cameFromEpisodes;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryCharacterScenarioSceneParam)sceneParam;
    }

    /// <summary>Whatever fails leaves the list empty, with a way back.</summary>
    public override void InitAsync(Action onComplete)
    {
        cameFromEpisodes = sceneManager.lastMainScene == typeof(StoryCharacterEpisodeScene);
        panel.SetButton("", null);
        var owned = MyUserData.Instance!.characters.Find(character => character.characterMasterId == param.characterMasterId);
        var goals = Services.Get<StoryService>().ChallengeInfo(null, param.characterMasterId, null, null, ct);
        var info = param.userStoryInfoResponse is { } known ? Operation<UserStoryInfoResponse>.Complete(known) : Services.Get<UserService>().StoryInfo(ct);
        var person = CharacterMasterData.Get(param.characterMasterId) is { } character ? panel.ShowCharacter(character, owned) : Operation.Completed;
        Operation.WaitAll([goals, info, person]).OnCompleted(_ =>
        {
            if (goals.Success && info.Success) Fill(info.Result!, goals.Result!);
            base.InitAsync(onComplete);
        });
    }

    protected override bool IsPanelThere => cameFromEpisodes;

    protected override void OnShown() => StoryNews.Open(param.unlockPopupParam, generalBackButton);

    /// <summary>The panel stays for the episodes.</summary>
    protected override void OnClickBackButton() => Leave(param.userStoryInfoResponse != null ? list.SlideOut() : SlideOut(), null, () =>
    {
        if (param.userStoryInfoResponse is { } info) sceneManager.ChangeScene<StoryCharacterEpisodeScene>(new StoryCharacterEpisodeSceneParam(param.characterMasterId, info, null));
        else StorySceneUtil.ChangeStoryTopScene(null);
    });

    protected override void Begin(IUserScenarioData scenario)
    {
        var story = (CharacterStoryMasterData)scenario.story;
        var known = param.userStoryInfoResponse!.userCharacterStoryInfo.Find(row => row.characterMasterId == param.characterMasterId);
        StorySceneUtil.StartCharacterStoryScenario(
            story, shouldSkipAdv: false, shouldSkipPve: false, IsCleared(story.id, known?.lastUnlockedCharacterStoryMasterId, known?.isCleared), skipCharacterSelectPopup: false);
    }

    void Fill(UserStoryInfoResponse info, ChallengeInfoResponse goals)
    {
        param = param with { userStoryInfoResponse = info };
        var episode = new UserStoryData(info).userCharacterStoryDatas.Find(story => story.characterMasterId == param.characterMasterId)?
            .userEpisodeDatas.Find(episode => episode.episodeData.characterStoryEpisodeSeriesId == param.characterEpisodeSeriesId);
        if (episode == null) Debug.LogError($"ユーザーが開放していないキャラストーリーを表示しようとしています\ncharacterMasterId:{param.characterMasterId}");
        else
        {
            Fill(episode.userScenarioDatas, goals, static story => $"シナリオ{story.scenarioNumber - 1}クリア", episode.lastPlayable);
            list.Center();
        }
    }
}

/// <param name="userStoryInfoResponse">Fetched if it is missing.</param>
public sealed record StoryCharacterScenarioSceneParam(int characterMasterId, int characterEpisodeSeriesId, UserStoryInfoResponse? userStoryInfoResponse, StoryUnlockPopupContentParam? unlockPopupParam);
