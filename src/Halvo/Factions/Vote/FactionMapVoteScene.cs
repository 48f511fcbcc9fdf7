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
    const float SpotX = 170;

    static readonly Color quiet = Color.Parse("#908582"), dim = new(0.55f, 0.55f, 0.55f);

    [Layout] ShowHideTween listPanel = null!;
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
    SeasonSpotWithVoteInfoData? _target;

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
        _map.mapColor = dim;
        _map.lineManager.SwapLineColor(Const.HalvoWhite, quiet);
        _map.SetSpotSelected(static _ => false);
        _map.SetSpotIndicator(spot => _votes.seasonSpots.Exists(other => other.spotId == spot.spotId));
        _map.onClickSpotIcon += OnClickSpotIcon;
        _map.pinchScaleEventTrigger.onBeginDrag += OnDrag;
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
        });
    }

    IEnumerator Lesson()
    {
        var lesson = new FactionLesson("first_time_vote");
        yield return lesson.Begin();
        yield return lesson.Explain(listPanel.Rect, 0.8f, new(0.4f, 1));
        yield return lesson.Explain(votesLeft.Rect, 1.3f, new(1, 0.5f));
        yield return lesson.End();
    }

    public void BackButton(Action onBack)
    {
        Deselect();
        listPanel.Hide().OnEnd(onBack);
    }

    public override bool TryClose()
    {
        if (_target == null) return false;
        Deselect();
        return true;
    }

    protected override void Format()
    {
        if (_map != null)
        {
            _map.onClickSpotIcon -= OnClickSpotIcon;
            _map.pinchScaleEventTrigger.onBeginDrag -= OnDrag;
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
    void Select(SeasonSpotWithVoteInfoData spot)
    {
        if (_map == null || _target == spot) return;
        _target = spot;
        line.Hide();
        list.SetSpotSelected(spot);
        _map.scrollRect.Movement = ScrollMovement.Unrestricted;
        _map.SetSpotSelected(other => other.spotId == spot.spotId);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _map.SetScrollPosition(spot.spotId, SpotX, 0, withinViewport: false).OnEnd(() =>
        {
            wait.Dispose();
            if (_target != spot) return;
            targetSpotPanel.SetSeasonSpotForListData(spot);
            ShowVotes();
            targetPopup.Open();
            if (_map?.FindIcon(spot.spotId) is { } icon && list.FindRowEnd(spot) is { } row) line.Draw(row, icon.Rect.Position);
        });
    }

    void Deselect()
    {
        if (_target == null) return;
        _target = null;
        line.Hide();
        list.SetSpotSelected(null);
        targetPopup.Close();
        if (_map == null) return;
        _map.scrollRect.Movement = ScrollMovement.Elastic;
        _map.SetSpotSelected(static _ => false);
    }

    void ShowVotes()
    {
        totalVotedCountRoot.Active = _target != null;
        totalVotedCount.Value = _target?.numberOfVotes.ToString("#,0", CultureInfo.InvariantCulture) ?? "";
        spotVoteButton.Setup(_votes!.voteRemainingCount, _target?.isVoted == true);
    }

    void ShowVotesLeft() => votesLeft.Value = $"残り <color=#ffd21fff><size=28>{_votes!.voteRemainingCount}</size></color> 票";

    void ShowRemainingTime()
    {
        var now = DateTimeUtil.Now;
        var left = _info.phases.Find(phase => phase.id == _info.phaseId)?.GetFactionExecutiveVoteEndAt(now) - now ?? TimeSpan.Zero;
        if (left < TimeSpan.Zero) left = TimeSpan.Zero;
        var hours = (int)left.TotalHours;
        remainingTime.Value = (hours >= 1 ? $"<color=#ffd21fff><size=30>{hours}</size></color> 時間 " : "") + $"<color=#ffd21fff><size=30>{left.Minutes}</size></color> 分";
    }

    void OnClickSpotIcon(FactionMapViewSpotIcon icon)
    {
        if (_votes!.seasonSpots.Find(spot => spot.spotId == icon.seasonSpotData.spotId) is { } spot) Select(spot);
        else Deselect();
    }

    void OnDrag(Pointer pointer) => Deselect();

    [Layout] void OnClickClosePopup() => Deselect();

    [Layout]
    void OnClickSortButton()
    {
        Deselect();
        list.OpenSort(() => sortButton.text = list.sortLabel);
    }

    [Layout]
    void OnClickVoteButton()
    {
        if (_target is not { } spot) return;
        var warning = spot.isPossibilityOfInvalidVotes ? "抗争の結果によっては\n無効票になる場合があります。\n\n本当に投票しますか？"
            : spot.spotData?.spotType == Spot.SpotType.Home ? "本拠地で勝利した場合でも、拠点を奪うことはできません。※支配度は半減します。\n\n本当に投票しますか？" : "";
        if (warning == "") ExecuteVote(spot);
        else PopupUtil.ShowConfirm("投票", warning, isOk =>
        {
            if (isOk) ExecuteVote(spot);
        });
    }

    void ExecuteVote(SeasonSpotWithVoteInfoData spot)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var request = Services.Get<SpotService>().ExecutiveVote(spot.id, ct);
        request.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!request.Success) return;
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
