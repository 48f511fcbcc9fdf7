/*
 * Keeps a set of animations hidden except for the one being shown, and swaps that one. RequestMove
 * records the wish in next and stopRequest; Move carries it out, either straight away or when the
 * animation shown calls back through OnLoop or OnEnd, which it got with Play. Initialize fills the
 * name map and runs by itself before a name is looked up.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>Shows one of several compositions at a time and moves on at once, at the next loop or at the end of the one shown.</summary>
public class AfterEffectsStateMachine : Component, IDisposable
{
    readonly Dictionary<string, AfterEffectsAnimation> map = [];
    readonly Dictionary<AfterEffectsAnimation, AfterEffectsAnimation> autoTransitions = [];
    [Layout] AfterEffectsAnimation[]? animations;
    AfterEffectsAnimation? next;
    /// <summary>
    /// Tells a wish to show nothing from no wish at all, as next is null in both cases.
    /// </summary>
    bool stopRequest;
    bool initialized;

    /// <summary>Null while nothing is shown.</summary>
    public AfterEffectsAnimation? currentAnimation { get; private set; }

    public string? currentName => currentAnimation?.name;

    public bool IsDisposed => animations == null;

    public void Initialize()
    {
        if (initialized || animations == null) return;
        initialized = true;
        foreach (var animation in animations)
        {
            animation.Object.Active = false;
            // Names must differ: a second equal one makes Add throw.
            map.Add(animation.name, animation);
        }
        // A second pass, so that the whole set is hidden and known by name before the first one
        // initializes.
        foreach (var animation in animations) animation.Initialize();
    }

    public void Play(string name) => RequestMove(name, false);

    public void Stop(bool waitLoopOrEnd) => RequestMove(null, waitLoopOrEnd);

    /// <summary>Wants another state, or null for none: at once, or when the one shown loops or ends.</summary>
    public void RequestMove(string? name, bool waitLoopOrEnd)
    {
        if (name == null) (next, stopRequest) = (null, true);
        else
        {
            Initialize();
            if (map.TryGetValue(name, out var found)) next = found;
        }
        // With nothing shown, no loop or end would come to wait for.
        if (!waitLoopOrEnd || currentAnimation == null) Move(currentIsLooping: false, useAutoTransition: false);
    }

    /// <summary>When the one state ends, the other follows, whatever else was requested.</summary>
    public void AddAutoTransition(string from, string to)
    {
        Initialize();
        // Unknown names are ignored, but a second follower for the same state makes Add throw.
        if (map.TryGetValue(from, out var first) && map.TryGetValue(to, out var second)) autoTransitions.Add(first, second);
    }

    public virtual void Dispose()
    {
        foreach (var animation in animations ?? []) animation.Dispose();
        animations = null;
        map.Clear();
        autoTransitions.Clear();
        currentAnimation = next = null;
        GC.SuppressFinalize(this);
    }

    void Move(bool currentIsLooping, bool useAutoTransition)
    {
        var target = next;
        // The follower counts at an end, not at a loop: if B follows A and C was requested with
        // waiting, a loop of A leads to C, its end to B.
        if (useAutoTransition && !currentIsLooping && currentAnimation != null && autoTransitions.TryGetValue(currentAnimation, out var follower)) target = follower;
        if (target == currentAnimation)
        {
            target?.SetNormalizedTime(0);
            return;
        }
        // A loop without any request fails this test, so the animation simply goes on.
        if (currentAnimation != null && (target != null || stopRequest || !currentIsLooping))
        {
            currentAnimation.Object.Active = false;
            (currentAnimation, next, stopRequest) = (null, null, false);
        }
        if (target == null) return;
        currentAnimation = target;
        target.Object.Active = true;
        target.Play(null, OnEnd, OnLoop);
    }

    void OnLoop() => Move(currentIsLooping: true, useAutoTransition: true);

    void OnEnd() => Move(currentIsLooping: false, useAutoTransition: true);
}
