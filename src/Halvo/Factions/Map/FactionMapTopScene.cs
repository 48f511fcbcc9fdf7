using System;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

public sealed record FactionMapTopSceneParam(FactionTopInfoResponse factionTopInfoResponse);

/// <summary>The map of the war, to be moved and tapped: a spot tells of itself, an own one takes rubies.</summary>
public sealed class FactionMapTopScene : SceneRoot, IFactionTopTalkChild, IEnhancePopupScene
{
    const float SpotX = 320, PanelX = -194;

    [Layout] FactionMapTopRankingManager rankingManager = null!;
    [Layout] FactionMapTopSerifBalloon serif = null!;
    [Layout] FactionMapViewEnhanceLabelManager enhanceLabel = null!;
    [Layout] FactionMapSpotEnhancePopup spotEnhancePopup = null!;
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

    FactionTopScene? Home => sceneManager.GetScene<FactionTopScene>();

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _info = ((FactionMapTopSceneParam)sceneParam).factionTopInfoResponse;
        _phase = _info.phases.Find(phase => phase.id == _info.phaseId)!;
        rankingManager.Setup(_info, _phase);
        voteButton.SetInteractable(_info.isFactionExecutive && _phase.IsInFactionExecutiveVote(Ardun.Util.DateTimeUtil.Now));
        RefreshUserEnhanceData(null);
        generalHeader.SetOnClickHeaderBackButtonOnce(spotEnhancePopup.FlushOperation);
    }

    public override void StartScene()
    {
        base.StartScene();
        if (sceneManager.GetActiveScene<FactionMapViewScene>() is not { } view) return;
        _map = view.mapViewManager;
        _map.HideLines();
        _map.SetScale(1);
        _map.SetFlagCountActive(true);
        _map.SetSpotSelected(static _ => false);
        _map.SetSpotIndicator(static _ => false);
        _map.onClickSpotIcon += OnClickSpotIcon;
        _map.pinchScaleEventTrigger.onBeginDrag += OnDrag;
        flagCountButton.Sprite = flagCountOn;
    }

    /// <summary>The lines grow out of the spots, then the leader calls.</summary>
    public void Show()
    {
        if (_map == null) return;
        sceneManager.GetActiveScene<FactionMapViewScene>()!.ToActiveMap();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        _map.ShowLines().OnEnd(wait.Dispose).OnComplete(() =>
        {
            rankingManager.Show();
            enhanceLabel.Show();
            _map.SetSpotIndicator(spot => spot.IsEnhanceable() && IsQuiet(spot));
            if (_phase.termNumber != Season.TermNumber.OffSeason) serif.AutoPlay("faction_talk");
        });
    }

    public void BackButton(Action onBack) => spotEnhancePopup.Close(() =>
    {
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
        if (spot != null) _map?.RefreshSeasonSpotData(spot);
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

    bool IsQuiet(SeasonSpotForListData spot) => !_info.phaseWars.Exists(war => war.spot?.spotId == spot.spotId);

    void OnClickSpotIcon(FactionMapViewSpotIcon icon)
    {
        if (spotEnhancePopup.isOpen && spotEnhancePopup.spotId == icon.seasonSpotData.spotId) return;
        rankingManager.Hide();
        serif.HideImmediately();
        spotEnhancePopup.Close(() => OpenSpot(icon));
    }

    /// <summary>The spot moves to one side, its panel opens on the other.</summary>
    void OpenSpot(FactionMapViewSpotIcon icon)
    {
        if (_map == null) return;
        _isInSpot = true;
        menu.Active = false;
        var spot = icon.seasonSpotData;
        var side = icon.Rect.X > 0 ? 1 : -1;
        _map.SetSpotSelected(other => other.spotId == spot.spotId);
        _map.scrollRect.Movement = ScrollMovement.Unrestricted;
        _map.SetScrollPosition(spot.spotId, SpotX * side, -30, withinViewport: false);
        enhanceLabel.PutAside(side > 0);
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        var fetch = Services.Get<SpotService>().Info(spot.spotId, ct);
        fetch.OnCompleted(_ =>
        {
            wait.Dispose();
            if (!fetch.Success) CloseSpot();
            else spotEnhancePopup.Open(fetch.Result!.seasonSpot, _phase, !IsQuiet(spot), PanelX * side, CloseSpot);
        });
    }

    void CloseSpot()
    {
        if (!_isInSpot) return;
        _isInSpot = false;
        menu.Active = true;
        spotEnhancePopup.Close(null);
        enhanceLabel.PutAside(false);
        rankingManager.Show();
        if (_map == null) return;
        _map.scrollRect.Movement = ScrollMovement.Elastic;
        _map.SetSpotSelected(static _ => false);
    }

    void OnDrag(Pointer pointer)
    {
        serif.HideImmediately();
        CloseSpot();
    }

    [Layout]
    void OnClickRankingShow()
    {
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
    [Layout] void OnClickVoteButton() => BackButton(() => Home?.MapToVote());

    [Layout] void OnClickScheduleButton() => Home?.OpenSchedule();

    [Layout]
    void OnClickMailButton()
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        SNSWindow.Open(new SNSWindowParam(MyUserData.Instance!.team != null ? SNSType.TeamChat : SNSType.FactionChat, null, true, true, null, true, "", ""), wait.Dispose);
    }
}
