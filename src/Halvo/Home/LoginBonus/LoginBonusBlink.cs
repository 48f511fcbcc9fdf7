/*
 * Shows a graphic that pulses between hideAlpha and full opacity while a tap is awaited, then
 * plays a quicker fade with a slight growth once it comes. The blinking tween doubles as the
 * on/off flag for both.
 */
using Engine;

namespace Halvo;

/// <summary>Asks for the next tap.</summary>
public sealed class LoginBonusBlink : Component, IUiComponent
{
    [Layout] Graphic graphic = null!;
    [Layout] float hideAlpha = 0.1f;
    [Layout] float delay = 0.5f;

    Tween? blinking;

    public void SetActive(bool on)
    {
        // ClickEffect leaves blinking set too, so SetActive(false) must come between it and the
        // next SetActive(true).
        if (on == (blinking != null)) return;
        blinking?.Kill();
        blinking = null;
        graphic.Object.Active = on;
        graphic.Rect.LocalScale = new(1);
        graphic.Color = graphic.Color.WithAlpha(hideAlpha);
        if (on) blinking = graphic.FadeTo(1, delay).Loops(kind: LoopKind.BackAndForth);
    }

    /// <summary>The tap has come.</summary>
    public void ClickEffect()
    {
        SetActive(false);
        graphic.Object.Active = true;
        graphic.Color = graphic.Color.WithAlpha(1);
        graphic.Rect.ScaleTo(1.2f, 0.1f);
        blinking = graphic.FadeTo(0, 0.15f).Loops(kind: LoopKind.BackAndForth);
    }

    protected override void OnCreate() => graphic.Object.Active = false;
}
