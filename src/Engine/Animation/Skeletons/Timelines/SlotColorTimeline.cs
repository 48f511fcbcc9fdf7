/*
 * Replaces the colour of a slot with the mixed keys of a moment; rows need at least four numbers,
 * in the order red, green, blue, alpha.
 */
namespace Engine;

/// <summary>Red, green, blue and alpha of a slot.</summary>
public sealed class SlotColorTimeline(int slot, KeyRow keys) : SkeletonTimeline
{
    public int Slot { get; } = slot;

    public KeyRow Keys { get; } = keys;

    public override void Apply(Skeleton skeleton, float time)
    {
        var key = Keys.Find(time, out var part);
        skeleton.SlotAt(Slot).Color = new Color(Keys.At(key, part), Keys.At(key, part, 1), Keys.At(key, part, 2), Keys.At(key, part, 3));
    }
}
