using System;
using Engine;

namespace Halvo;

/// <summary>Makes a button transparent while it is held.</summary>
public class AlphaButtonEffect : PressEffect
{
    /// <summary>What fades; the group of the own object unless set.</summary>
    [Layout] CanvasGroup? targetCanvas = null;

    float originalAlpha = 1;

    public event Action? willOnPointerDownTween;

    public event Action? didOnPointerDownTween;

    public event Action? willOnPointerUpTween;

    public event Action? didOnPointerUpTween;

    protected override void OnCreate()
    {
        base.OnCreate();
        targetCanvas ??= Object.GetOrAdd<CanvasGroup>();
        originalAlpha = targetCanvas.Alpha;
    }

    protected override void Format()
    {
        FinishSequence();
        targetCanvas!.Alpha = originalAlpha;
        base.Format();
    }

    protected override void PlayPress()
    {
        FinishSequence();
        willOnPointerDownTween?.Invoke();
        Begin().Append(To(1, 1)).Append(To(0.5f, 1)).Append(To(0.4f, 1)).OnComplete(() => didOnPointerDownTween?.Invoke());
    }

    protected override void PlayRelease()
    {
        FinishSequence();
        willOnPointerUpTween?.Invoke();
        Begin().Append(To(0.7f, 1)).Append(To(1, 2)).OnComplete(() => didOnPointerUpTween?.Invoke());
    }

    protected override void PlayCancel() => Begin().Append(To(1, 4).Ease(Ease.OutExpo));

    Tween To(float part, int frames) => targetCanvas!.FadeTo(originalAlpha * part, frames * Frame);
}
