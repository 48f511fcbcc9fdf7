/*
 * Draws one spot of the faction map and answers touches on it. Setup stores the spot and its war;
 * radius, the flag plate and Raycast read the stored spot, so Setup has to come before them. Icon
 * and plate of an owned spot arrive later through two PictureSlots, which OnDestroy disposes. The
 * battle balloon gets its war from Setup, while Play and Kill only pass the call on to it. A new
 * map scale has to be told through OnMapScaleChanged, because the icon asks the map for it in
 * Setup alone.
 */
using System;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One spot on the map: its mark in the owner's colour, its flags, and whether somebody fights for it.</summary>
public sealed class FactionMapViewSpotIcon : BaseScript
{
    /// <summary>
    /// PlateLap is how far the bonus mark reaches over the flag plate, BonusWidth the room reckoned
    /// for that mark.
    /// </summary>
    const float SmallRadius = 50, LargeRadius = 84, PlateLap = 14, BonusWidth = 84;

    readonly PictureSlot _picture = new();
    readonly PictureSlot _plate = new();

    [Layout] Image spotRarityImage = null!;
    [Layout] Image selectedImage = null!;
    [Layout] Image indicatorImage = null!;
    [Layout] Sprite[] defaultRarityIcons = [];
    [Layout] UiRect spotFlagCountTextRoot = null!;
    [Layout] Image spotFlagCountImage = null!;
    [Layout] Text spotFlagCount = null!;
    [Layout] MapIconNotice noticeIcon = null!;
    [Layout] MapViewBalloonBattle balloon = null!;
    [Layout] UiRect balloonScaleRoot = null!;

    Sequence? _indicator;
    Sequence? _click;

    public SeasonSpotForListData seasonSpotData { get; private set; } = null!;

    public PhaseWarMinimumData? phaseWarData { get; private set; }

    /// <summary>Of the round part of the mark.</summary>
    public float radius => seasonSpotData.spotData is { spotType: Spot.SpotType.Home } or { rarity: >= 3 } ? LargeRadius : SmallRadius;

    public void Setup(FactionMapViewManager map, SeasonSpotForListData spot, PhaseWarMinimumData? war)
    {
        (seasonSpotData, phaseWarData) = (spot, war);
        var data = spot.spotData!;
        if (spot.ownerFactionId is { } owner)
            _picture.Load(_ => data.spotType == Spot.SpotType.Home ? FactionData.LoadSpotHomeIconAsync(Object, owner) : FactionData.LoadSpotRarityIconAsync(Object, owner, data.rarity), Show);
        else Show(defaultRarityIcons[Math.Clamp(data.rarity, 1, defaultRarityIcons.Length) - 1]);
        ShowFlags();
        SetFlagCountActive(map.isFlagCountActive);
        balloon.Setup(war);
        balloonScaleRoot.AnchoredPosition = new Vector2(-radius * 0.55f, -radius * 0.5f);
        OnMapScaleChanged(map.GetScale());
    }

    public void SetSelected(bool isSelected) => selectedImage.Object.Active = isSelected;

    /// <summary>A soft pulse: here the player can do something.</summary>
    public void SetIndicator(bool isSet)
    {
        indicatorImage.Object.Active = isSet;
        // A pulse that already runs is left alone, so a repeated true does not start it afresh.
        // The colour is therefore the owner's at the moment the pulse began.
        if (isSet == (_indicator != null)) return;
        _indicator?.Kill();
        _indicator = null;
        if (!isSet) return;
        indicatorImage.Color = (seasonSpotData.ownerFactionId is { } owner ? FactionData.GetBrightColor(owner) : Const.HalvoWhite).WithAlpha(0.1f);
        indicatorImage.Rect.LocalScale = new(1.1f);
        // One round lasts 30 frames: 6 to brighten, 12 to brighten further while shrinking to
        // nothing, 12 of rest.
        _indicator = new Sequence()
            .Append(indicatorImage.FadeTo(0.4f, 6 * Const.spf))
            .Append(indicatorImage.FadeTo(0.8f, 12 * Const.spf)).Join(indicatorImage.Rect.ScaleTo(0, 12 * Const.spf))
            .Wait(12 * Const.spf).Loops();
    }

