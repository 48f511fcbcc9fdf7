using Engine;

namespace Halvo;

/// <summary>
/// Lets a button move under the finger: a press, the release after a tap, and the way back when the finger slides off.
/// Whether the tap counts is the button's business.
/// </summary>
public abstract class PressEffect : BaseScript, IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    protected const double Frame = Const.spf;

    /// <summary>Moves also while the game's time stands still.</summary>
    [Layout] protected bool ignoreTimeScale = false;

    protected bool isPressed;

    Sequence? sequence;

    protected bool IsPlaying => sequence is { IsPlaying: true };

    public virtual void OnPointerDown(Pointer pointer)
    {
        PlayPress();
        isPressed = true;
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        if (isPressed) GoBack();
    }

    public virtual void OnPointerExit(Pointer pointer) => GoBack();

    public virtual void OnPointerClick(Pointer pointer)
    {
        PlayRelease();
        isPressed = false;
    }

    protected abstract void PlayPress();

    protected abstract void PlayRelease();

    protected abstract void PlayCancel();

    /// <summary>Puts an end to what is running and gives the timeline that follows it.</summary>
    protected Sequence Begin(bool finishLast = true)
    {
        if (finishLast) FinishSequence();
        else StopSequence();
        return sequence = new Sequence().Unscaled(ignoreTimeScale);
    }

    /// <summary>Takes the end values at once.</summary>
    protected void FinishSequence() => sequence?.Finish();

    /// <summary>Leaves everything where it stands.</summary>
    protected void StopSequence()
    {
        sequence?.Kill();
        sequence = null;
    }

    /// <summary>The button of the same object. Without one the effect says so and rests.</summary>
    protected ButtonBase? FindButton()
    {
        var button = Get<ButtonBase>();
        if (button == null) Debug.LogError("Target Button is not set.");
        return button;
    }

    void GoBack()
    {
        PlayCancel();
        isPressed = false;
    }
}
