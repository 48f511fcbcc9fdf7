using System.Collections.Generic;

namespace Engine;

/// <summary>The events of a motion, by time. They are raised by whoever plays it.</summary>
public sealed class EventTimeline(IReadOnlyList<SkeletonEvent> events) : SkeletonTimeline
{
    public IReadOnlyList<SkeletonEvent> Events { get; } = events;

    public override void Apply(Skeleton skeleton, float time)
    {
    }
}
