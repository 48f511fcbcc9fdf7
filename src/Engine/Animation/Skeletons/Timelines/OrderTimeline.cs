using System.Collections.Generic;

namespace Engine;

/// <summary>The drawing order as slot numbers, the lowest first; null is the usual one.</summary>
public sealed class OrderTimeline(IReadOnlyList<(float Time, byte[]? Slots)> keys) : SkeletonTimeline
{
    public IReadOnlyList<(float Time, byte[]? Slots)> Keys { get; } = keys;

    public override void Apply(Skeleton skeleton, float time)
    {
        byte[]? order = null;
        for (var i = 0; i < Keys.Count && Keys[i].Time <= time; i++) order = Keys[i].Slots;
        skeleton.SetOrder(order);
    }
}
