using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Moves a button by its size: <c>BasicButton</c> swells and snaps back, <c>ComaButton</c> gives way under the finger.</summary>
public class CommonButtonEffect : PressEffect
{
    static readonly Way Basic = new([(1, 1), (1.3f, 1)], [(0.7f, 1), (1.1f, 2), (1, 1)]);
    static readonly Way Coma = new([(1, 1), (0.9f, 1), (0.8f, 1)], [(1.03f, 1), (1, 1)]);

    [Layout] AnimationType animationType = AnimationType.BasicButton;

    /// <summary>What is scaled; the own rectangle unless set.</summary>
    [Layout] UiRect? targetTransform = null;

    Vector3 originalLocalScale;

    public enum AnimationType
    {
        BasicButton = 0,
        ComaButton = 1,
    }

    public event Action? willOnPointerDownTween;

    public event Action? didOnPointerDownTween;

    public event Action? willOnPointerUpTween;

    public event Action? didOnPointerUpTween;

    Way Steps => animationType == AnimationType.ComaButton ? Coma : Basic;

    UiRect Body => targetTransform ?? Rect;

    protected override void OnCreate()
    {
        base.OnCreate();
        originalLocalScale = Body.LocalScale;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Body.LocalScale = originalLocalScale;
    }

    protected override void OnDisable()
    {
        StopSequence();
        base.OnDisable();
    }

    protected override void PlayPress()
    {
        StopSequence();
        willOnPointerDownTween?.Invoke();
        Play(Steps.Press).OnComplete(() => didOnPointerDownTween?.Invoke());
    }

    protected override void PlayRelease()
    {
        StopSequence();
        willOnPointerUpTween?.Invoke();
        Play(Steps.Release).OnComplete(() => didOnPointerUpTween?.Invoke());
    }

    protected override void PlayCancel()
    {
        if (IsPlaying || isPressed) Begin(finishLast: false).Append(Body.ScaleTo(originalLocalScale, 4 * Frame).Ease(Ease.OutExpo));
    }

    Sequence Play((float Scale, int Frames)[] steps)
    {
        var sequence = Begin(finishLast: false);
        foreach (var (scale, frames) in steps) sequence.Append(Body.ScaleTo(originalLocalScale * scale, frames * Frame));
        return sequence;
    }

    /// <summary>Factors on the resting size, each with the frames it takes to get there.</summary>
    sealed record Way((float, int)[] Press, (float, int)[] Release);
}
