/*
 * Finds named events in skeleton motions and works out their first time, their number and the span
 * between them. The lookup on a motion walks its event timelines; the overloads on a skeleton
 * first find the motion by name and then use that lookup. An unknown motion or event yields one
 * event at time 0, so null comes only from a skeleton that is gone or has no data.
 */
using System.Collections.Generic;
using Engine;

namespace Halvo;

/// <summary>The moments that a motion names. One without the wanted name counts as having it at its very beginning.</summary>
public static class SpineAnimationExtension
{
    public static IEnumerable<SkeletonEvent> EnumerateEvents(this SkeletonMotion? animation, string eventName)
    {
        var isFound = false;
        foreach (var timeline in animation?.Timelines ?? [])
        {
            if (timeline is not EventTimeline events) continue;
            foreach (var one in events.Events)
            {
                if (one.Name != eventName) continue;
                isFound = true;
                yield return one;
            }
        }
        if (!isFound) yield return new SkeletonEvent(eventName, 0);
    }

    public static IEnumerable<SkeletonEvent>? EnumerateEvents(this SkeletonAnimation? skeletalAnimation, string animationName, string eventName) =>
        skeletalAnimation.IsGone() ? null : skeletalAnimation.Data?.FindMotion(animationName).EnumerateEvents(eventName);

    /// <summary>
    /// A result of 1 may also mean that the event is missing; 0 comes only from a skeleton that is
    /// gone or has no data.
    /// </summary>
    public static int GetEventCount(this SkeletonAnimation? skeletalAnimation, string animationName, string eventName)
    {
        var count = 0;
        foreach (var _ in skeletalAnimation.EnumerateEvents(animationName, eventName) ?? []) count++;
        return count;
    }

    /// <summary>Seconds from the first to the last.</summary>
    public static float GetEventDuration(this SkeletonAnimation? skeletalAnimation, string animationName, string eventName)
    {
        SkeletonEvent? first = null, last = null;
        // The first event is kept and the last overwritten on each turn: events at 0.2, 0.5 and
        // 0.9 give 0.7, a single one gives 0.
        foreach (var one in skeletalAnimation.EnumerateEvents(animationName, eventName) ?? []) (first, last) = (first ?? one, one);
        Debug.Assert(first != null, $"{animationName} のevent: {eventName} が入ってない");
        return last == null ? 0 : last.Time - first!.Time;
    }

    public static SkeletonEvent FirstEventOrDefault(this SkeletonMotion? animation, string eventName)
    {
        // The enumeration yields at least one event, even for a null motion, so the loop returns
        // on its first turn.
        foreach (var one in animation.EnumerateEvents(eventName)) return one;
        return new SkeletonEvent(eventName, 0);
    }

    /// <param name="defaultTime">Without a figure.</param>
    public static float FirstEventTimeOrDefault(this SkeletonAnimation? skeletalAnimation, string animationName, string eventName, float defaultTime) =>
        skeletalAnimation.IsGone() ? defaultTime : skeletalAnimation.Data?.FindMotion(animationName).FirstEventOrDefault(eventName).Time ?? 0;
}
