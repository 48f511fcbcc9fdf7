using System;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Util;

namespace Halvo;

/// <summary>Back from a scenario: to its list, or to where something new has opened, with the news of it.</summary>
public static partial class StorySceneUtil
{
    public static void ChangeSceneAfterStoryFinished(int questId, bool isCleared, bool isFirstTimeCleared) => ChangeSceneAfter(FindStoryByQuestId(questId), isCleared, isFirstTimeCleared);

    public static void ChangeSceneAfter(IStoryMasterData? story, bool isCleared, bool isFirstTimeCleared)
    {
        switch (story)
        {
            case GameStoryMasterData game: ChangeSceneAfterGameStoryFinished(game, isCleared, isFirstTimeCleared); break;
            case CharacterStoryMasterData character: ChangeSceneAfterCharacterStoryFinished(character, isCleared, isFirstTimeCleared); break;
            case EventStoryMasterData happening: ChangeSceneAfterEventStoryFinished(happening, isCleared, isFirstTimeCleared); break;
            case FactionStoryMasterData faction: ChangeSceneAfterFactionStoryFinished(faction); break;
            // Battles that belong to no story must not end on a black screen.
            default: WithStoryInfo(ChangeStoryTopScene); break;
        }
    }

    public static void ChangeSceneAfterGameStoryFinished(GameStoryMasterData story, bool isCleared, bool isFirstTimeCleared) => WithStoryInfo(info =>
    {
        if (!isCleared || !isFirstTimeCleared)
        {
            Scenes.ChangeScene<StoryGameScenarioScene>(new StoryGameScenarioSceneParam(story, info, null, null));
            return;
        }
        var news = story.unlockCharacterId == null ? null : new StoryUnlockPopupContentParam(StoryUnlockPopupContentType.CharacterStory, gameStoryMasterData: story);
        var episodes = new UserStoryData(info).userGameEpisodeDatas;
        var played = episodes.Find(episode => episode.episodeData.id == story.gameStoryEpisodeMasterId);
        if (played != null && story.scenarioNumber < played.episodeData.totalStoryCount)
            Scenes.ChangeScene<StoryGameScenarioScene>(new StoryGameScenarioSceneParam(played.lastPlayable ?? story, info, null, news));
        else
            Scenes.ChangeScene<StoryGameEpisodeScene>(new StoryGameEpisodeSceneParam(episodes.FindLast(static episode => episode.isPlayableEpisode)?.episodeData.id ?? story.gameStoryEpisodeMasterId, info, news));
    });

