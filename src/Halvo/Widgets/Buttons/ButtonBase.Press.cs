using System.Collections;
using Engine;

namespace Halvo;

public partial class ButtonBase : IPointerDown, IPointerUp, IPointerExit, IPointerClick
{
    Routine? longPress;
    int clickFrame = -1;
    bool isPointerOver;
    bool isLongPressed;

    /// <summary>In the frame in which a tap was accepted.</summary>
    public bool isClick
    {
        get => clickFrame == Time.Frame;
        set => clickFrame = value ? Time.Frame : -1;
    }

    public bool isPressing { get; set; }

    public virtual void OnPointerDown(Pointer pointer)
    {
        if (!isTriggerable) return;
        isLongPressed = false;
        if (isLongPressEnabled && buttonManager!.IsNoPressingButtons())
        {
            StopLongPress();
            longPress = StartRoutine(WaitForLongPress());
        }
        if (soundPlayTiming == SoundPlayTiming.OnPointerDown) PlaySe();
        isPointerOver = true;
        isPressing = true;
    }

    public virtual void OnPointerUp(Pointer pointer)
    {
        StopLongPress();
        isPressing = false;
    }

    /// <summary>Coming back does not help: only a new press counts.</summary>
    public virtual void OnPointerExit(Pointer pointer) => isPointerOver = false;

    public virtual void OnPointerClick(Pointer pointer)
    {
        if (soundPlayTiming == SoundPlayTiming.OnPointerClick) PlaySe();
        StopLongPress();
        if (isPointerOver)
        {
            if (isTriggerable && isLongPressEnabled && isLongPressed) onLongPressRelease.Raise();
            else InvokePointerClick(pointer);
        }
        isPressing = false;
    }

    public void PressByKey()
    {
        if (!isTriggerable) return;
        PlaySe();
        InvokePointerClick(new Pointer());
    }

    public void InvokePointerClick(Pointer pointer)
    {
        if (!isTriggerable || isLongPressed || Pointers.Count > 1 || !isClickEnabled || !buttonManager!.IsNoClickedButtons())
        {
            pointer.IsInVain = true;
            return;
        }
        // Before the listeners run, so that whatever they tap in turn is refused.
        isClick = true;
        onClick.Raise(pointer);
    }

    IEnumerator WaitForLongPress()
    {
        yield return new WaitSeconds(secondsForLongPress);
        if (!isTriggerable || !isLongPressEnabled) yield break;
        if (soundPlayTiming == SoundPlayTiming.OnPointerClick) PlaySe();
        isLongPressed = true;
        if (onLongPress.BoundCount >= 2) SoundData.Play(onLongPressSe);
        onLongPress.Raise();
    }

    void StopLongPress()
    {
        longPress?.Stop();
        longPress = null;
    }

    void ForgetPress()
    {
        isClick = false;
        isPressing = false;
        isLongPressed = false;
    }
}
