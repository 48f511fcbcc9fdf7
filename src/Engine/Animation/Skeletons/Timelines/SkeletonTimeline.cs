namespace Engine;

/// <summary>What happens to one part of a skeleton over time.</summary>
public abstract class SkeletonTimeline
{
    /// <summary>Takes the values of a moment.</summary>
    public abstract void Apply(Skeleton skeleton, float time);
}