    public static void ChangeSceneAfterEventStoryFinished(EventStoryMasterData story, bool isCleared, bool isFirstTimeCleared) => WithStoryInfo(info =>
    {
        if (EventMasterData.Get(story.eventStoryEpisodeMasterData?.eventMasterId) is not { } happening || !happening.IsOpen())
        {
            Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle).SetParent(GeneralPopupParent.OverShield)
                .SetTitle("イベント期間終了").SetMessage(ErrorData.Get((int)ErrorData.ErrorId.EventOutOfDate, "").message + "\nストーリー選択画面に戻ります。").SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
                .OnClose(() => ChangeStoryTopScene(info)).Open();
            return;
        }
        if (!isCleared || !isFirstTimeCleared)
        {
            Scenes.ChangeScene<StoryEventScenarioScene>(new StoryEventScenarioSceneParam(story, info, null, null));
            return;
        }
        var news = story.unlockCharacterStoryMasterId == null ? null : new StoryUnlockPopupContentParam(StoryUnlockPopupContentType.CharacterStory, eventStroyMasterData: story);
        var episodes = new UserStoryData(info).userEventEpisodeDatas;
        var played = episodes.Find(episode => episode.episodeData.id == story.eventStoryEpisodeMasterId);
        if (played != null && story.scenarioNumber < played.episodeData.totalStoryCount)
            Scenes.ChangeScene<StoryEventScenarioScene>(new StoryEventScenarioSceneParam(played.lastPlayable ?? story, info, null, news));
        else
            Scenes.ChangeScene<StoryEventEpisodeScene>(new StoryEventEpisodeSceneParam(episodes.FindLast(static episode => episode.isPlayableEpisode)?.episodeData.id, info, news, "", null));
    });

    public static void ChangeSceneAfterCharacterStoryFinished(CharacterStoryMasterData story, bool isCleared, bool isFirstTimeCleared) => WithStoryInfo(info =>
    {
        var episode = story.characterStoryEpisodeMasterData!;
        var isEnd = isCleared && isFirstTimeCleared && story.isLastInEpisode;
        StoryUnlockPopupContentType? unlocked = episode.type switch
        {
            CharacterStory.EpisodeType.AcquireCharacter => StoryUnlockPopupContentType.Character,
            CharacterStory.EpisodeType.LimitBreakCharacterFirst or CharacterStory.EpisodeType.LimitBreakCharacterSecond => StoryUnlockPopupContentType.LimitBreak,
            _ => null,
        };
        if (isEnd)
            Scenes.ChangeScene<StoryCharacterEpisodeScene>(
                new StoryCharacterEpisodeSceneParam(episode.characterMasterId, info, unlocked is { } type ? new StoryUnlockPopupContentParam(type, characterStoryMasterData: story) : null));
        else
            Scenes.ChangeScene<StoryCharacterScenarioScene>(new StoryCharacterScenarioSceneParam(episode.characterMasterId, story.characterStoryEpisodeSeriesId, info, null));
    });

    public static void ChangeSceneAfterFactionStoryFinished(FactionStoryMasterData story) =>
        WithStoryInfo(info => Scenes.ChangeScene<StoryCitadelScenarioScene>(new StoryFactionScenarioSceneParam(story.factionStoryEpisodeMasterData?.factionStoryMasterDatas[^1], info)));

    /// <param name="info">Fetched by the screen if it is missing.</param>
    public static void ChangeStoryTopScene(UserStoryInfoResponse? info) => Scenes.ChangeScene<StoryTopScene>(new StoryTopScene.Param(info));

    public static void ChangeEventEpisodeScene(int episodeId, UserStoryInfoResponse? info) =>
        Scenes.ChangeScene<StoryEventEpisodeScene>(new StoryEventEpisodeSceneParam(episodeId, info, null, "", null));

    /// <summary>Whoever comes from the rooms of the characters stays there after a failure.</summary>
    public static void ChangeCharacterEpisodeScene(int characterMasterId)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserService>().StoryInfo().OnCompleted((Operation<UserStoryInfoResponse> call) =>
        {
            wait.Dispose();
            if (call.Success) Scenes.ChangeScene<StoryCharacterEpisodeScene>(new StoryCharacterEpisodeSceneParam(characterMasterId, call.Result!, null));
        });
    }

    public static void OpenUnlockPopup(StoryUnlockPopupContentParam param) => Engine.Assets.Load<StoryUnlockPopupContent>("StoryScene/StoryUnlockPopupContent")!.Open(param);

    /// <summary>Somebody's own story has opened for the first time: the guide leads the player out of this one.</summary>
    public static void PlayCharaStoryFirstTimeTutorial(GeneralBackButton back)
    {
        var guide = Managers.Get<TutorialManager>();
        guide.SpotlightSetAsFirstSibling();
        guide.character.ShowAndPlayWithHide(NpcWordsMasterData.GetDatas("first_time_chara_story_1"), alpha: 0.5f, offset: new(435, 0), side: TutorialCharacter.BalloonSide.Center, onPlayed: () =>
        {
            TutorialUtil.SetTag(TutorialManager.TagName.TutorialBackButton, back.Object);
            guide.SpotlightShow(TutorialManager.TagName.TutorialBackButton, back.backButtonArrow.Rect, handDirection: TutorialHand.Direction.DownRight, handOffset: new(-3, -40));
        });
    }

    /// <summary>The scenario that a quest belongs to.</summary>
    public static IStoryMasterData? FindStoryByQuestId(int questId)
    {
        FindStoryByQuestId(out var game, out var character, out var events, out var faction, questId);
        return (IStoryMasterData?)game ?? (IStoryMasterData?)character ?? (IStoryMasterData?)events ?? faction;
    }

    /// <summary>At most one of them is found.</summary>
    public static void FindStoryByQuestId(out GameStoryMasterData? game, out CharacterStoryMasterData? character, out EventStoryMasterData? events, out FactionStoryMasterData? faction, int questId)
    {
        game = GameStoryMasterData.FindByQuestId(questId);
        character = game == null ? CharacterStoryMasterData.FindByQuestId(questId) : null;
        events = game == null && character == null ? EventStoryMasterData.FindByQuestId(questId) : null;
        faction = game == null && character == null && events == null ? FactionStoryMasterData.FindByQuestId(questId) : null;
    }

    static void WithStoryInfo(Action<UserStoryInfoResponse> go)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserService>().StoryInfo().OnCompleted((Operation<UserStoryInfoResponse> call) =>
        {
            wait.Dispose();
            if (call.Success) go(call.Result!);
            else AskAgain(call, "ストーリーの情報を読み込めませんでした。\nもう一度ためしますか？", () => WithStoryInfo(go));
        });
    }

    /// <summary>The player stands on a finished screen, perhaps behind the flames: he is asked above all that, and comes home in any case.</summary>
    static void AskAgain(Operation failed, string message, Action again)
    {
        if (failed.Exception is { } failure && ErrorData.GetFromException(failure)?.actionType == Error.ActionType.ReturnToTop) return;
        var isAgain = false;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle).SetParent(GeneralPopupParent.OverShield)
            .SetTitle("通信エラー").SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).OnClickOkButton(() => isAgain = true)
            .OnClose(() =>
            {
                if (isAgain) again();
                else Scenes.ChangeScene<MyPageScene>();
            }).Open();
    }
}
