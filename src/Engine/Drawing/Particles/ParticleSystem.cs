using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Many small pictures that are born, fly and fade, in the world or on a canvas.</summary>
public partial class ParticleSystem : WorldRenderer
{
    static readonly List<ParticleSystem> all = [];

    Particle[] particles = [];
    int count;
    float time;
    float owed;

    internal static IReadOnlyList<ParticleSystem> All => all;

    /// <summary>Particles a second.</summary>
    [Layout]
    public float Rate { get; set; } = 10;

    /// <summary>Numbers of particles that come at once, by the time in seconds: "0:20 0.5:10".</summary>
    [Layout]
    public Curve? Bursts { get; set; }

    /// <summary>Seconds for which it emits, or after which it begins again.</summary>
    [Layout]
    public float Duration { get; set; } = 5;

    [Layout]
    public bool Loop { get; set; } = true;

    [Layout]
    public bool PlayOnWake { get; set; } = true;

    [Layout]
    public int MaxCount { get; set; } = 1000;

    [Layout]
    public ParticleShape Shape { get; set; }

    /// <summary>Of the disc.</summary>
    [Layout]
    public float Radius { get; set; } = 1;

    /// <summary>Of the box.</summary>
    [Layout]
    public Vector3 BoxSize { get; set; } = Vector3.One;

    /// <summary>Degrees to either side of upwards.</summary>
    [Layout]
    public float Angle { get; set; } = 25;

    [Layout]
    public Spread Lifetime { get; set; } = 1;

    [Layout]
    public Spread Speed { get; set; } = 1;

    [Layout("particleSize")]
    public Spread Size { get; set; } = 0.2f;

    /// <summary>Degrees.</summary>
    [Layout]
    public Spread Rotation { get; set; }

    /// <summary>Degrees a second.</summary>
    [Layout]
    public Spread Spin { get; set; }

    [Layout]
    public ColorSpread StartColor { get; set; } = Color.White;

    /// <summary>Factor by the share of the life that has passed.</summary>
    [Layout]
    public Curve? SizeOverLife { get; set; }

    /// <summary>Factor by the share of the life that has passed.</summary>
    [Layout]
    public Curve? SpeedOverLife { get; set; }

    /// <summary>Factor by the share of the life that has passed.</summary>
    [Layout]
    public Gradient? ColorOverLife { get; set; }

    /// <summary>Downwards, in units a second, each second.</summary>
    [Layout]
    public float Gravity { get; set; }

    /// <summary>Particles that have left stay where they are in the world when the object moves.</summary>
    [Layout]
    public bool InWorld { get; set; }

    /// <summary>One picture, or several shown one after the other during each life.</summary>
    [Layout]
    public Sprite[] Sprites { get; set; } = [];

    [Layout]
    public float SimulationSpeed { get; set; } = 1;

    /// <summary>Emits and moves. Ends by itself when a single run is over; what lives then flies on.</summary>
    public bool IsPlaying { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsAlive => IsPlaying || count > 0;

    /// <summary>The living ones; they may be changed in place.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    public void Play(bool withChildren = true)
    {
        if (!IsPaused) (time, owed) = (0, 0);
        (IsPlaying, IsPaused) = (true, false);
        if (withChildren) ForChildren(static child => child.Play(false));
    }

    public void Pause(bool withChildren = true)
    {
        IsPaused = true;
        if (withChildren) ForChildren(static child => child.Pause(false));
    }

    /// <summary>No new ones come; the living ones live on.</summary>
    public void Stop(bool withChildren = true)
    {
        (IsPlaying, IsPaused) = (false, false);
        if (withChildren) ForChildren(static child => child.Stop(false));
    }

    /// <summary>Takes the living ones away.</summary>
    public void Clear() => count = 0;

    protected override void OnEnable()
    {
        base.OnEnable();
        all.Add(this);
        if (PlayOnWake) Play(false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        all.Remove(this);
        Stop(false);
        Clear();
    }

    internal static void Reset() => all.Clear();

    void ForChildren(Action<ParticleSystem> action)
    {
        foreach (var system in Object.GetAllBelow<ParticleSystem>())
            if (system != this) action(system);
    }
}
