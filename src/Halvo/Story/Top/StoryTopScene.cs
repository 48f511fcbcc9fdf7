using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The way into all stories: a page of a comic with a frame for each kind.</summary>
public sealed class StoryTopScene : StoryScene, IFollowsClock
{
    const double Rest = 0.2;

    /// <summary>When each frame of the page begins to move, in steps of <see cref="Const.spf"/>.</summary>
    static readonly int[] arrivals = [0, 1, 3, 6], departures = [0, 2, 6, 12];

    [Layout] MyPageBackController backController = null!;
    [Layout] StoryTopPanel main = null!;
    [Layout] StoryTopPanel happening = null!;
    [Layout] StoryTopPanel citadel = null!;
    [Layout] StoryTopPanel character = null!;
    [Layout] StoryLabelTween labels = null!;

    /// <summary>Without an event the main story stands in the middle of its half.</summary>
    [Layout] UiRect mainPlace = null!;

    UserStoryInfoResponse? info;
    bool hasEvent, wasEventOpen;

    IEnumerable<StoryTopPanel> Panels => hasEvent ? [main, happening, citadel, character] : [main, citadel, character];

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        info = ((Param)sceneParam).userStoryInfoResponse;
    }

    public override void InitAsync(Action onComplete)
    {
        if (info != null)
        {
            Fill(info, () => base.InitAsync(onComplete));
            return;
        }
        Services.Get<UserService>().StoryInfo(ct).OnCompleted((Operation<UserStoryInfoResponse> call) =>
        {
            if (call.Success) Fill(info = call.Result!, () => base.InitAsync(onComplete));
            else
            {
                // Nothing could be chosen here: the player stays where he was.
                base.InitAsync(onComplete);
                sceneManager.CancelLoading();
            }
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        CheckChangingDate();
    }

    /// <summary>An event begins or ends while the player is choosing: the page is laid out anew.</summary>
    public bool FollowClock(DateTime now)
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete) || EventStoryEpisodeMasterData.HasEventStory(now) == wasEventOpen) return true;
        if (isMoving || guide.isSpotlightDisplayed || sceneManager.isChanging || generalPopupManager.popupCount > 0) return false;
        var question = Services.Get<UserService>().StoryInfo(ct);
        Leave(SlideOut(), question, () => Fill(info = question.Result!, static () => { }));
        return true;
    }

    protected override void Format()
    {
        base.Format();
        labels.Stop();
        info = null;
    }

    protected override void PutAway()
    {
        foreach (var panel in Panels) panel.PutAway();
        StoryLabelTween.PutAway(Panels);
    }

    protected override Sequence SlideIn()
    {
        StoryLabelTween.PutAway(Panels);
        var all = new Sequence();
        var next = 0;
        foreach (var panel in Panels) all.Insert(Rest + arrivals[next++] * Const.spf, panel.SlideIn());
        return all.Wait(4 * Const.spf).Append(StoryLabelTween.Show(Panels));
    }

    protected override Sequence SlideOut() => SlideOut(0, main, citadel, character, happening);

    protected override void OnShown()
    {
        labels.Pulse([.. new[] { main, citadel, character }.Where(static panel => !panel.isNew)]);
        if (!TutorialUtil.GetIsCleared(TutorialUtil.StoryMoveEnd)) PointAt(main, TutorialHand.Direction.DownRight, new(50, -40));
        else if (guide.charaStoryTutorialStarted) PointAt(character, TutorialHand.Direction.UpLeft, new(-50, 40));
    }

    protected override void OnClickBackButton()
    {
        if (!guide.charaStoryTutorialStarted) Leave(SlideOut(), null, () => backController.OnClickBackToMyPage());
    }

    /// <param name="pause">Frames for which the last one stays alone.</param>
    /// <param name="order">Who goes first.</param>
    Sequence SlideOut(int pause, params StoryTopPanel[] order)
    {
        labels.Stop();
        var leaving = hasEvent ? order : Array.FindAll(order, panel => panel != happening);
        var all = new Sequence();
        for (var i = 0; i < leaving.Length; i++) all.Insert((departures[i] + (i == leaving.Length - 1 ? pause : 0)) * Const.spf, leaving[i].SlideOut());
        return all;
    }

    void Fill(UserStoryInfoResponse info, Action onComplete)
    {
        wasEventOpen = EventStoryEpisodeMasterData.HasEventStory(DateTimeUtil.Now);
        var data = new UserStoryData(info);
        var pictures = Operation.WaitAll([FillMain(data), FillEvent(data), FillCitadel(data), FillCharacter(data)]);
        happening.Object.Active = hasEvent;
        mainPlace.Y = hasEvent ? 0 : -54;
        pictures.OnCompleted(_ => onComplete());
    }

    Operation FillMain(UserStoryData data)
    {
        var episode = data.userGameEpisodeDatas.FindLast(static episode => episode is { isPlayableEpisode: true, lastPlayable: not null });
        if (episode?.lastPlayable is not { } story)
        {
            Debug.LogError("StoryTopSceneに表示するGameStoryMasterDataが設定されていません");
            return Operation.Completed;
        }
        main.Setup(
            episode.userScenarioDatas.Exists(scenario => scenario.scenarioData == story && scenario.isNewScenario), () => OnClickMain(story),
            episode.episodeData.title, $"エピソード{episode.episodeNumber} - {episode.clearedScenarioCount}/{episode.userScenarioDatas.Count}");
        return main.ShowPicture(episode.episodeData.LoadEpisodeImageAsync(main.Object, GameStoryEpisodeMasterData.EpisodeImageType.FullSize));
    }

    Operation FillEvent(UserStoryData data)
    {
        var episode = data.userEventEpisodeDatas.Find(static episode => episode.lastPlayable != null)?.episodeData;
        hasEvent = episode != null && TutorialUtil.GetIsCleared(TutorialUtil.StartupComplete);
        if (episode == null || !hasEvent) return Operation.Completed;
        var played = StoryState.Obtain().GetPlayedEventStoryData()?.eventStoryEpisodeMasterData;
        var last = data.userEventEpisodeDatas.FindLast(static episode => episode.isPlayableEpisode)!.episodeData.id;
        happening.Setup(played == null || played.id != episode.id && episode.IsLaterThan(played, DateTimeUtil.Now), () => OnClickEvent(last), EventMasterData.Get(episode.eventMasterId)?.name ?? episode.title, term: episode);
        return happening.ShowPicture(episode.LoadEpisodeImageAsync(happening.Object, EventStoryEpisodeMasterData.EpisodeImageType.StoryTopSize));
    }

    Operation FillCitadel(UserStoryData data)
    {
        var now = DateTimeUtil.Now;
        var isPublished = data.userFactionEpisodeDatas.Exists(season => season.userScenarioDatas.Exists(scenario => scenario.scenarioData.publishAt <= now));
        citadel.Setup(false, () => OnClickCitadel(isPublished));
        return MyUserData.Instance?.GetFactionData() is { } faction
            ? Operation.WaitAll([citadel.ShowPerson(faction.leaderNpcId), citadel.ShowPicture(FactionData.LoadHomeBgAsync(citadel.Object, faction.id))])
            : Operation.Completed;
    }

    /// <summary>Whose story the player could go on with is shown before others.</summary>
    Operation FillCharacter(UserStoryData data)
    {
        var stories = data.userCharacterStoryDatas;
        character.Setup(stories.Exists(static story => story.hasNewScenario), OnClickCharacter);
        List<UserCharacterStoryData>[] groups = [
            stories.FindAll(static story => story is { isSelectable: true, isGotCharacter: false }), stories.FindAll(static story => story is { isSelectable: true, isGotCharacter: true, isCleared: false }),
            stories.FindAll(static story => story is { isSelectable: true, isCleared: true })];
        var group = Array.Find(groups, static group => group.Count > 0);
        return character.ShowPerson(group == null ? 9000 : group[Rng.Range(0, group.Count)].characterData.npcId);
    }

    void OnClickMain(GameStoryMasterData story)
    {
        HideGuide();
        var question = Services.Get<StoryService>().ChallengeInfo(story.gameStoryEpisodeMasterId, null, null, null, ct);
        Leave(SlideOut(0, citadel, happening, character, main), question, () => sceneManager.ChangeScene<StoryGameScenarioScene>(new StoryGameScenarioSceneParam(story, info!, question.Result, null)));
    }

    void OnClickEvent(int episodeId)
    {
        HideGuide();
        Leave(SlideOut(1, main, citadel, character, happening), null, () => sceneManager.ChangeScene<StoryEventEpisodeScene>(new StoryEventEpisodeSceneParam(episodeId, info, null, "", null)));
    }

    void OnClickCitadel(bool isPublished)
    {
        if (isPublished) Leave(SlideOut(0, citadel, character, main, happening), null, () => sceneManager.ChangeScene<StoryCitadelScenarioScene>(new StoryFactionScenarioSceneParam(null, info)));
        else PopupUtil.ShowAlert("お知らせ", "シタデルストーリーのシナリオは\nまだ配信されていません。");
    }

    void OnClickCharacter()
    {
        HideGuide();
        Leave(SlideOut(3, main, happening, citadel, character), null, () => sceneManager.ChangeScene<StoryCharacterSelectScene>(new StoryCharacterSelectSceneParam(info!)));
    }

    void PointAt(StoryTopPanel panel, TutorialHand.Direction hand, Vector2 offset)
    {
        TutorialUtil.SetTag(TutorialManager.TagName.Tutorial1, panel.Object);
        guide.SpotlightShow(TutorialManager.TagName.Tutorial1, panel.label, handDirection: hand, handOffset: offset);
    }

    void HideGuide()
    {
        if (!TutorialUtil.GetIsCleared(TutorialUtil.StoryMoveEnd) || guide.charaStoryTutorialStarted) guide.SpotlightHide();
    }

    /// <param name="userStoryInfoResponse">Fetched if it is missing.</param>
    public sealed record Param(UserStoryInfoResponse? userStoryInfoResponse);
}
