using System;
using System.Collections;
using System.Globalization;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed record FactionVoteSceneParam(FactionTopInfoResponse factionTopInfoResponse);

/// <summary>Executives choose what the faction fights for next: the list on the right, the spot in the middle, its window on the left.</summary>
public sealed class FactionMapVoteScene : SceneRoot, IFactionTopTalkChild
{
    const float SpotX = 170, Height = 330, VoteHeight = 500;

    static readonly Color quiet = Color.Parse("#908582"), dim = new(0.55f, 0.55f, 0.55f);

    [Layout] ShowHideTween listPanel = null!;
    [Layout] ShowHideTween speaker = null!;
    [Layout] FactionMapTopSerifBalloon serif = null!;
    [Layout] Image flagCountButton = null!;
    [Layout] Sprite flagCountOn = null!;
    [Layout] Sprite flagCountOff = null!;
    [Layout] FactionMapVoteLine line = null!;
    [Layout] FactionMapVoteList list = null!;
    [Layout] Text remainingTime = null!;
    [Layout] Text votesLeft = null!;
    [Layout] GenericButton sortButton = null!;
    [Layout] PopupCommonEffect targetPopup = null!;
    [Layout] FactionMapViewSpotPopupCommonPanel targetSpotPanel = null!;
    [Layout] SceneObject totalVotedCountRoot = null!;
    [Layout] Text totalVotedCount = null!;
    [Layout] FactionMapViewSpotVoteButton spotVoteButton = null!;

    FactionTopInfoResponse _info = null!;
    SpotListForExecutiveVoteResponse? _votes;
    FactionMapViewManager? _map;
    SeasonSpotForListData? _shown;

