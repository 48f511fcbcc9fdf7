using System;
using System.Collections;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed record FactionMapTopSceneParam(FactionTopInfoResponse factionTopInfoResponse);

/// <summary>The map of the war, to be moved and tapped: a spot tells of itself, an own one takes rubies.</summary>
public sealed class FactionMapTopScene : SceneRoot, IFactionTopTalkChild, IEnhancePopupScene, IFollowsClock
{
    const float SpotX = 320, PanelX = -194;

    static readonly Color closedTint = new(0.5f, 0.5f, 0.5f);

    [Layout] FactionMapTopRankingManager rankingManager = null!;
    [Layout] FactionMapTopSerifBalloon serif = null!;
    [Layout] FactionMapViewEnhanceLabelManager enhanceLabel = null!;
    [Layout] FactionMapSpotEnhancePopup spotEnhancePopup = null!;
    [Layout] FactionMapTopSpotHelpManager spotHelp = null!;
    [Layout] ShowHideTween enhanceTips = null!;

    /// <summary>What stands below the map; a spot's panel needs the room.</summary>
    [Layout] SceneObject menu = null!;
    [Layout] Image flagCountButton = null!;
    [Layout] Sprite flagCountOn = null!;
    [Layout] Sprite flagCountOff = null!;
    [Layout] ButtonBase voteButton = null!;

    FactionTopInfoResponse _info = null!;
    PhaseData _phase = null!;
    FactionMapViewManager? _map;
    bool _isInSpot;
    bool _hadRanking;
    int _spotId;
    bool _shouldShowTips;
    Sequence? _tips;
    Routine? _lesson;

    FactionMapSpotWindow? SpotWindow => sceneManager.GetActiveScene<FactionMapSpotWindow>();

