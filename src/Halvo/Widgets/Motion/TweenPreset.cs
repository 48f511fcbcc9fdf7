/*
 * Plays short movements and repeating loops on the object's rectangle and canvas group. OnCreate
 * notes the resting position and size, from which slides and position loops take their targets, so
 * it has to run before them. Start remembers the latest single movement and StartLoop the latest
 * loop, and KillTween ends those two. Each enabling raises onEnable, which plays what the layout
 * has attached to it; disabling finishes what is remembered.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Ready-made entrances, exits and loops, to be named in layouts: <c>onEnable="SpringAnimation"</c>.</summary>
public class TweenPreset : BaseScript
{
    public const float f30 = 1 / 30f;
    public const float f60 = 1 / 60f;

    protected const float _durationSuperShort = 0.04f;
    protected const float _durationVeryShort = 0.1f;
    protected const float _durationShort = 0.17f;
    protected const float _durationMedium = 0.5f;

    public static readonly Color whiteClear = Color.White.WithAlpha(0);

    /// <summary>
    /// Read once in OnCreate; a later change of the layout does not reach the slides.
    /// </summary>
    Vector2 origin;
    Vector2 size;
    CanvasGroup group = null!;
    Tween? tween;
    Sequence? loop;

    [Layout] public EventHook onEnable { get; set; } = new();

    [Layout]
    public void HideNow()
    {
        KillTween(true);
        // Set after the finishing, since a finished fade brings its own final opacity.
        group.Alpha = 0;
    }

    [Layout]
    public void ShowNow()
    {
        KillTween(true);
        group.Alpha = 1;
    }

    [Layout]
    public void KillTween(bool complete)
    {
        // Both fields are emptied before anything ends, so that an animation started by a callback
        // meanwhile keeps its field.
        var (moving, looping) = (tween, loop);
        (tween, loop) = (null, null);
        if (complete) moving?.Finish();
        else moving?.Kill();
        // The flag concerns only the single movement; a loop is finished either way.
        looping?.Finish();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (origin, size) = (Rect.AnchoredPosition, Rect.Size);
        group = Object.GetOrAdd<CanvasGroup>();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        onEnable.Raise();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        KillTween(true);
    }

    /// <summary>
    /// Does not end the movement remembered before. Callers do that first, with Tweens.Kill for one
    /// target or KillTween for the remembered ones.
    /// </summary>
    void Start(Tween started, Action? callback)
    {
        tween = started;
        if (callback != null) started.OnComplete(callback);
    }

    /// <summary>
    /// Kept apart from the single movement, so a fade can run beside a loop.
    /// </summary>
    void StartLoop(Sequence started, LoopKind kind = LoopKind.Restart) => loop = started.Loops(kind: kind);

    [Layout]
    public void SpringAnimation(Action? callback = null)
    {
        Tweens.Kill(Rect);
        Tweens.Kill(group);
        // Grows from 0.55 to 1.05 in 0.1 s while fading in, holds for 0.1 s and settles at 1 in
        // 0.04 s: 0.24 s in all.
        Rect.LocalScale = new Vector3(0.55f, 0.55f, 1);
        group.Alpha = 0.2f;
        Start(new Sequence()
            .Append(group.FadeTo(1, _durationVeryShort).Ease(Ease.InSine))
            .Join(ScaleTo(1.05f, _durationVeryShort).Ease(Ease.InSine))
            .Wait(0.1)
            .Append(ScaleTo(1, _durationSuperShort)), callback);
    }

    [Layout] public void ScaleUpAnimation(Action? callback = null) => Grow(2, callback);

    [Layout] public void ScaleDownAnimation(Action? callback = null) => Grow(0.5f, callback);

    [Layout]
    public void ScaleUpFadeOutAnimation(Action? callback = null)
    {
        // Gets no callback, so the caller's runs once, with the fade. The fade kills only tweens
        // of the group, and the scaling goes on beside it.
        ScaleUpAnimation();
        FadeOutAnimation(callback);
    }

    [Layout]
    public void ScaleDownFadeOutAnimation(Action? callback = null)
    {
        ScaleDownAnimation();
        FadeOutAnimation(callback);
    }

    /// <summary>
    /// With height 200 and a resting Y of 50, it starts at 250 and comes down to 50.
    /// </summary>
    [Layout] public void SlideInDownAnimation(Action? callback = null) => SlideIn(0, size.Y, callback);

    [Layout] public void SlideInUpAnimation(Action? callback = null) => SlideIn(0, -size.Y, callback);

    /// <summary>
    /// Left is the direction of travel here: it starts one width to the right, just as
    /// SlideInFromRightAnimation does.
    /// </summary>
    [Layout] public void SlideInLeftAnimation(Action? callback = null) => SlideIn(size.X, 0, callback);

    [Layout] public void SlideInFromLeftAnimation(Action? callback = null) => SlideInHorizontalAniamtion(true, callback);

    [Layout] public void SlideInFromRightAnimation(Action? callback = null) => SlideInHorizontalAniamtion(false, callback);

    public void SlideInHorizontalAniamtion(bool isFromLeft, Action? callback = null) => SlideIn(isFromLeft ? -size.X : size.X, 0, callback);

    [Layout]
    public void SlideOutUpAnimation(Action? callback = null)
    {
        Tweens.Kill(Rect);
        // The object stays one height above its resting place afterwards, until something sets the
        // position again.
        Start(Rect.MoveYTo(origin.Y + size.Y, _durationShort).Ease(Ease.InBack), callback);
    }

    [Layout]
    public void SlideOutRightAnimation(Action? callback = null)
    {
        Tweens.Kill(Rect);
        Start(Rect.MoveXTo(origin.X + size.X, _durationShort).Ease(Ease.InBack), callback);
    }

    [Layout]
    public void FadeInAnimation(Action? callback = null)
    {
        Tweens.Kill(group);
        group.Alpha = 0;
        Start(group.FadeTo(1, _durationShort).Ease(Ease.InSine), callback);
    }

    [Layout]
    public void FadeOutAnimation(Action? callback = null)
    {
        Tweens.Kill(group);
        // Starts from the present opacity, whereas fading in starts from 0.
        Start(group.FadeTo(0, _durationShort).Ease(Ease.InSine), callback);
    }

    [Layout]
    public void WavingHorizontal()
    {
        Tweens.Kill(Rect);
        Rect.AnchoredPosition = origin;
        // The middle stretch is twice as long and takes twice the time, so the speed stays even.
        // Each round ends at the origin, and the restart shows no jump.
        StartLoop(new Sequence()
            .Append(Rect.MoveXTo(origin.X - 8, _durationMedium).Ease(Ease.Linear))
            .Append(Rect.MoveXTo(origin.X + 8, 2 * _durationMedium).Ease(Ease.Linear))
            .Append(Rect.MoveXTo(origin.X, _durationMedium).Ease(Ease.Linear)));
    }

    [Layout]
    public void BoundLoop()
    {
        KillTween(true);
        Rect.AnchoredPosition = origin;
        StartLoop(new Sequence()
            .Append(Rect.MoveYTo(origin.Y + 30, 0.2).Ease(Ease.OutSine))
            .Append(Rect.TweenTo(static r => r.LocalPosition.Y, static (r, y) => r.LocalPosition = r.LocalPosition with { Y = y }, origin.Y, 0.4).Ease(Ease.OutBounce))
            .Wait(0.5));
    }

    [Layout]
    public void ScalingLoop()
    {
        KillTween(true);
        // Only the way up is described; BackAndForth plays it in reverse for the way down.
        StartLoop(new Sequence().Append(ScaleTo(1.1f, 1).Ease(Ease.InOutSine)), LoopKind.BackAndForth);
    }

    Tween ScaleTo(float scale, double seconds) => Rect.ScaleTo(new Vector3(scale, scale, 1), seconds);

    /// <summary>
    /// The scale is a final value, not a factor: growing twice still ends at 2.
    /// </summary>
    void Grow(float scale, Action? callback)
    {
        Tweens.Kill(Rect);
        Start(ScaleTo(scale, _durationShort).Ease(Ease.OutSine), callback);
    }

    void SlideIn(float x, float y, Action? callback)
    {
        KillTween(true);
        Rect.AnchoredPosition = origin + new Vector2(x, y);
        // An earlier fade or HideNow may have left the group invisible.
        group.Alpha = 1;
        // Slides go along one axis, and an x of 0 selects the vertical one.
        Start((x != 0 ? Rect.MoveXTo(origin.X, _durationShort) : Rect.MoveYTo(origin.Y, _durationShort)).Ease(Ease.InSine), callback);
    }
}