    /// <summary>What the button votes for; others can only be looked at.</summary>
    SeasonSpotWithVoteInfoData? Target => _shown as SeasonSpotWithVoteInfoData;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _info = ((FactionVoteSceneParam)sceneParam).factionTopInfoResponse;
    }

    public override void InitAsync(Action onComplete)
    {
        var fetch = Services.Get<SpotService>().ListForExecutiveVote(ct);
        fetch.OnCompleted(_ =>
        {
            _votes = fetch.Success ? fetch.Result : null;
            if (_votes == null) sceneManager.CancelLoading();
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        SoundData.PlayBgm(GetType());
        targetPopup.Hide();
        if (_votes == null || sceneManager.GetActiveScene<FactionMapViewScene>() is not { } view) return;
        foreach (var spot in _votes.seasonSpots) spot.isVoted = _votes.votedSeasonSpotIds.Contains(spot.id);
        _map = view.mapViewManager;
        _map.HideLines();
        _map.SetScale(0.9f);
        _map.SetFlagCountActive(false);
        flagCountButton.Sprite = flagCountOff;
        _map.mapColor = dim;
        _map.lineManager.SwapLineColor(Const.HalvoWhite, quiet);
        _map.SetSpotSelected(static _ => false);
        _map.SetSpotIndicator(spot => _votes.seasonSpots.Exists(other => other.spotId == spot.spotId));
        _map.onClickSpotIcon += OnClickSpotIcon;
        _map.pinchScaleEventTrigger.onBeginDrag += OnDrag;
        _map.pinchScaleEventTrigger.onScaleUpdate += OnScale;
        list.Setup(_votes.seasonSpots, Select);
        sortButton.text = list.sortLabel;
        ShowRemainingTime();
        ShowVotesLeft();
    }

    public void Show()
    {
        if (_map == null) return;
        sceneManager.GetActiveScene<FactionMapViewScene>()!.ToActiveMap();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        listPanel.Show();
        _map.ShowLines().OnEnd(wait.Dispose).OnComplete(() =>
        {
            if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Vote)) StartRoutine(FactionLesson.Run(Lesson()));
            else Call();
        });
    }

    IEnumerator Lesson()
    {
        var lesson = new FactionLesson("first_time_vote", scale: 0.85f);
        yield return lesson.Begin();
        yield return lesson.Explain(listPanel.Rect, 0.8f, new(0.4f, 1));
        yield return lesson.Explain(votesLeft.Rect, 1.3f, new(1, 0.5f));
        yield return lesson.End();
        Call();
    }

    /// <summary>The leader says what this is about, until the player does something.</summary>
    void Call()
    {
        if (_shown != null) return;
        speaker.Show();
        serif.AutoPlay("faction_talk_executive", () => speaker.Hide());
    }

    void Hush()
    {
        serif.HideImmediately();
        speaker.Hide();
    }

    public void BackButton(Action onBack)
    {
        Deselect();
        Hush();
        listPanel.Hide().OnEnd(onBack);
    }

    public override bool TryClose()
    {
        if (_shown == null) return false;
        Deselect();
        return true;
    }

    /// <summary>A row that moves away takes its line with it.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        list.scrollRect.OnValueChanged.Add(_ => Deselect());
    }

    protected override void Format()
    {
        if (_map != null)
        {
            _map.onClickSpotIcon -= OnClickSpotIcon;
            _map.pinchScaleEventTrigger.onBeginDrag -= OnDrag;
            _map.pinchScaleEventTrigger.onScaleUpdate -= OnScale;
            _map.lineManager.SwapLineColor(quiet, Const.HalvoWhite);
            _map.mapColor = Color.White;
            _map.SetFlagCountActive(true);
            _map.SetSpotIndicator(static _ => false);
            _map.scrollRect.Movement = ScrollMovement.Elastic;
        }
        _map = null;
        base.Format();
    }

    /// <summary>From the list or from the map: the spot comes to the middle, then its window opens.</summary>
    void Select(SeasonSpotForListData spot)
    {
        if (_map == null || _shown == spot) return;
        _shown = spot;
        Hush();
        line.Hide();
        list.scrollRect.StopMovement();
        list.SetSpotSelected(Target);
        _map.scrollRect.Movement = ScrollMovement.Unrestricted;
        _map.SetSpotSelected(other => other.spotId == spot.spotId);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _map.SetScrollPosition(spot.spotId, SpotX, 0, withinViewport: false).OnEnd(() =>
        {
            wait.Dispose();
            if (_shown != spot) return;
            targetSpotPanel.SetHeight(Target != null ? VoteHeight : Height);
            targetSpotPanel.SetSeasonSpotForListData(spot);
            ShowVotes();
            targetPopup.Open();
            if (_map?.FindIcon(spot.spotId) is { } icon && Target is { } target && list.FindRowEnd(target) is { } row) line.Draw(row, icon.Rect.Position);
        });
    }

    void Deselect()
    {
        if (_shown == null) return;
        _shown = null;
        line.Hide();
        list.SetSpotSelected(null);
        targetPopup.Close();
        if (_map == null) return;
        _map.scrollRect.Movement = ScrollMovement.Elastic;
        _map.SetSpotSelected(static _ => false);
    }

    void ShowVotes()
    {
        totalVotedCountRoot.Active = spotVoteButton.Object.Active = Target != null;
        totalVotedCount.Value = Target?.numberOfVotes.ToString("#,0", CultureInfo.InvariantCulture) ?? "";
        spotVoteButton.Setup(_votes!.voteRemainingCount, Target?.isVoted == true);
    }

    void ShowVotesLeft() => votesLeft.Value = $"残り <color={HouseColours.Yellow}><size=28>{_votes!.voteRemainingCount}</size></color> 票";

    void ShowRemainingTime()
    {
        var now = DateTimeUtil.Now;
        var left = _info.phases.Find(phase => phase.id == _info.phaseId)?.GetFactionExecutiveVoteEndAt(now) - now ?? TimeSpan.Zero;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        var hours = (int)left.TotalHours;
        remainingTime.Value = (hours >= 1 ? $"<color={HouseColours.Yellow}><size=30>{hours}</size></color> 時間 " : "") + $"<color={HouseColours.Yellow}><size=30>{left.Minutes}</size></color> 分";
    }

    void OnClickSpotIcon(FactionMapViewSpotIcon icon) => Select(_votes!.seasonSpots.Find(spot => spot.spotId == icon.seasonSpotData.spotId) ?? icon.seasonSpotData);

    void OnDrag(Pointer pointer)
    {
        Hush();
        Deselect();
    }

    void OnScale(float scale) => Deselect();

    [Layout] void OnClickClosePopup() => Deselect();

    [Layout]
    void OnClickFlagCountButton()
    {
        if (_map == null) return;
        _map.SetFlagCountActive(!_map.isFlagCountActive);
        flagCountButton.Sprite = _map.isFlagCountActive ? flagCountOn : flagCountOff;
    }

    [Layout]
    void OnClickSortButton()
    {
        Deselect();
        list.OpenSort(() => sortButton.text = list.sortLabel);
    }

    [Layout]
    void OnClickVoteButton()
    {
        if (Target is not { } spot) return;
        SpotVoting.Ask(spot, spot.isPossibilityOfInvalidVotes, () => ExecuteVote(spot));
    }

    void ExecuteVote(SeasonSpotWithVoteInfoData spot)
    {
        spotVoteButton.PlayNumber();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var request = Services.Get<SpotService>().ExecutiveVote(spot.id, ct);
        request.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!request.Success) return;
            if (sceneManager.GetScene<FactionTopScene>() is { } home) home.isDirty = true;
            spot.Vote();
            spot.isVoted = true;
            _votes!.voteRemainingCount--;
            _votes.votedSeasonSpotIds.Add(spot.id);
            SoundData.Play(SoundData.ButtonSe.Ok);
            list.UpdateItemsData();
            ShowVotes();
            ShowVotesLeft();
        });
    }

    [Layout]
    void OnClickSnsButton()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        SNSWindow.Open(new SNSWindowParam(SNSType.FactionExecutiveChat, null, true, true, null, true, "", ""), wait.Dispose);
    }
}
