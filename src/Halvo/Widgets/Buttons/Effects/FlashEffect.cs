using Engine;

namespace Halvo;

/// <summary>A button that lights up while it is held and flashes when it is tapped.</summary>
public abstract class FlashEffect : PressEffect
{
    /// <summary>The strength of the light at rest.</summary>
    [Layout] protected float flashFromAlpha = 0;

    /// <summary>The strength of the light under the finger.</summary>
    [Layout] protected float flashToAlpha = 0.6f;

    protected ButtonBase? targetButton;

    protected abstract float Strength { get; set; }

    public override void OnPointerClick(Pointer pointer) => PlayRelease();

    protected override void OnCreate()
    {
        base.OnCreate();
        targetButton = FindButton();
    }

    protected override void Format()
    {
        FinishSequence();
        base.Format();
    }

    // Lights up in the game's time, whatever the setting says.
    protected override void PlayPress() => Light(Begin()).Unscaled(false);

    protected override void PlayRelease()
    {
        if (targetButton is { isInteractable: true }) Fade(Light(Begin()));
    }

    protected override void PlayCancel()
    {
        if (IsPlaying || isPressed) Fade(Begin());
    }

    protected virtual void Rest() => Strength = flashFromAlpha;

    Sequence Light(Sequence sequence) => sequence.Append(To(flashToAlpha));

    void Fade(Sequence sequence) => sequence.Append(To(flashFromAlpha)).OnComplete(Rest);

    Tween To(float strength) => this.TweenTo(static e => e.Strength, static (e, v) => e.Strength = v, strength, 2 * Frame);
}
