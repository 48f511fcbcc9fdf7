using System.Collections.Generic;

namespace Engine;

/// <summary>A named movement of a skeleton.</summary>
public sealed class SkeletonMotion(string name, float duration, IReadOnlyList<SkeletonTimeline> timelines)
{
    public string Name { get; } = name;

    /// <summary>In seconds.</summary>
    public float Duration { get; } = duration;

    public IReadOnlyList<SkeletonTimeline> Timelines { get; } = timelines;

    /// <summary>Takes the pose of a moment. What has no timeline stays as it is.</summary>
    public void Apply(Skeleton skeleton, float time)
    {
        for (var i = 0; i < Timelines.Count; i++) Timelines[i].Apply(skeleton, time);
    }
}
