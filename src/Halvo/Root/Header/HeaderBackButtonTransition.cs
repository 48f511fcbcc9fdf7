using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>
/// Wipes over the screen when the player goes home, and off it again when the home screen has come. Touches are kept away all the time.
/// </summary>
public sealed class HeaderBackButtonTransition : Component, IUiComponent
{
    /// <summary>Width of the slanted edge, which runs ahead.</summary>
    const float ImageSize = 245;
    const double Duration = 0.2;

    [Layout] UiRect rToL = null!;
    [Layout] UiRect lToR = null!;

    /// <summary>Seen while the screen is covered.</summary>
    [Layout] CanvasGroup scenery = null!;

    Sequence? playing;
    bool isDisplayShield;
    bool isDisplayConnecting;

    /// <summary>The screen is covered, or is being covered.</summary>
    public bool isDisplayedRtoL { get; private set; }

    static HalvoShield Shields => Managers.Get<HalvoShield>();

    Vector2 Screen => rToL.Object.Parent!.Rect.Size;

    /// <summary>Uncovers the screen at once and lets go of every shield.</summary>
    public void Init()
    {
        playing?.Kill();
        playing = null;
        rToL.Object.Active = lToR.Object.Active = false;
        isDisplayedRtoL = false;
        Tweens.Kill(scenery);
        scenery.Alpha = 0;
        ShieldCheck();
    }

    public void ShieldCheck()
    {
        HoldClear(false);
        HoldConnecting(false);
    }

    public Sequence PlayRtoL()
    {
        playing?.Finish(callbacks: true);
        isDisplayedRtoL = true;
        var screen = Screen;
        rToL.AnchoredPosition = new Vector2(ImageSize, 0);
        rToL.Size = new Vector2(ImageSize, screen.Y);
        HoldClear(true);
        return playing = new Sequence()
            .Call(() => (rToL.Object.Active, lToR.Object.Active) = (true, false))
            .Append(rToL.ResizeTo(new Vector2(screen.X + 2 * ImageSize, screen.Y), Duration))
            .Call(() =>
            {
                HoldClear(false);
                HoldConnecting(true);
                scenery.FadeTo(1, Duration).Unscaled();
            })
            .Unscaled();
    }

    public Sequence PlayLtoR()
    {
        playing?.Finish(callbacks: true);
        isDisplayedRtoL = false;
        var screen = Screen;
        lToR.AnchoredPosition = new Vector2(-ImageSize, 0);
        lToR.Size = new Vector2(screen.X + 2 * ImageSize, screen.Y);
        HoldClear(true);
        return playing = new Sequence()
            .Append(scenery.FadeTo(0, Duration))
            .Call(() =>
            {
                (rToL.Object.Active, lToR.Object.Active) = (false, true);
                HoldConnecting(false);
            })
            .Append(lToR.ResizeTo(new Vector2(ImageSize, screen.Y), Duration))
            .Call(() =>
            {
                HoldClear(false);
                rToL.Object.Active = lToR.Object.Active = false;
            })
            .Unscaled();
    }

    protected override void OnCreate()
    {
        rToL.Object.Active = lToR.Object.Active = false;
        scenery.Alpha = 0;
    }

    void HoldClear(bool hold) => Hold(ref isDisplayShield, hold, Shields.clearShield);

    void HoldConnecting(bool hold) => Hold(ref isDisplayConnecting, hold, Shields.networkingShield);

    static void Hold(ref bool isHeld, bool hold, Shield shield)
    {
        if (isHeld == hold) return;
        isHeld = hold;
        if (hold) shield.Display();
        else shield.Hide();
    }
}
