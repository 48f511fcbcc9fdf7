/*
 * Writes mixed corner offsets into a slot, where Skeleton.Compute adds them to the mesh. It acts
 * on what hangs there at that moment, so attachments must be set first.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves the corners of a mesh while it hangs on its slot: x and y for each corner.</summary>
public sealed class DeformTimeline(int slot, string attachment, KeyRow keys) : SkeletonTimeline
{
    public int Slot { get; } = slot;

    public string Attachment { get; } = attachment;

    public KeyRow Keys { get; } = keys;

    public override void Apply(Skeleton skeleton, float time)
    {
        var slot = skeleton.SlotAt(Slot);
        // Four corners need rows of eight numbers.
        if (slot.Attachment is not MeshAttachment mesh || mesh.Name != Attachment || mesh.Points.Length * 2 != Keys.Width)
        {
            // Another attachment's offsets are left alone, as a different timeline may have set
            // them.
            if (slot.Attachment?.Name != Attachment) return;
            slot.DeformCount = 0;
            return;
        }
        var count = mesh.Points.Length;
        if (slot.Deform.Length < count) slot.Deform = new Vector2[count];
        slot.DeformCount = count;
        var key = Keys.Find(time, out var part);
        for (var i = 0; i < count; i++) slot.Deform[i] = new Vector2(Keys.At(key, part, i * 2), Keys.At(key, part, i * 2 + 1));
    }
}
