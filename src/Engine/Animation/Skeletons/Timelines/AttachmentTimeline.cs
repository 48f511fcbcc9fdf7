using System.Collections.Generic;

namespace Engine;

/// <summary>What hangs on a slot; before the first key what hung there from the start.</summary>
public sealed class AttachmentTimeline(int slot, IReadOnlyList<(float Time, string? Name)> keys) : SkeletonTimeline
{
    public int Slot { get; } = slot;

    public IReadOnlyList<(float Time, string? Name)> Keys { get; } = keys;

    public override void Apply(Skeleton skeleton, float time)
    {
        var slot = skeleton.SlotAt(Slot);
        var name = slot.Data.Attachment;
        for (var i = 0; i < Keys.Count && Keys[i].Time <= time; i++) name = Keys[i].Name;
        if (name != slot.Shown) skeleton.Show(slot, name);
    }
}
