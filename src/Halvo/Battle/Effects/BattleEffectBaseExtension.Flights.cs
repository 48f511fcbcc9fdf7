/*
 * Moves effects by putting a closure into updatePosition, which the effect calls in every frame
 * with the seconds passed; the closure removes itself on arrival. Starting another flight
 * therefore replaces the one under way, and nothing moves before the next frame. Both parabolas
 * take their time from CalculateMoveDuration, while the straight flight works out its progress
 * from speed and acceleration. CalcV0 finds the starting speed with which CalcP reaches the goal,
 * and CalcV gives the slope for turning.
 */
using System;
using System.Numerics;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

public static partial class BattleEffectBaseExtension
{
    const float ToDegrees = 180 / MathF.PI;

    /// <summary>Seconds; 0 for what has no speed, which is there at once.</summary>
    public static float CalculateMoveDuration(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
        var (distance, speed, acceleration) = (DistanceOf(fromPosition, toPosition, data), data.moveSpeed, data.moveAcceleration);
        // A set moveDuration counts for curved flights alone.
        if (!data.isMoveStraight && data.moveDuration > 0) return data.moveDuration;
        // Solves distance = speed * t + acceleration * t * t / 2 for t. With distance 12, speed 2
        // and acceleration 4: (sqrt(4 + 96) - 2) / 4 = 2 seconds.
        if (data.isMoveStraight && acceleration > 0) return (MathF.Sqrt(speed * speed + 2 * acceleration * distance) - speed) / acceleration;
        return speed > 0 ? distance / speed : 0;
    }

    /// <summary>Falls and is slowed down by the air.</summary>
    public static void MoveToByAsymmetricParabola(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
        var duration = CalculateMoveDuration(self, fromPosition, toPosition, data);
        var (drag, pull, fall, turns) = (data.moveDumping, data.moveAcceleration, data.moveGravity, data.isAutoRotation);
        // Both starting speeds are chosen so that the two axes arrive together at t = duration.
        // moveGravity keeps its sign here: a negative one pulls down.
        var vx0 = CalcV0(duration, pull, drag, toPosition.X - fromPosition.X);
        var vy0 = CalcV0(duration, fall, drag, toPosition.Z - fromPosition.Z);
        var t = 0f;
        self.updatePosition = deltaTime =>
        {
            t += deltaTime;
            if (turns) self.RotateTo(0, 0, MathF.Atan2(CalcV(t, vy0, fall, drag), CalcV(t, vx0, pull, drag)) * ToDegrees);
            var way = new Vector3(CalcP(t, vx0, pull, drag), CalcP(t, vy0, fall, drag), 0);
            // The way lies in a flat plane and is turned by the effect's rotation. Without a
            // duration the goal is taken on the first call.
            self.Placement.Position = duration > 0 ? fromPosition + Vector3.Transform(way, self.Placement.Rotation) : toPosition;
            if (t >= duration) self.updatePosition = null;
        };
    }

    /// <summary>Rises and falls alike.</summary>
    public static void MoveToBySymmetricalParabola(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
        var duration = CalculateMoveDuration(self, fromPosition, toPosition, data);
        var (speed, fall, turns, across) = (data.moveSpeed, MathF.Abs(data.moveGravity), data.isAutoRotation, MathF.Abs(toPosition.X - fromPosition.X));
        var elapsed = 0f;
        self.updatePosition = deltaTime =>
        {
            elapsed += deltaTime;
            var ratio = duration > 0 ? MathF.Min(elapsed / duration, 1) : 1;
            // With speed 4 and fall 8 the height is 1 after half a second and 0 after one. At
            // ratio 1 it is forced to 0, so the flight ends on toPosition whatever the duration.
            var height = ratio < 1 ? speed * elapsed - fall * elapsed * elapsed / 2 : 0;
            if (turns && duration > 0) self.RotateTo(0, 0, MathF.Atan2(speed - fall * elapsed, across / duration) * ToDegrees);
            self.Placement.Position = Vector3.Lerp(fromPosition, toPosition, ratio) + Vector3.Transform(new Vector3(0, height, 0), self.Placement.Rotation);
            if (ratio >= 1) self.updatePosition = null;
        };
    }

    public static void MoveToByStraight(this BattleEffectBase self, Vector3 fromPosition, Vector3 toPosition, BattleSkillEffectData data)
    {
        var (distance, speed, acceleration) = (DistanceOf(fromPosition, toPosition, data), data.moveSpeed, data.moveAcceleration);
        // Catches a division by zero and an effect that would never set out: ratio is then 1 on
        // the first call.
        var stands = distance == 0 || speed <= 0 && acceleration <= 0;
        var elapsed = 0f;
        self.updatePosition = deltaTime =>
        {
            elapsed += deltaTime;
            var ratio = stands ? 1 : Math.Clamp(elapsed * (speed + elapsed * acceleration / 2) / distance, 0, 1);
            self.Placement.Position = Vector3.Lerp(fromPosition, toPosition, ratio);
            if (ratio >= 1) self.updatePosition = null;
        };
    }

    /// <summary>The speed after so many seconds, with an acceleration and a drag.</summary>
    public static float CalcV(float t, float v0, float a, float d) => d == 0 ? v0 + a * t : a / d + (v0 - a / d) * MathF.Exp(-d * t);

    /// <summary>The way after so many seconds.</summary>
    public static float CalcP(float t, float v0, float a, float d) =>
        d == 0 ? (v0 + a * t / 2) * t : (v0 - a / d) / d + t * a / d - (v0 - a / d) * MathF.Exp(-d * t) / d;

    /// <summary>The speed at the beginning that leads to a place in so many seconds.</summary>
    public static float CalcV0(float duration, float a, float d, float finalP)
    {
        if (duration <= 0) return 0;
        // CalcP solved for v0. With duration 2, a = -4 and finalP 6 it gives 3 + 4 = 7, and CalcP
        // then yields 7 * 2 - 8 = 6.
        if (d == 0) return finalP / duration - duration * a / 2;
        var b = MathF.Exp(-d * duration);
        return ((b / d + duration - 1 / d) * a / d - finalP) / ((b - 1) / d);
    }

    /// <summary>
    /// Unless tween is Vertical, X alone counts, so a difference in height adds nothing to the
    /// time.
    /// </summary>
    static float DistanceOf(Vector3 from, Vector3 to, BattleSkillEffectData data) =>
        data.tween == TweenType.Vertical ? Vector3.Distance(from, to) : MathF.Abs(from.X - to.X);
}
