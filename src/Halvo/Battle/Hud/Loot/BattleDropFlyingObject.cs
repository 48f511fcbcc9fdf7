/*
 * Moves one piece of loot by its own velocity and draws it ever more strongly to a goal. Play
 * starts the clock, UpdatePerFrame advances it and reports the end once, and subclasses add their
 * pictures and may change Velocity or TimeOffset. Setup is needed once before, for the scale.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A piece of loot in the world of the stage: it jumps out, and flies to its counter.</summary>
public abstract class BattleDropFlyingObject : Component, IUiComponent
{
    protected const float FrameRate = 30;
    const float Idle = float.MinValue;

    Vector3 worldPosition;
    float time = Idle;
    float delay;

    public bool playing => time >= 0;

    /// <summary>Of the flight, in seconds.</summary>
    protected abstract float Duration { get; }

    /// <summary>Seconds before the flight.</summary>
    protected float TimeOffset { get; set; }

    protected Vector3 Velocity { get; set; }

    /// <summary>
    /// Position in the picture animation, counted in frames at FrameRate and not in seconds.
    /// </summary>
    protected float Frame { get; set; }

    public virtual void Setup()
    {
        Placement.LocalScale = new Vector3(MathUtil.PerPixelToWorldScale);
        time = Idle;
    }

    /// <summary>The delay only hides it: all arrive together.</summary>
    public virtual void Play(Vector3 worldPosition, Vector3 velocity, float delay)
    {
        (this.worldPosition, Velocity, this.delay, time) = (worldPosition, velocity, delay, 0);
        SetVisibility(delay <= 0);
    }

    public void UpdatePerFrame(out bool justEnd, float deltaTime, Camera camera3d, Vector3 goal)
    {
        justEnd = false;
        if (!playing) return;
        // Only visibility waits for the delay; clock and movement below run on.
        if (delay > 0)
        {
            delay -= deltaTime;
            if (delay <= 0) SetVisibility(true);
        }
        UpdateInternalAnimation(deltaTime);
        // Goes on during the flight too, so the start of the pull towards the goal moves along.
        worldPosition += Velocity * deltaTime;
        // Negative until TimeOffset has passed. Its square makes a slow start: with 0.86 s and no
        // offset, 0.43 s gives 0.5 and so a quarter of the way.
        var t = (time - TimeOffset) / Duration;
        Placement.Position = t < 0 ? worldPosition : Vector3.Lerp(worldPosition, goal, System.Math.Min(1, t * t));
        Placement.LocalRotation = camera3d.Placement.LocalRotation;
        time += deltaTime;
        // Reached only after the piece has been placed right on the goal.
        if (t < 1) return;
        time = Idle;
        justEnd = true;
    }

    public abstract void SetVisibility(bool visible);

    protected abstract void UpdateInternalAnimation(float deltaTime);
}
