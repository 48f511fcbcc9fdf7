using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All spots of the season on their map: who holds them, what joins them, where it burns.</summary>
public sealed partial class FactionMapViewManager : BaseScript
{
    const double ScrollSeconds = 8 * Const.spf;
    const float BetweenBalloons = 2;

    readonly List<FactionMapViewSpotIcon> _spotIcons = [];
    readonly Dictionary<int, FactionMapViewSpotIcon> _bySpotId = [];
    readonly List<FactionMapViewSpotIcon> _warInfoSpots = [];

    [Layout] public UiRect mapRectTransform { get; private set; } = null!;
    [Layout] public ScrollView scrollRect { get; private set; } = null!;
    [Layout] public ScrollRectPinchScaleEventTrigger pinchScaleEventTrigger { get; private set; } = null!;

    [Layout] ColorTintGroup ground = null!;

    [Layout] public FactionMapViewLineManager lineManager { get; private set; } = null!;

    /// <summary>Ink below the lines.</summary>
    [Layout] FactionMapViewLineManager lineShadow = null!;

    [Layout] public CanvasGroup meshRoot { get; private set; } = null!;
    [Layout] UIMeshPolygon territory = null!;
    [Layout] FactionMapFires fires = null!;

    [Layout] SceneObject spotContainer = null!;
    [Layout] FactionMapViewSpotIcon spotIcon = null!;

    Routine? _warInfoRoutine;
    int _warInfoIndex;

    public event Action<FactionMapViewSpotIcon>? onClickSpotIcon;

    /// <summary>Whether a spot shall be marked in some way.</summary>
    public delegate bool SpotCondition(SeasonSpotForListData spot);

    public bool isSetuped { get; private set; }

    public bool isFlagCountActive { get; private set; } = true;

    /// <summary>Greys the ground, not the marks.</summary>
    public Color mapColor
    {
        get => ground.tintColor;
        set => ground.tintColor = value;
    }

    UiRect Content => scrollRect.Content!;

    /// <summary>Once; later only single spots change.</summary>
    public void Setup(FactionTopInfoResponse info)
    {
        if (isSetuped) return;
        isSetuped = true;
        var wars = info.phaseWarsForMapList.Where(static list => list?.phaseWars != null).SelectMany(static list => list.phaseWars).Where(static war => war.spot != null).ToList();
        foreach (var spot in info.seasonSpots)
        {
            if (spot.spotData is not { } data) continue;
            var icon = SceneObject.Instantiate(spotIcon, spotContainer);
            icon.Object.Name = "Spot_" + data.id;
            icon.Rect.AnchoredPosition = PlaceOf(data);
            var war = wars.FindLast(war => war.spot.spotId == data.id);
            icon.Setup(this, spot, war);
            _spotIcons.Add(icon);
            _bySpotId[data.id] = icon;
            if (war != null) _warInfoSpots.Add(icon);
        }
        DrawTerritories();
        foreach (var icon in _warInfoSpots) fires.Light(icon, NeighboursOf(icon));
        pinchScaleEventTrigger.onPointerClick += OnPointerClick;
        pinchScaleEventTrigger.onScaleUpdate += TellScale;
    }

    /// <summary>After a phase everything may belong to others.</summary>
    public void Renew(FactionTopInfoResponse info)
    {
        StopWarInfoAnimation();
        foreach (var icon in _spotIcons) icon.Object.Destroy();
        _spotIcons.Clear();
        _bySpotId.Clear();
        _warInfoSpots.Clear();
        ClearGround();
        pinchScaleEventTrigger.onPointerClick -= OnPointerClick;
        pinchScaleEventTrigger.onScaleUpdate -= TellScale;
        isSetuped = false;
        Setup(info);
    }

    public void SetInteractive(bool isInteractive)
    {
        scrollRect.Horizontal = scrollRect.Vertical = pinchScaleEventTrigger.Enabled = isInteractive;
        scrollRect.StopMovement();
    }

    public void SetScale(float scale)
    {
        Content.LocalScale = new(scale, scale, 1);
        TellScale(scale);
    }

