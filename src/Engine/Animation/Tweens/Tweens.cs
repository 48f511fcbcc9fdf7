using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>All running tweens: steps them once a frame and finds them by what they move.</summary>
public static class Tweens
{
    static readonly List<Tween> running = [];
    static readonly List<Tween> added = [];
    static readonly List<Tween> found = [];

    /// <summary>Whether a tween that has not ended moves the component, or any component of the object.</summary>
    public static bool IsActive(EngineObject target)
    {
        var from = found.Count;
        Find(target);
        var any = found.Count > from;
        found.RemoveRange(from, found.Count - from);
        return any;
    }

    /// <summary>Stops whatever moves the component or object, where it stands. Items still waiting in a timeline are left alone.</summary>
    public static void Kill(EngineObject target) => Each(target, static tween => tween.Kill());

    /// <summary>Takes the end values of whatever moves the component or object.</summary>
    public static void Finish(EngineObject target, bool handlers = true)
    {
        if (handlers) Each(target, static tween => tween.Finish());
        else Each(target, static tween => tween.Finish(handlers: false));
    }

    /// <summary>Restarts whatever moves the component or object, delays included; of tween players on it also those that have ended.</summary>
    public static void Restart(EngineObject target)
    {
        Each(target, static tween => tween.Restart());
        for (var i = 0; i < Players.Count; i++)
            if (Players[i].Tween is { IsOver: true } tween && tween.Moves(target)) tween.Restart();
    }

    /// <summary>Calls after a time; finishing it early calls at once.</summary>
    public static Tween Delay(double seconds, Action action) => new Sequence().Wait(seconds).OnComplete(action);

    /// <summary>The enabled tween players: their tweens can be restarted after the end.</summary>
    internal static List<TweenPlayer> Players { get; } = [];

    internal static void Add(Tween tween)
    {
        if (tween.IsListed) return;
        tween.IsListed = true;
        added.Add(tween);
    }

    internal static void Reset()
    {
        running.Clear();
        added.Clear();
        found.Clear();
        Players.Clear();
    }

    internal static void Step()
    {
        running.AddRange(added);
        added.Clear();
        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (IsRoot(tween)) tween.Frame(tween.Unscaled ? Time.UnscaledDelta : Time.Delta);
        }
        for (var i = 0; i < running.Count; i++)
        {
            var tween = running[i];
            if (IsRoot(tween)) running[kept++] = tween;
            else tween.IsListed = false;
        }
        running.RemoveRange(kept, running.Count - kept);
    }

    static bool IsRoot(Tween tween) => tween.Parent == null && !tween.IsOver;

    static void Each(EngineObject target, Action<Tween> action)
    {
        var from = found.Count;
        Find(target);
        var to = found.Count;
        for (var i = from; i < to; i++) action(found[i]);
        found.RemoveRange(from, found.Count - from);
    }

    static void Find(EngineObject target)
    {
        foreach (var tween in running)
            if (IsRoot(tween)) tween.FindActive(target, found);
        foreach (var tween in added)
            if (IsRoot(tween)) tween.FindActive(target, found);
    }

    /// <summary>Moves any value that can be read and written. Whole numbers are cut towards zero on the way.</summary>
    public static Tween To(Func<float> get, Action<float> set, float end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<int> get, Action<int> set, int end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<long> get, Action<long> set, long end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, double seconds) => Free(get, set, end, seconds);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, double seconds) => Free(get, set, end, seconds);

    /// <summary>Moves a value of a component: <c>gauge.TweenTo(g => g.Value, (g, v) => g.Value = v, 1f, 0.5)</c>.</summary>
    public static Tween TweenTo<TItem, T>(this TItem item, Func<TItem, T> get, Action<TItem, T> set, T end, double seconds) where TItem : class =>
        new ValueTween<TItem, T>(item, get, set, end, seconds);

    /// <summary>The same by a difference to the value found at the beginning.</summary>
    public static Tween TweenBy<TItem, T>(this TItem item, Func<TItem, T> get, Action<TItem, T> set, T change, double seconds) where TItem : class =>
        new ValueTween<TItem, T>(item, get, set, change, seconds, adds: true);

    static Tween Free<T>(Func<T> get, Action<T> set, T end, double seconds) =>
        new ValueTween<FreeValue<T>, T>(new FreeValue<T>(get, set), static v => v.Get(), static (v, value) => v.Set(value), end, seconds);

    sealed record FreeValue<T>(Func<T> Get, Action<T> Set);
}