    public void SetFlagCountActive(bool isActive) => spotFlagCountTextRoot.Object.Active = isActive;

    /// <summary>Ring and balloon keep their size on the screen.</summary>
    public void OnMapScaleChanged(float scale)
    {
        // The size is fully kept only for scales from about 0.67 to 1.43. At scale 0.5 the counter
        // would be 2 and stops at 1.5; at scale 2 it would be 0.5 and stops at 0.7.
        var counter = Math.Clamp(1 / scale, 0.7f, 1.5f);
        balloonScaleRoot.LocalScale = new(counter, counter, 1);
    }

    /// <summary>
    /// The touch area is a circle a fifth wider than the mark, 60 or 100.8 in local units, so it
    /// grows and shrinks with the icon on the screen.
    /// </summary>
    public bool Raycast(Pointer pointer) =>
        spotRarityImage.Rect.ScreenToLocal(pointer.Position, pointer.PressCamera, out var place) && place.Length() < radius * 1.2f;

    public void PlayClick()
    {
        SoundData.Play(SoundData.ButtonSe.BasicButton);
        _click?.Kill();
        // A second click may cut the first off halfway; without this the new bounce would start
        // from whatever size was left.
        Rect.LocalScale = Vector3.One;
        _click = new Sequence().Append(Rect.ScaleTo(1.25f, 0.08)).Append(Rect.ScaleTo(0.85f, 0.08)).Append(Rect.ScaleTo(1, 0.1).Ease(Ease.OutBack));
    }

    public void Play() => balloon.Play();

    public void Kill() => balloon.Kill();

    protected override void Format()
    {
        // False returns before seasonSpotData is read, so this also works when Setup has not run.
        SetIndicator(false);
        base.Format();
    }

    protected override void OnDestroy()
    {
        _picture.Dispose();
        _plate.Dispose();
        base.OnDestroy();
    }

    void Show(Sprite? sprite)
    {
        // Without a sprite the mark keeps the one it has.
        if (sprite == null) return;
        spotRarityImage.ReplaceSprite(sprite);
        spotRarityImage.SetNativeSize();
    }

    void ShowFlags()
    {
        spotFlagCount.Value = seasonSpotData.flagCount.ToString(System.Globalization.CultureInfo.InvariantCulture);
        var width = spotFlagCount.PreferredWidth + 66;
        // This has to ask the same as MapIconNotice.Setup; otherwise room would be kept for a mark
        // that stays hidden, or none for one that shows.
        var hasBonus = seasonSpotData is { ownerFactionId: not null, vertexOfBonusMeshCount: > 0 };
        // Plate and bonus mark are centred as one piece, each placed by its left edge. A plate 100
        // wide with a bonus gives 100 + 84 - 14 = 170: the plate starts at -85 and the mark at 1,
        // which is 14 before the plate ends at 15. Without a bonus the plate starts at -50.
        var all = width + (hasBonus ? BonusWidth - PlateLap : 0);
        spotFlagCountImage.Rect.Width = width;
        spotFlagCountImage.Rect.X = -all / 2;
        noticeIcon.Rect.X = width - PlateLap - all / 2;
        noticeIcon.Setup(seasonSpotData.ownerFactionId, seasonSpotData.vertexOfBonusMeshCount);
        spotFlagCountTextRoot.Y = -radius - 26;
        if (seasonSpotData.ownerFactionId is { } owner)
            _plate.Load(_ => FactionData.LoadSpotFlagsAsync(Object, owner), sprite =>
            {
                if (sprite != null) spotFlagCountImage.ReplaceSprite(sprite);
            });
    }
}