    public float GetScale() => Content.LocalScale.X;

    /// <summary>Brings a spot to a place, seen from the middle of the window.</summary>
    /// <param name="withinViewport">Never shows what lies beyond the map.</param>
    public Tween SetScrollPosition(int spotId, float offsetX, float offsetY, bool withinViewport)
    {
        var scale = GetScale();
        var target = new Vector2(offsetX, offsetY) - (_bySpotId.TryGetValue(spotId, out var icon) ? icon.Rect.AnchoredPosition : Vector2.Zero) * scale;
        if (withinViewport)
        {
            var room = Vector2.Max(Vector2.Zero, (Content.Size * scale - scrollRect.Viewport!.Size) / 2);
            target = Vector2.Clamp(target, -room, room);
        }
        scrollRect.StopMovement();
        Tweens.Kill(Content);
        return Content.MoveTo(target, ScrollSeconds);
    }

    /// <summary>The own house comes into the middle at once.</summary>
    public void ShowHome()
    {
        var own = MyUserData.Instance!.user.factionId;
        if (_spotIcons.Find(icon => icon.seasonSpotData is var spot && spot.ownerFactionId == own && spot.spotData?.spotType == Spot.SpotType.Home) is { } home)
            SetScrollPosition(home.seasonSpotData.spotId, 0, 0, withinViewport: true).Finish();
    }

    public FactionMapViewSpotIcon? FindIcon(int spotId) => _bySpotId.GetValueOrDefault(spotId);

    /// <returns>The last one that is selected now.</returns>
    public FactionMapViewSpotIcon? SetSpotSelected(SpotCondition condition)
    {
        FactionMapViewSpotIcon? selected = null;
        foreach (var icon in _spotIcons)
        {
            var isSelected = condition(icon.seasonSpotData);
            icon.SetSelected(isSelected);
            if (isSelected) selected = icon;
        }
        return selected;
    }

    public void SetSpotIndicator(SpotCondition condition)
    {
        foreach (var icon in _spotIcons) icon.SetIndicator(condition(icon.seasonSpotData));
    }

    public void SetFlagCountActive(bool isActive)
    {
        isFlagCountActive = isActive;
        foreach (var icon in _spotIcons) icon.SetFlagCountActive(isActive);
    }

    public void RefreshSeasonSpotData(SeasonSpotForListData spot)
    {
        if (FindIcon(spot.spotId) is { } icon) icon.Setup(this, spot, icon.phaseWarData);
    }

    public void PlayWarInfoAnimation()
    {
        if (_warInfoSpots.Count > 0 && _warInfoRoutine == null && Object.ActiveInHierarchy) _warInfoRoutine = StartRoutine(CoWarInfo());
    }

    public void StopWarInfoAnimation()
    {
        foreach (var icon in _warInfoSpots) icon.Kill();
        _warInfoRoutine?.Stop();
        _warInfoRoutine = null;
    }

    protected override void Format()
    {
        StopWarInfoAnimation();
        base.Format();
    }

    /// <summary>The master data count from the upper left corner of the picture.</summary>
    Vector2 PlaceOf(SpotData spot) => new(spot.mapX - Content.Width / 2, Content.Height / 2 - spot.mapY);

    void TellScale(float scale)
    {
        foreach (var icon in _spotIcons) icon.OnMapScaleChanged(scale);
    }

    void OnPointerClick(Pointer pointer)
    {
        foreach (var icon in _spotIcons)
        {
            if (!icon.Raycast(pointer)) continue;
            icon.PlayClick();
            onClickSpotIcon?.Invoke(icon);
            return;
        }
    }

    /// <summary>One war after the other shows who fights.</summary>
    IEnumerator CoWarInfo()
    {
        var pause = new WaitSeconds(BetweenBalloons);
        while (true)
        {
            yield return pause;
            _warInfoSpots[_warInfoIndex % _warInfoSpots.Count].Play();
            _warInfoIndex = (_warInfoIndex + 1) % _warInfoSpots.Count;
        }
    }
}