    FactionTopScene? Home => sceneManager.GetScene<FactionTopScene>();

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        Take(((FactionMapTopSceneParam)sceneParam).factionTopInfoResponse);
        generalHeader.SetOnClickHeaderBackButtonOnce(spotEnhancePopup.FlushOperation);
    }

    public override void StartScene()
    {
        base.StartScene();
        if (sceneManager.GetActiveScene<FactionMapViewScene>() is not { } view) return;
        _map = view.mapViewManager;
        _map.HideLines();
        _map.SetScale(1);
        // Whoever has just voted looked at others.
        _map.ShowHome();
        _map.SetFlagCountActive(true);
        _map.SetSpotSelected(static _ => false);
        _map.SetSpotIndicator(static _ => false);
        _map.onClickSpotIcon += OnClickSpotIcon;
        _map.pinchScaleEventTrigger.onBeginDrag += OnDrag;
        flagCountButton.Sprite = flagCountOn;
    }

    /// <summary>With the next day spots belong to others.</summary>
    public bool FollowClock(DateTime now)
    {
        if (_phase.IsOpen(now) || _map == null || Home is not { } home) return true;
        if (_isInSpot || _lesson is { Done: false }) return false;
        home.Renew(() =>
        {
            if (_map == null || home.factionTopInfoResponse is not { } info || info == _info) return;
            Take(info);
            _map.SetSpotIndicator(static spot => spot.IsEnhanceable());
        });
        return true;
    }

    /// <summary>The lines grow out of the spots, then the leader calls.</summary>
    public void Show()
    {
        if (_map == null) return;
        sceneManager.GetActiveScene<FactionMapViewScene>()!.ToActiveMap();
        ArmTips();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _map.ShowLines().OnEnd(wait.Dispose).OnComplete(() =>
        {
            rankingManager.Show();
            enhanceLabel.Show();
            _map.SetSpotIndicator(static spot => spot.IsEnhanceable());
            spotHelp.Show(_map.scrollRect);
            if (MyUserData.IsPlayFirstTimeDescription(MyUserData.FirstTimeDescriptionType.Enhance)) _lesson = StartRoutine(FactionLesson.Run(Lesson()));
            else if (_phase.termNumber != Season.TermNumber.OffSeason) Call();
        });
    }

    public void BackButton(Action onBack) => spotEnhancePopup.Close(() =>
    {
        SpotWindow?.Close();
        spotHelp.Hide();
        _map?.SetSpotSelected(static _ => false);
        _map?.SetSpotIndicator(static _ => false);
        onBack();
    });

    /// <summary>Out of a spot the way back leads to the whole map first.</summary>
    public bool BackPrevView()
    {
        if (!_isInSpot) return false;
        CloseSpot();
        return true;
    }

    public override bool TryClose() => BackPrevView();

    public void RefreshUserEnhanceData(SeasonSpotData? spot)
    {
        enhanceLabel.RefreshUserEnhanceData(Home?.userRubyData, _phase);
        if (spot == null) return;
        _map?.RefreshSeasonSpotData(spot);
        Count(spot);
    }

    /// <summary>New flags count in the ranking beside the map as well.</summary>
    void Count(SeasonSpotData spot)
    {
        if (_info.seasonSpots.FindIndex(other => other.spotId == spot.spotId) is not (>= 0 and var place) || _info.seasonSpots[place].flagCount == spot.flagCount) return;
        if (_info.factionRankings?.Find(row => row.factionId == spot.ownerFactionId) is { } own) own.totalFlagCount += spot.flagCount - _info.seasonSpots[place].flagCount;
        _info.seasonSpots[place] = spot;
        foreach (var (i, row) in (_info.factionRankings ?? []).OrderByDescending(static row => row.totalFlagCount).ThenBy(static row => row.factionId).Index()) row.rank = i + 1;
        rankingManager.Setup(_info, _phase);
    }

    public void PunchRuby() => enhanceLabel.PunchRuby();

    /// <summary>What was given is sent first.</summary>
    public void OpenHelp()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        spotEnhancePopup.FlushOperation().OnCompleted(_ =>
        {
            wait.Dispose();
            Home?.OpenHelp(MasterData.Constant.HELP_CATEGORY_ID_ENHANCE_SPOT);
        });
    }

    protected override void Init()
    {
        base.Init();
        Repeat(1, 1, UpdateByClock);
    }

    protected override void Format()
    {
        if (_map != null)
        {
            _map.onClickSpotIcon -= OnClickSpotIcon;
            _map.pinchScaleEventTrigger.onBeginDrag -= OnDrag;
            _map.scrollRect.Movement = ScrollMovement.Elastic;
        }
        _map = null;
        generalHeader.RemoveOnClickHeaderBackButton();
        base.Format();
    }

    void UpdateByClock()
    {
        UpdateAllowance();
        ShowVote();
    }

    /// <summary>Closed it is only paler: a tap tells why.</summary>
    void ShowVote() => voteButton.SetTintColor(VoteHours.WhyClosed(_info, _phase, DateTimeUtil.Now) == "" ? Color.White : closedTint);

    /// <summary>It counts down to the hour at which spots take rubies again.</summary>
    void UpdateAllowance()
    {
        if (Home is not { userRubyData: { } ledger } home) return;
        if (ledger.nextEnhanceResetAt < DateTimeUtil.Now) home.RenewAllowance();
        enhanceLabel.RefreshUserEnhanceData(ledger, _phase);
    }

    void Take(FactionTopInfoResponse info)
    {
        _info = info;
        _phase = info.phases.Find(phase => phase.id == info.phaseId)!;
        rankingManager.Setup(info, _phase);
        ShowVote();
        RefreshUserEnhanceData(null);
    }

    bool IsQuiet(SeasonSpotForListData spot) => !_info.phaseWars.Exists(war => war.spot?.spotId == spot.spotId);

    void OnClickSpotIcon(FactionMapViewSpotIcon icon)
    {
        if (_isInSpot && _spotId == icon.seasonSpotData.spotId) return;
        if (!_isInSpot) _hadRanking = rankingManager.isDisplay;
        rankingManager.Hide();
        ArmTips();
        spotHelp.Hide();
        serif.HideImmediately();
        SpotWindow?.Close();
        spotEnhancePopup.Close(() => OpenSpot(icon));
    }

    /// <summary>The spot moves to one side, its panel opens on the other.</summary>
    void OpenSpot(FactionMapViewSpotIcon icon)
    {
        if (_map == null) return;
        var spot = icon.seasonSpotData;
        (_isInSpot, _spotId) = (true, spot.spotId);
        menu.Active = false;
        var side = icon.Rect.X > 0 ? 1 : -1;
        _map.SetSpotSelected(other => other.spotId == spot.spotId);
        _map.scrollRect.Movement = ScrollMovement.Unrestricted;
        _map.SetScrollPosition(spot.spotId, SpotX * side, -30, withinViewport: false);
        enhanceLabel.PutAside(side > 0);
        if (!spot.IsMyFactionOwnSpot() && SpotWindow is { } window)
        {
            window.Open(new FactionMapSpotWindowParam(spot.spotId, false, spot, CloseSpot));
            window.SetPosition(PanelX * side, 0);
            return;
        }
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var fetch = Services.Get<SpotService>().Info(spot.spotId, ct);
        fetch.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!fetch.Success) CloseSpot();
            else if (_isInSpot && _spotId == spot.spotId) spotEnhancePopup.Open(fetch.Result!.seasonSpot, _phase, !IsQuiet(spot), PanelX * side, CloseSpot);
        });
    }

    /// <summary>What was given to it is sent.</summary>
    public void CloseOwnSpot()
    {
        if (spotEnhancePopup.isOpen) CloseSpot();
    }

    void CloseSpot()
    {
        if (!_isInSpot) return;
        _isInSpot = false;
        ArmTips();
        menu.Active = true;
        spotEnhancePopup.Close(null);
        if (SpotWindow is { isOpen: true } window) window.Close();
        enhanceLabel.PutAside(false);
        if (_hadRanking) rankingManager.Show();
        if (_map == null) return;
        _map.scrollRect.Movement = ScrollMovement.Elastic;
        _map.SetSpotSelected(static _ => false);
    }

    /// <summary>The leader calls; then a word about what the player can do here.</summary>
    void Call() => serif.AutoPlay("faction_talk", ShowTips);

    /// <summary>The word comes once more, when the map is moved next. Between the seasons there is nothing to do.</summary>
    void ArmTips()
    {
        _tips?.Kill();
        _tips = null;
        enhanceTips.HideImmediately();
        _shouldShowTips = _phase.termNumber != Season.TermNumber.OffSeason;
    }

    void ShowTips()
    {
        if (!_shouldShowTips || _isInSpot || this.IsGone()) return;
        _shouldShowTips = false;
        _tips = new Sequence().Append(enhanceTips.Show()).Wait(2).Append(enhanceTips.Hide());
    }

    /// <summary>The own house is chosen, and what can be done there.</summary>
    IEnumerator Lesson()
    {
        var own = MyUserData.Instance!.user.factionId;
        var icon = _info.seasonSpots.Find(spot => spot.ownerFactionId == own && spot.spotData?.spotType == Spot.SpotType.Home) is { } home ? _map!.FindIcon(home.spotId) : null;
        if (icon == null) yield break;
        var isRight = icon.Rect.X > 0;
        var lesson = new FactionLesson("first_time_enhance", isRight ? TutorialCharacter.BalloonSide.Right : TutorialCharacter.BalloonSide.Left, new(isRight ? 840 : 0, 0), 0.85f);
        _map!.scrollRect.Movement = ScrollMovement.Unrestricted;
        yield return _map.SetScrollPosition(icon.seasonSpotData.spotId, isRight ? -120 : 120, 60, withinViewport: false);
        yield return lesson.Begin();
        yield return lesson.Explain(icon.Rect, 1.2f);
        OnClickSpotIcon(icon);
        while (_isInSpot && !spotEnhancePopup.isOpen) yield return null;
        if (_isInSpot)
        {
            yield return new WaitSeconds(0.4f);
            yield return lesson.Explain(spotEnhancePopup.giveButton, 0.6f);
            yield return lesson.Explain(spotEnhancePopup.flagCountRect, 1.4f, new(1, 0.6f));
        }
        yield return lesson.End();
        _isInSpot = true;
        CloseSpot();
        Call();
    }

    /// <summary>Whoever moves the map wants to see it.</summary>
    void OnDrag(Pointer pointer)
    {
        spotHelp.Hide();
        serif.HideImmediately();
        _hadRanking = false;
        CloseSpot();
        rankingManager.Hide();
        ShowTips();
    }

    [Layout]
    void OnClickRankingShow()
    {
        ArmTips();
        if (rankingManager.isDisplay) rankingManager.Hide();
        else rankingManager.Show();
    }

    [Layout]
    void OnClickFlagCountButton()
    {
        if (_map == null) return;
        _map.SetFlagCountActive(!_map.isFlagCountActive);
        flagCountButton.Sprite = _map.isFlagCountActive ? flagCountOn : flagCountOff;
    }

    /// <summary>Over the house, so that the way back is the same as always.</summary>
    [Layout]
    void OnClickVoteButton()
    {
        if (VoteHours.WhyClosed(_info, _phase, DateTimeUtil.Now) is { Length: > 0 } reason) PopupUtil.ShowAlert("投票", reason);
        else BackButton(() => Home?.MapToVote());
    }

    [Layout] void OnClickScheduleButton() => Home?.OpenSchedule();

    [Layout] void OnClickMailButton() => SNSWindow.OpenOwnChat(isMatching: false);
}
