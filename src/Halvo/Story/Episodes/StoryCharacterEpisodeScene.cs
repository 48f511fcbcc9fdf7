using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The episodes of one character's own story.</summary>
public sealed class StoryCharacterEpisodeScene : StoryScene
{
    [Layout] StoryEpisodeList list = null!;
    [Layout] SceneObject itemTemplate = null!;
    [Layout] StoryPanel panel = null!;

    StoryCharacterEpisodeSceneParam param = null!;
    UserCharacterStoryData? story;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryCharacterEpisodeSceneParam)sceneParam;
        story = new UserStoryData(param.userStoryInfoResponse).userCharacterStoryDatas.Find(story => story.characterMasterId == param.characterMasterId);
        if (story == null) Debug.LogError($"ユーザーが開放していないキャラストーリーを表示しようとしています\ncharacterMasterId:{param.characterMasterId}");
        list.Append((story?.userEpisodeDatas ?? []).Select(episode => new StoryEpisodeListData(
            itemTemplate, episode.episodeData.characterStoryEpisodeSeriesId, episode.episodeData.title, GetPrize(episode.episodeData.type), episode.clearedScenarioCount, episode.userScenarioDatas.Count,
            episode.isPlayableEpisode, episode.isClearedEpisode, episode.hasNewScenario, GetLockMessage(episode), static (_, _) => null, null, OnClickEpisode) { hero = story!.characterData }));
    }

    public override void InitAsync(Action onComplete)
    {
        panel.SetButton("", null);
        if (CharacterMasterData.Get(param.characterMasterId) is { } character) panel.ShowCharacter(character, story?.userCharacterData).OnCompleted(_ => base.InitAsync(onComplete));
        else base.InitAsync(onComplete);
    }

    protected override void PutAway()
    {
        panel.PutAway();
        list.PutAway();
    }

    protected override Sequence SlideIn() => new Sequence().Append(panel.SlideIn()).Join(list.SlideIn());

    protected override Sequence SlideOut() => new Sequence().Append(panel.SlideOut()).Join(list.SlideOut());

    protected override void OnShown()
    {
        StoryNews.Open(param.unlockPopupParam, generalBackButton);
        var guide = BaseScene.instance!.tutorialManager;
        if (!guide.charaStoryTutorialStarted) return;
        guide.charaStoryTutorialCharacterId = 0;
        guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("first_time_chara_story_2"));
    }

    protected override void OnClickBackButton() => Leave(SlideOut(), null, () =>
    {
        if (sceneManager.previousMainScene == typeof(CharaTopScene)) sceneManager.ChangeScene<CharaTopScene>(new CharaTopScene.GrowthTreeParam(param.characterMasterId));
        else sceneManager.ChangeScene<StoryCharacterSelectScene>(new StoryCharacterSelectSceneParam(param.userStoryInfoResponse));
    });

    void OnClickEpisode(StoryEpisodeListData chosen) => Leave(
        new Sequence().Append(list.SlideOut(row => row != chosen)).Append(list.SlideOut(row => row == chosen)), null,
        () => sceneManager.ChangeScene<StoryCharacterScenarioScene>(new StoryCharacterScenarioSceneParam(param.characterMasterId, chosen.id, param.userStoryInfoResponse, null)));

    /// <summary>What its end brings.</summary>
    static string GetPrize(CharacterStory.EpisodeType type) => type switch
    {
        CharacterStory.EpisodeType.AcquireCharacter => "クリアで仲間になる",
        CharacterStory.EpisodeType.LimitBreakCharacterFirst => "クリアで覚醒１",
        CharacterStory.EpisodeType.LimitBreakCharacterSecond => "クリアで覚醒２",
        _ => "キャラストーリー",
    };

    string GetLockMessage(UserEpisodeData<CharacterStoryEpisodeMasterData, CharacterStoryMasterData> episode)
    {
        if (story?.userCharacterData is { } owned && owned.level < episode.episodeData.requiredCharacterLevel) return $"レベル{episode.episodeData.requiredCharacterLevel}以上で開放";
        var before = episode.episodeNumber > 1 ? story?.userEpisodeDatas[episode.episodeNumber - 2] : null;
        return before is not { isClearedEpisode: false } ? "キャラストーリー開放" : before.episodeData.type switch
        {
            CharacterStory.EpisodeType.None => "前エピソードクリア",
            CharacterStory.EpisodeType.AcquireCharacter => "キャラ獲得エピソードクリア",
            CharacterStory.EpisodeType.LimitBreakCharacterFirst => "キャラ覚醒１エピソードクリア",
            CharacterStory.EpisodeType.LimitBreakCharacterSecond => "キャラ覚醒２エピソードクリア",
            _ => throw new InvalidOperationException("Undefined CharacterStory.EpisodeType"),
        };
    }
}

public sealed record StoryCharacterEpisodeSceneParam(int characterMasterId, UserStoryInfoResponse userStoryInfoResponse, StoryUnlockPopupContentParam? unlockPopupParam);
