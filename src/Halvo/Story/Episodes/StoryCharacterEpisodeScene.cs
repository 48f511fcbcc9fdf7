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
    bool cameFromScenarios;
    bool isExplaining;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        param = (StoryCharacterEpisodeSceneParam)sceneParam;
        story = new UserStoryData(param.userStoryInfoResponse).userCharacterStoryDatas.Find(story => story.characterMasterId == param.characterMasterId);
        if (story == null) Debug.LogError($"ユーザーが開放していないキャラストーリーを表示しようとしています\ncharacterMasterId:{param.characterMasterId}");
        list.Append((story?.userEpisodeDatas ?? []).Select(episode => new StoryEpisodeListData(
            itemTemplate, episode.episodeData.characterStoryEpisodeSeriesId, episode.episodeData.title, GetPrize(episode.episodeData.type, story!), episode.clearedScenarioCount, episode.userScenarioDatas.Count,
            episode.isPlayableEpisode, episode.isClearedEpisode, episode.hasNewScenario, GetLockMessage(episode), static (_, _) => null, null, OnClickEpisode) { hero = story!.characterData }));
        list.Center();
    }

    public override void InitAsync(Action onComplete)
    {
        cameFromScenarios = sceneManager.lastMainScene == typeof(StoryCharacterScenarioScene);
        panel.SetButton("", null);
        if (CharacterMasterData.Get(param.characterMasterId) is { } character) panel.ShowCharacter(character, story?.userCharacterData).OnCompleted(_ => base.InitAsync(onComplete));
        else base.InitAsync(onComplete);
    }

    protected override void PutAway()
    {
        if (!cameFromScenarios) panel.PutAway();
        list.PutAway();
    }

    protected override Sequence SlideIn() => cameFromScenarios ? list.SlideIn() : new Sequence().Append(panel.SlideIn()).Join(list.SlideIn());

    protected override Sequence SlideOut() => new Sequence().Append(panel.SlideOut()).Join(list.SlideOut());

    protected override void OnShown()
    {
        StoryNews.Open(param.unlockPopupParam, generalBackButton);
        if (guide.charaStoryTutorialStarted) Explain();
    }

    protected override void OnClickBackButton()
    {
        if (isExplaining) return;
        Leave(SlideOut(), null, () =>
        {
            if (sceneManager.previousMainScene == typeof(CharaTopScene)) sceneManager.ChangeScene<CharaTopScene>(new CharaTopScene.GrowthTreeParam(param.characterMasterId));
            else sceneManager.ChangeScene<StoryCharacterSelectScene>(new StoryCharacterSelectSceneParam(param.userStoryInfoResponse));
        });
    }

    /// <summary>The first story of a hero that the player opens: the light falls on its first episode while somebody speaks.</summary>
    void Explain()
    {
        isExplaining = true;
        guide.SpotlightSetAsFirstSibling();
        guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("first_time_chara_story_2"), () =>
        {
            if (list.displayedItems.FirstOrDefault() is { } row)
                guide.SpotlightShow(TutorialManager.TagName.TutorialCharacter, row.Object.GetBelow<ButtonBase>()?.Rect ?? row.Rect, sizeRate: 0.5f, shape: new(2, 0.45f));
        }, () => guide.SpotlightHide(() =>
        {
            guide.charaStoryTutorialCharacterId = 0;
            isExplaining = false;
        }));
    }

    void OnClickEpisode(StoryEpisodeListData chosen) => Leave(
        new Sequence().Append(list.SlideOut(row => row != chosen)).Append(list.SlideOut(row => row == chosen)), null,
        () => sceneManager.ChangeScene<StoryCharacterScenarioScene>(new StoryCharacterScenarioSceneParam(param.characterMasterId, chosen.id, param.userStoryInfoResponse, null)));

    /// <summary>What its end brings, or has brought.</summary>
    static string GetPrize(CharacterStory.EpisodeType type, UserCharacterStoryData story) => type switch
    {
        CharacterStory.EpisodeType.AcquireCharacter when story.isGotCharacter => "キャラ獲得済",
        CharacterStory.EpisodeType.LimitBreakCharacterFirst when story.userCharacterData?.limitBreakLevel > 0 => "覚醒１済",
        CharacterStory.EpisodeType.LimitBreakCharacterSecond when story.userCharacterData?.limitBreakLevel > 1 => "覚醒２済",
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
