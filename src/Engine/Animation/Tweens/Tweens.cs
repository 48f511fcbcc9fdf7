using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>All running tweens: steps them once a frame and finds them by what they move.</summary>
public static partial class Tweens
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
}
