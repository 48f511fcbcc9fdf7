/*
 * Plays the particle systems below its object and gives itself back when the longest lifetime has
 * passed. OnCreate collects the systems together with their first speeds and colours; the two
 * arrays share their indexes, and the speed setter and Reset rely on that. PlayAfterDelay starts
 * CoPlay, which waits, plays the systems and then calls Return unless the effect loops.
 */
using System;
using System.Collections;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>An effect of particles. It lasts as long as its longest-lived particle can.</summary>
public sealed class BattleParticleEffect : BattleEffectBase
{
    ParticleSystem[] particles = [];
    (float Speed, ColorSpread Color)[] originals = [];
    Routine? coPlay;
    float longest = -1;

    public override float speed
    {
        get;
        set
        {
            field = value;
            // Reckoned from the first speed, not the present one, so values do not pile up: a
            // system of speed 2 runs at 1 for 0.5, however often that is set.
            for (var i = 0; i < particles.Length; i++) particles[i].SimulationSpeed = originals[i].Speed * value;
        }
    } = 1;

    public override bool loop
    {
        get;
        set
        {
            field = value;
            foreach (var system in particles) system.Loop = value;
        }
    }

    public override float duration => longest;

    public override int sortingOrder
    {
        get;
        set
        {
            field = value;
            foreach (var system in particles) system.Order = value;
        }
    }

    public override Color color
    {
        get;
        set
        {
            field = value;
            foreach (var system in particles) system.StartColor = value;
        }
    } = Color.White;

    /// <summary>Turns the particles that live.</summary>
    public override void RotateTo(float x, float y, float z)
    {
        // A negative X scale mirrors the effect, so the turn is reversed with it: 30 becomes -30.
        var angle = scale.X < 0 ? -z : z;
        foreach (var system in particles)
            foreach (ref var one in system.Particles) one.Rotation = angle;
    }

    public override void PlayAfterDelay(float delay)
    {
        base.PlayAfterDelay(delay);
        StartCoPlay(delay, null);
    }

    /// <param name="name">Only the systems of this name play; all of them without one.</param>
    public void StartCoPlay(float delay, string? name)
    {
        // A routine left over from an earlier start would otherwise call Return in the middle of
        // the new show.
        StopCoPlay();
        coPlay = StartRoutine(CoPlay(delay, name));
    }

    public void StopCoPlay()
    {
        coPlay?.Stop();
        coPlay = null;
    }

    public override void Pause()
    {
        foreach (var system in particles) system.Pause();
    }

    public override void Stop()
    {
        base.Stop();
        StopCoPlay();
        foreach (var system in particles) system.Stop();
    }

    public override void Reset()
    {
        base.Reset();
        // Each system gets its own colour back, as they may differ and the color property holds
        // only one.
        for (var i = 0; i < particles.Length; i++) particles[i].StartColor = originals[i].Color;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        particles = [.. Object.GetAllBelow<ParticleSystem>()];
        originals = [.. particles.Select(system => (system.SimulationSpeed, system.StartColor))];
        foreach (var system in particles)
        {
            system.PlayOnWake = system.Loop = false;
            // Lifetimes of 0.5, 2 and 1.2 give 2. Without any system the duration stays -1.
            longest = Math.Max(longest, system.Lifetime.Largest);
        }
        initialized = true;
    }

    IEnumerator CoPlay(float delay, string? name)
    {
        yield return new UserWait(delay);
        foreach (var system in particles)
            if (string.IsNullOrEmpty(name) || system.Object.Name == name) system.Play();
        // A life time may turn it into a loop after it has begun.
        if (!loop) yield return new UserWait(duration);
        // Asked again because loop can also be set during the wait. The effect then stays until
        // somebody else ends it.
        if (!loop) Return();
    }
}
