/*
 * Moves figures in a straight line between local positions. The routines here end in
 * CoWaitUntilTransformMoveTo, which sets the place anew each frame and can call back once on the
 * way. The others add what surrounds the move: a motion to play, a delay, a jump, a stride, or a
 * goal just before another character. Positions are read once at the start, so a goal that moves
 * later is not followed.
 */
using System;
using System.Collections;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Ways from one place to another.</summary>
public abstract partial class BattleSkillBlock
{
    const float _durationOfJump = 0.35f;

    /// <summary>Stops short of the other, or behind the start if the two are closer than the gap.</summary>
    protected static Vector3 PointBefore(Vector3 from, Vector3 to, float gap)
    {
        var (way, distance) = (to - from, Vector3.Distance(from, to));
        // At distance 5 and gap 1 the point lies 4 along the way; at distance 1 and gap 1.5 it
        // lies 0.5 behind the start. A gap of zero, or of twice the distance and more, gives the
        // goal itself. So does a distance of zero, which keeps the division from failing.
        return distance <= MathF.Abs(distance - gap) ? to : from + way / distance * (distance - gap);
    }

    protected static IEnumerator CoWaitUntilTransformMoveTo(Placement transform, Vector3 fromPosition, Vector3 toPosition, float duration, float callbackAt, Action? callback)
    {
        // Kept within the duration, so that the moment is reached before the way ends.
        callbackAt = Math.Clamp(callbackAt, 0, Math.Max(duration, 0));
        var elapsed = 0f;
        for (var hasArrived = false; !hasArrived;)
        {
            if (elapsed >= callbackAt) Call();
            // Judged before the time advances, so even a duration of zero takes two passes: the
            // first already puts the figure on the goal, the second ends the loop.
            hasArrived = elapsed > duration;
            transform.LocalPosition = Vector3.Lerp(fromPosition, toPosition, duration > 0 ? Math.Clamp(elapsed / duration, 0, 1) : 1);
            elapsed += Time.Delta;
            yield return null;
        }
        Call();

        void Call()
        {
            callback?.Invoke();
            // Call is reached in many frames; forgetting the callback makes it run only once.
            callback = null;
        }
    }

    protected IEnumerator CoWaitUntilMoveTo(Vector3 toPosition, float duration, float callbackAt = 0, Action? callback = null)
    {
        yield return CoWaitUntilTransformMoveTo(placement, placement.LocalPosition, toPosition, duration, callbackAt, callback);
    }

    /// <param name="waitAnimDuration">Until the motion has ended, not only the way.</param>
    protected IEnumerator CoWaitUntilMoveTo(string withAnimKey, Vector3 toPosition, float moveDuration, float moveDelay, bool waitAnimDuration)
    {
        var length = PlayAnimationWithKey(withAnimKey, reset: true)?.Motion.Duration ?? 0;
        if (moveDelay > 0) yield return new UserWait(moveDelay);
        yield return CoWaitUntilMoveTo(toPosition, moveDuration);
        // A motion of 1 second with a move of 0.4 and a delay of 0.1 leaves 0.5 to wait; a motion
        // that is shorter, or missing, leaves nothing.
        if (waitAnimDuration) yield return new UserWait(Math.Max(length - moveDuration - moveDelay, 0));
    }

    protected IEnumerator CoWaitUntilJumpTo(Vector3 toPosition)
    {
        PlayAnimationWithKey("jump_back", reset: true);
        yield return CoWaitUntilMoveTo(toPosition, _durationOfJump);
    }

    /// <summary>Some cells ahead, at one stride.</summary>
    protected IEnumerator CoWaitUntilMoveToDesignatedPosition(float moveToX)
    {
        var target = _unit.GetWorldPosition(avatarController.isLeft, placement.LocalPosition, moveToX, 0);
        yield return CoWaitUntilSpineAnimationComplete("hit_step_start", loop: false, reset: true);
        // The stride has played on the spot, and the zero duration now sets the figure on the goal
        // in one step.
        yield return CoWaitUntilMoveTo(target, 0);
    }

    protected IEnumerator CoWaitUntilNearTo(string withAnimKey, long nearToBlockId, float moveDuration, float gap, float callbackAt, Action? callback)
    {
        // Without the other character the routine ends at once: no motion, no move and no
        // callback.
        if (!_unit.TryGetBlockById(nearToBlockId, out var other)) yield break;
        var target = PointBefore(placement.LocalPosition, other.placement.LocalPosition, gap);
        PlayAnimationWithKey(withAnimKey, reset: true);
        yield return CoWaitUntilMoveTo(target, moveDuration, callbackAt, callback);
    }
}
