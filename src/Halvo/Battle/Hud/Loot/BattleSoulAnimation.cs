/*
 * Lets a soul hop on the spot with little drift, then leaves the flight to BattleDropFlyingObject.
 * Play picks a random hop speed and derives gravity and the wait before the flight from it and the
 * scatter. UpdateInternalAnimation runs before the base applies Velocity, so each change of the
 * hop counts in the same frame.
 */
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A burning soul that hops three times before it leaves.</summary>
public sealed class BattleSoulAnimation : BattleDropFlyingObject
{
    const int Bounces = 3;
    const float Drift = 0.2f, Rest = 0.1f, PulseFrames = 24;

    static readonly Color Flame = new Color32(253, 238, 85, 255);
    /// <summary>
    /// First and last values are equal, so the pulse of 24 frames, 0.8 s, repeats without a jump.
    /// </summary>
    static readonly AfterEffectsCurveFloat Alpha = new([0, 12, 24], [0.9f, 0.7f, 0.9f]), Scale = new([0, 12, 24], [0.7f, 0.6f, 0.7f]);

    [Layout] MonochromeFire fire = null!;
    [Layout] Image foregroundImage = null!;
    [Layout] Image backgroundImage = null!;
    [Layout] float bounceVelocityMin = 2;
    [Layout] float bounceVelocityMax = 3;
    [Layout] float bounceAcceleration = 20;
    [Layout] float coefficientOfRestitution = 0.5f;

    /// <summary>How much the height of the scatter changes time and weight of the hops.</summary>
    [Layout] float bounceFactor1 = 0.01f;
    [Layout] float bounceFactor2 = 0.1f;

    float acceleration;
    float bounceVelocity;
    float givenVelocity;
    float bounceTime;
    int bounceCount;

    protected override float Duration => 0.3f;

    public override void SetVisibility(bool visible) => fire.Object.Active = foregroundImage.Enabled = backgroundImage.Enabled = visible;

    public override void Play(Vector3 worldPosition, Vector3 velocity, float delay)
    {
        // Must come first: the base stores the raw velocity, which is replaced below.
        base.Play(worldPosition, velocity, delay);
        fire.Play(Flame);
        (bounceTime, bounceCount, givenVelocity) = (0, 0, velocity.Y);
        bounceVelocity = Rng.Range(bounceVelocityMin, bounceVelocityMax);
        // A fifth of the scatter remains sideways; its height is replaced by the hop speed.
        Velocity = (velocity * Drift) with { Y = bounceVelocity };
        acceleration = bounceAcceleration + givenVelocity * bounceFactor2;
        // Time for the first full hop and a rest: speed 2 and acceleration 20 give 0.2 + 0.1 = 0.3
        // s. Smaller hops may run on into the flight.
        TimeOffset = 2 * bounceVelocity / acceleration + Rest;
    }

    protected override void UpdateInternalAnimation(float deltaTime)
    {
        bounceTime += deltaTime;
        // After the third landing the soul has no speed of its own. Until then a hop lasts as long
        // as a throw needs to come down again, a little less if the scatter went upwards.
        if (bounceCount >= Bounces) Velocity = Vector3.Zero;
        else if (bounceTime < 2 * bounceVelocity / acceleration - givenVelocity * bounceFactor1) Velocity -= new Vector3(0, acceleration * deltaTime, 0);
        else
        {
            (bounceTime, bounceCount, bounceVelocity) = (0, bounceCount + 1, -Velocity.Y * coefficientOfRestitution);
            // Landing turns the fall into a new rise at half the speed with the default factor: -2
            // becomes 1.
            Velocity = Velocity with { Y = bounceVelocity };
        }
        var scale = Scale.Get(Frame);
        backgroundImage.Rect.LocalScale = new Vector3(scale, scale, 1);
        backgroundImage.Color = Color.White.WithAlpha(Alpha.Get(Frame));
        Frame = (Frame + deltaTime * FrameRate) % PulseFrames;
    }
}
