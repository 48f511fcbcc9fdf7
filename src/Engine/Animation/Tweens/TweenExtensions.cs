using System;

namespace Engine;

/// <summary>Options and handlers, to be written behind each other: <c>rect.MoveTo(x, 1).Ease(Ease.OutBack).OnComplete(Close)</c>.</summary>
public static class TweenExtensions
{
    public static T Delay<T>(this T tween, double seconds) where T : Tween
    {
        tween.Delay = seconds;
        return tween;
    }

    public static T Ease<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = ease;
        return tween;
    }

    public static T Loops<T>(this T tween, int count = Tween.Endless, LoopKind kind = LoopKind.Restart) where T : Tween
    {
        tween.SetLoops(count, kind);
        return tween;
    }

    public static T Unscaled<T>(this T tween, bool unscaled = true) where T : Tween
    {
        tween.Unscaled = unscaled;
        return tween;
    }

    public static T Speed<T>(this T tween, double speed) where T : Tween
    {
        tween.Speed = speed;
        return tween;
    }

    /// <summary>Positions and sizes in whole units.</summary>
    public static T Snap<T>(this T tween, bool snap = true) where T : Tween
    {
        tween.Snaps = snap;
        return tween;
    }

    public static T Target<T>(this T tween, EngineObject? target) where T : Tween
    {
        tween.Target = target;
        return tween;
    }

    /// <summary>After the delay, before the start value is read; runs under <see cref="Tween.Finish(bool, bool)"/> too, so what it takes can be given back on completion.</summary>
    public static T OnBegin<T>(this T tween, Action handler) where T : Tween
    {
        tween.AddHandler(TweenEvent.Begin, handler);
        return tween;
    }

    /// <summary>After the values of a step were written.</summary>
    public static T OnUpdate<T>(this T tween, Action handler) where T : Tween
    {
        tween.AddHandler(TweenEvent.Update, handler);
        return tween;
    }

    /// <summary>When the end is reached, not when the tween is killed. Handlers add up, or replace the earlier ones on wish.</summary>
    public static T OnComplete<T>(this T tween, Action handler, bool replace = false) where T : Tween
    {
        tween.AddHandler(TweenEvent.Complete, handler, replace);
        return tween;
    }

    /// <summary>Last, once, however it ended, even if it had not begun.</summary>
    public static T OnEnd<T>(this T tween, Action handler) where T : Tween
    {
        tween.AddHandler(TweenEvent.End, handler);
        return tween;
    }
}
