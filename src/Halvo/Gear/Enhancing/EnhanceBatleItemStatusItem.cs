using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A value that the fire may raise: its row shines while it would, and takes in what it gained.</summary>
public sealed class EnhanceBatleItemStatusItem : CharaAbilityViewItem
{
    const float LightSeconds = 1;

    [Layout] GearUpEffect? upEffect = null;
    [Layout] Image? flash = null;
    [Layout] Text gain = null!;

    Vector2? home;

    public override void SetText(string text, string? subText)
    {
        base.SetText(text, subText);
        PlayUpEffect(!string.IsNullOrEmpty(subText));
    }

    public void PlayUpEffect(bool isPlay) => upEffect?.Play(isPlay, LightSeconds);

    /// <summary>Whatever was moving or shining stands still and is dark again.</summary>
    public void Rest()
    {
        if (home is { } place) gain.Rect.AnchoredPosition = place;
        if (flash != null) flash.Object.Active = false;
    }

    /// <summary>The gain flies into the value.</summary>
    public Sequence PlaySubValueMerge()
    {
        var rest = home ??= gain.Rect.AnchoredPosition;
        return new Sequence().Append(gain.Rect.MoveXBy(-110, 0.2).Ease(Ease.InBack)).Call(() =>
        {
            gain.Rect.AnchoredPosition = rest;
            SetSubText("");
            if (flash == null) return;
            flash.Object.Active = true;
            flash.Color = Color.White;
        });
    }

    public Sequence HideFlash()
    {
        var fading = new Sequence();
        if (flash != null) fading.Append(flash.FadeTo(0, 0.4)).Call(() => flash.Object.Active = false);
        return fading;
    }
}
