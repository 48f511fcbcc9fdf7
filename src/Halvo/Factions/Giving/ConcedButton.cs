using Engine;

namespace Halvo;

/// <summary>The large round button that takes rubies as long as it is held.</summary>
public sealed class ConcedButton : BaseScript, IPointerDown, IPointerUp, IPointerExit
{
    const double ReleaseSeconds = 0.1;

    static readonly Color inactive = new(0.5f, 0.5f, 0.5f);

    [Layout] UiRect insideRoot = null!;
    [Layout] Image mainReady = null!;
    [Layout] Image mainPress = null!;
    [Layout] Image ringShadow = null!;
    [Layout] ColorTintGroup colorTint = null!;

    bool _isButtonActive = true;
    bool _isForcedOff;

    public bool isPressing { get; private set; }

    public void SetButtonActive(bool isButtonActive)
    {
        _isButtonActive = isButtonActive && !_isForcedOff;
        colorTint.tintColor = _isButtonActive ? Color.White : inactive;
    }

    /// <summary>Ends a press, and takes no other until it is lifted again.</summary>
    public void SetForceDisable(bool isForcedOff)
    {
        _isForcedOff = isForcedOff;
        if (isForcedOff) Press(false);
    }

    public void OnPointerDown(Pointer pointer) => Press(_isButtonActive && !_isForcedOff);

    public void OnPointerUp(Pointer pointer) => Press(false);

    public void OnPointerExit(Pointer pointer) => Press(false);

    protected override void Init()
    {
        base.Init();
        isPressing = true;
        Press(false);
    }

    protected override void Format()
    {
        isPressing = false;
        base.Format();
    }

    void Press(bool isPressed)
    {
        if (isPressing == isPressed) return;
        isPressing = isPressed;
        (mainReady.Enabled, mainPress.Enabled) = (!isPressed, isPressed);
        Tweens.Kill(insideRoot);
        Tweens.Kill(ringShadow);
        if (isPressed)
        {
            insideRoot.LocalScale = new(0.9f, 0.9f, 1);
            ringShadow.Color = Color.White;
            return;
        }
        insideRoot.ScaleTo(1, ReleaseSeconds).Ease(Ease.Linear);
        ringShadow.FadeTo(0, ReleaseSeconds).Ease(Ease.Linear);
    }
}
