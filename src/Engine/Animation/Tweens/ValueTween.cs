/*
 * Moves a value through a getter and a setter given by the caller. Pose reads the start on its
 * first run, turns time into an eased part and writes the mixed value. An exception on the way is
 * logged and marks the tween as lost, after which Pose and WriteStart do nothing.
 */
using System;

namespace Engine;

/// <summary>Moves one value of one thing. The start value is read when the tween begins.</summary>
internal sealed class ValueTween<TItem, T> : Tween where TItem : class
{
    readonly TItem item;
    readonly Func<TItem, T> get;
    readonly Action<TItem, T> set;
    readonly double seconds;
    readonly Func<T, T, double, T> mix;
    readonly bool adds;
    T end;
    T start = default!;
    bool failed;

    public ValueTween(TItem item, Func<TItem, T> get, Action<TItem, T> set, T end, double seconds, bool adds = false, Func<T, T, double, T>? mix = null)
    {
        this.item = item;
        this.get = get;
        this.set = set;
        this.end = end;
        this.seconds = Math.Max(0, seconds);
        this.adds = adds;
        // Without a mix of its own, a type unknown to TweenMath fails here, at construction; with
        // one, TweenMath is needed only for adding or snapping.
        this.mix = mix ?? TweenMath<T>.Own.Mix;
        Ease = Eases.Default;
        Target = item as EngineObject;
    }

    protected override double PassLength => seconds;

    protected internal override bool IsLost => failed || Target is { Gone: true };

    private protected override void Pose(double time, TweenRun run)
    {
        if (IsLost) return;
        try
        {
            if (StartNumber == 0) ReadStart();
            // The comparison comes first so that a length of zero gives 1 and is never divided by.
            var part = time >= seconds ? 1 : time / seconds;
            if (RunsBack) part = 1 - part;
            // At the full part the end is written exactly, without easing or rounding from the
            // mix.
            var value = part >= 1 ? end : mix(start, end, Eases.At(Ease, part));
            set(item, Snaps ? TweenMath<T>.Own.Snap(value) : value);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    internal override void WriteStart()
    {
        if (IsLost) return;
        try
        {
            set(item, start);
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    void Fail(Exception error)
    {
        Log.Exception(error);
        failed = true;
    }

    void ReadStart()
    {
        start = get(item);
        // A change of 5 on a start of 10 makes end 15; from here on end is absolute.
        if (adds) end = TweenMath<T>.Own.Add(start, end);
        StartNumber = NextStartNumber();
    }
}
