/*
 * Holds routines that let a caller wait for a motion's end or for a mark within it. Some play the
 * motion themselves, while the waits for a mark only count time and rely on the caller to have
 * started it. The longest one plays a motion, moves the figure along a line and calls back at each
 * impact, all on one clock.
 */
using System;
using System.Collections;
using System.Linq;
using System.Numerics;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Waits for motions.</summary>
public abstract partial class BattleSkillBlock
{
    protected IEnumerator CoWaitUntilSpineAnimationComplete(string animationKey, bool loop, bool reset)
    {
        var name = avatarController.avatar?.GetAnimationName(animationKey);
        // Must stop here: an empty name would return the entry now playing, and the routine would
        // wait for a motion that is not its own.
        if (string.IsNullOrEmpty(name)) yield break;
        if (PlayAnimationWithName(name, loop, reset) is { } entry) yield return entry.Completed;
    }

    /// <summary>Lets the figure finish its pose, strikes one more and goes on with them.</summary>
    protected IEnumerator CoWaiUntilReadyAnimationComplete()
    {
        if (avatarController.avatar is not { } avatar) yield break;
        // Waits only for an unfinished ready pose; anything else is replaced at once by the new
        // pose.
        if (skeletonAnimation?.State?.Current is { IsComplete: false } playing && avatar.GetIsReadyAnimation(playing.Name)) yield return playing.Completed;
        if (PlayAnimationWithName(avatar.GetReadyAnimationNameRandom()) is { IsComplete: false } ready) yield return ready.Completed;
        PlayChargeAnimation();
    }

    /// <summary>Counts from this frame on; the motion itself is played by the caller.</summary>
    protected static IEnumerator CoWaitUntilEventElapsed(SkeletonMotion? animation, string eventName)
    {
        var moment = animation.FirstEventOrDefault(eventName).Time;
        // Begins with the current frame's time: at 0.25 seconds a frame, a mark at 0.75 is waited
        // for over two frames. A mark at zero costs none.
        for (var elapsed = Time.Delta; elapsed < moment; elapsed += Time.Delta) yield return null;
    }

    protected static IEnumerator CoWaitUntilFirstImpactCame(SkeletonMotion? animation) => CoWaitUntilEventElapsed(animation, SpineImpactLocalEvent);

    /// <summary>One motion carries the figure somewhere and strikes on the way.</summary>
    /// <param name="whenImpact">Is it the first blow, and the last?</param>
    protected IEnumerator CoWaitUntilMoveWithAnimationComplete(string animationKey, Vector3 fromPosition, Vector3 toPosition, SkillMotionPatternData patternData, Action<bool, bool> whenImpact)
    {
        var (delay, duration) = (patternData.performerMoveDelay, patternData.performerMoveDuration);
        var played = new PlayedMotion();
        played.Entry = PlayAnimationWithKey(animationKey, onAnimationComplete: () => played.HasEnded = true);
        var impacts = played.Motion.EnumerateEvents(SpineImpactLocalEvent).ToArray();
        var elapsed = 0f;
        for (var i = 0; i < impacts.Length; i++)
        {
            // Impacts already due are called one after another in the same frame, and one at time
            // zero comes before the figure has moved.
            while (elapsed < impacts[i].Time)
            {
                yield return null;
                Advance();
            }
            // A single impact is both first and last.
            whenImpact(i == 0, i == impacts.Length - 1);
        }
        // The figure moves only while the motion plays, so delay and duration together have to fit
        // into it for the figure to arrive.
        while (!played.IsOver)
        {
            yield return null;
            Advance();
        }

        void Advance()
        {
            elapsed += Time.Delta;
            if (elapsed < delay) return;
            // With a delay of 0.2 and a duration of 0.4, an elapsed time of 0.3 gives a quarter of
            // the way. No duration means arrival as soon as the delay is over, without a division
            // by zero.
            var part = duration <= 0 ? 1 : Math.Clamp((elapsed - delay) / duration, 0, 1);
            placement.LocalPosition = Vector3.Lerp(fromPosition, toPosition, part);
        }
    }
}
