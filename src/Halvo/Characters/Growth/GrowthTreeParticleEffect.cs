using System;
using System.Collections;
using System.Linq;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Several particle systems that are played, changed and ended as one. At its end it is as it was at the beginning.</summary>
public sealed class GrowthTreeParticleEffect : Component, IUiComponent
{
    ParticleSystem[] particles = [];
    (float Speed, ColorSpread Color, int Order)[] originals = [];
    Vector3 originalScale = Vector3.One;
    Routine? play;
    Routine? lifeTimer;

    /// <summary>It has ended and can be played again.</summary>
    public Action<GrowthTreeParticleEffect>? onCompleted { get; set; }

    /// <summary>Called in every frame until the effect ends.</summary>
    public Action? update { get; set; }

    /// <summary>Called in every frame with the seconds that have passed.</summary>
    public Action<float>? updatePosition { get; set; }

    /// <summary>The end is told.</summary>
    public bool autoCache { get; set; } = true;

    /// <summary>The longest life of a particle.</summary>
    public float duration { get; private set; } = -1;

    public float speed
    {
        get;
        set
        {
            field = value;
            for (var i = 0; i < particles.Length; i++) particles[i].SimulationSpeed = originals[i].Speed * value;
        }
    } = 1;

    /// <summary>Plays until something stops it.</summary>
    public bool loop
    {
        get;
        set
        {
            field = value;
            foreach (var system in particles) system.Loop = value;
        }
    }

    public int sortingOrder
    {
        get;
        set
        {
            field = value;
            foreach (var system in particles) system.Order = value;
        }
    }

    public Color color
    {
        get;
        set
        {
            field = value;
            foreach (var system in particles) system.StartColor = value;
        }
    } = Color.White;

    public float scale
    {
        get;
        set
        {
            field = value;
            Placement.LocalScale = originalScale * value;
        }
    } = 1;

    /// <param name="delay">Seconds before it begins.</param>
    /// <param name="name">Only the systems of this name play; all of them without one.</param>
    public void Play(float delay = 0, string? name = null)
    {
        StopLifeTimer();
        play?.Stop();
        play = StartRoutine(CoPlay(delay, name));
    }

    /// <summary>Ends that many seconds after it has begun, however long its particles live.</summary>
    public void PlayUntilLifeTimeEnd(float delay, float lifeTime)
    {
        Play(delay);
        StartLifeTimer(delay, lifeTime);
    }

    public void StartLifeTimer(float delay, float lifeTime)
    {
        StopLifeTimer();
        if (lifeTime > 0) lifeTimer = StartRoutine(CoLife(delay, lifeTime));
        else Debug.LogWarning("ライフタイムは０秒以下になっています。");
    }

    public void StopLifeTimer()
    {
        lifeTimer?.Stop();
        lifeTimer = null;
    }

    public void Pause()
    {
        foreach (var system in particles) system.Pause();
    }

    /// <summary>What lives flies on. Nobody is told.</summary>
    public void Stop()
    {
        StopLifeTimer();
        play?.Stop();
        play = null;
        foreach (var system in particles) system.Stop();
    }

    public void Reset()
    {
        Stop();
        update = null;
        (speed, loop, scale) = (1, false, 1);
        (Placement.LocalPosition, Placement.LocalAngles) = (Vector3.Zero, Vector3.Zero);
        for (var i = 0; i < particles.Length; i++) (particles[i].StartColor, particles[i].Order) = (originals[i].Color, originals[i].Order);
    }

    public void Return()
    {
        Reset();
        if (autoCache) onCompleted?.Invoke(this);
    }

    protected override void OnCreate()
    {
        originalScale = Placement.LocalScale;
        particles = [.. Object.GetAllBelow<ParticleSystem>()];
        originals = [.. particles.Select(static system => (system.SimulationSpeed, system.StartColor, system.Order))];
        foreach (var system in particles)
        {
            system.PlayOnWake = false;
            duration = Math.Max(duration, system.Lifetime.Largest);
        }
    }

    protected override void OnUpdate()
    {
        update?.Invoke();
        updatePosition?.Invoke(Time.Delta);
    }

    IEnumerator CoPlay(float delay, string? name)
    {
        yield return new WaitSeconds(delay);
        foreach (var system in particles)
            if (string.IsNullOrEmpty(name) || system.Object.Name == name) system.Play();
        if (loop) yield break;
        yield return new WaitSeconds(duration);
        if (!loop) Return();
    }

    IEnumerator CoLife(float delay, float lifeTime)
    {
        if (lifeTime > duration) loop = true;
        yield return new WaitSeconds(delay + lifeTime);
        Return();
    }
}
