/*
 * Packs a SkeletonData into bytes: the mark, a table of names, then the body. Write lets WriteBody
 * fill a buffer first, because the names are gathered on the way, and then puts mark and names in
 * front of it. The small helpers at the end fix how counts, names, numbers, points and colours
 * look. SkeletonReader reads the same sequence without any tags for the fields, so a change of
 * order or type here needs the same change there.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;

namespace Engine;

/// <summary>Writes a skeleton in the compact form that <see cref="SkeletonReader"/> reads.</summary>
public sealed class SkeletonWriter
{
    /// <summary>
    /// The first four bytes of the file, by which the reader tells a skeleton from other data.
    /// </summary>
    internal const uint Mark = 0x314c4b53;

    /// <summary>Times are mostly whole numbers of these: frames of 30 or 60 a second.</summary>
    internal const float TimeSteps = 600;

    readonly MemoryStream body = new();
    readonly BinaryWriter writer;
    /// <summary>
    /// Each name with its number, given out from 0 in the order of first use.
    /// </summary>
    readonly Dictionary<string, int> names = [];

    SkeletonWriter() => writer = new BinaryWriter(body);

    public static byte[] Write(SkeletonData data)
    {
        var self = new SkeletonWriter();
        self.WriteBody(data);
        using var file = new MemoryStream();
        using var head = new BinaryWriter(file);
        head.Write(Mark);
        head.Write7BitEncodedInt(self.names.Count);
        // The reader finds a name by its place in this table, so the names must go out in the
        // order of their numbers. Names are only added, never removed, which keeps the two in
        // step.
        foreach (var name in self.names.Keys) head.Write(name);
        self.writer.Flush();
        self.body.WriteTo(file);
        return file.ToArray();
    }

    void WriteBody(SkeletonData data)
    {
        Count(data.Bones.Count);
        foreach (var bone in data.Bones)
        {
            Name(bone.Name);
            // Index + 1, so that 0 can stand for no parent. The reader numbers bones by their
            // place in the file, so Index must agree with the place in the list.
            Count((bone.Parent?.Index ?? -1) + 1);
            Numbers(bone.X, bone.Y, bone.Rotation, bone.ScaleX, bone.ScaleY);
        }
        Count(data.Slots.Count);
        foreach (var slot in data.Slots)
        {
            Name(slot.Name);
            Count(slot.Bone.Index);
            Paint(slot.Color);
            Name(slot.Attachment);
        }
        Count(data.Skins.Count);
        foreach (var skin in data.Skins)
        {
            Name(skin.Name);
            Count(skin.Entries.Count);
            foreach (var (slot, name, attachment) in skin.Entries)
            {
                Count(slot);
                Name(name);
                Write(attachment);
            }
        }
        Count(data.Motions.Count);
        foreach (var motion in data.Motions) Write(motion);
    }

    void Write(Attachment attachment)
    {
        // The name comes before the byte for the kind, since the reader takes it before it
        // chooses.
        Name(attachment.Name);
        switch (attachment)
        {
            case RegionAttachment region:
                writer.Write((byte)0);
                Name(region.Path);
                Paint(region.Color);
                Numbers(region.X, region.Y, region.Rotation, region.ScaleX, region.ScaleY, region.Width, region.Height);
                break;
            case MeshAttachment mesh:
                writer.Write((byte)1);
                Name(mesh.Path);
                Paint(mesh.Color);
                // Goes to the overload for meshes, not back into this method, as the variable has
                // the narrower type.
                Write(mesh);
                break;
            case BoxAttachment box:
                writer.Write((byte)2);
                Points(box.Points);
                break;
            case PathAttachment path:
                writer.Write((byte)3);
                Points(path.Points);
                break;
            default: throw new NotSupportedException($"{attachment.GetType().Name} cannot be written.");
        }
    }

    void Write(MeshAttachment mesh)
    {
        Points(mesh.Points);
        // The length is written a second time here, and the reader refuses a mesh where the two
        // differ.
        Points(mesh.PictureUvs);
        Count(mesh.Triangles.Length);
        foreach (var index in mesh.Triangles) Count(index);
        writer.Write(mesh.Weights != null);
        if (mesh.Weights == null) return;
        // Written without a length: the reader expects one byte for each point and takes their sum
        // as the number of weights. Both must hold for the mesh, or all that follows is read from
        // the wrong place.
        writer.Write(mesh.WeightCounts!);
        foreach (var weight in mesh.Weights)
        {
            Count(weight.Bone);
            Numbers(weight.Position.X, weight.Position.Y, weight.Share);
        }
    }

    void Write(SkeletonMotion motion)
    {
        Name(motion.Name);
        writer.Write(motion.Duration);
        Count(motion.Timelines.Count);
        foreach (var timeline in motion.Timelines)
            switch (timeline)
            {
                case BoneTimeline bone:
                    // The value of the enum is itself the kind of timeline. The reader takes 0 as
                    // Rotate, 1 as Move and 2 as Scale, so their numbers must not change, and 3 to
                    // 7 are used by the other kinds.
                    writer.Write((byte)bone.Value);
                    Count(bone.Bone);
                    Write(bone.Keys);
                    break;
                case SlotColorTimeline color:
                    writer.Write((byte)3);
                    Count(color.Slot);
                    Write(color.Keys);
                    break;
                case AttachmentTimeline attachment:
                    writer.Write((byte)4);
                    Count(attachment.Slot);
                    Count(attachment.Keys.Count);
                    foreach (var (time, name) in attachment.Keys)
                    {
                        writer.Write(time);
                        Name(name);
                    }
                    break;
                case DeformTimeline deform:
                    writer.Write((byte)5);
                    Count(deform.Slot);
                    Name(deform.Attachment);
                    Write(deform.Keys);
                    break;
                case OrderTimeline order:
                    writer.Write((byte)6);
                    Count(order.Keys.Count);
                    foreach (var (time, slots) in order.Keys)
                    {
                        writer.Write(time);
                        writer.Write(slots != null);
                        // No length is written, as the reader takes one byte for each slot of the
                        // skeleton. A null order is just the false before it.
                        if (slots != null) writer.Write(slots);
                    }
                    break;
                case EventTimeline events:
                    writer.Write((byte)7);
                    Count(events.Events.Count);
                    foreach (var told in events.Events)
                    {
                        Name(told.Name);
                        Numbers(told.Time, told.Number);
                        Name(told.Text);
                    }
                    break;
                default: throw new NotSupportedException($"{timeline.GetType().Name} cannot be written.");
            }
    }

    /// <summary>Times as steps where they fit, values as 16-bit parts of their span, column by column.</summary>
    void Write(KeyRow keys)
    {
        Count(keys.Count);
        var stepped = true;
        // A time fits if it lies within a hundredth of a step. 0.2 seconds are 120 steps; a single
        // time that does not fit makes the whole row use floats.
        foreach (var time in keys.Times) stepped &= MathF.Abs(time * TimeSteps - MathF.Round(time * TimeSteps)) < 0.01f;
        // Bit 1 says that times are steps, bit 2 that shapes follow.
        writer.Write((byte)((stepped ? 1 : 0) | (keys.Shapes.IsEmpty ? 0 : 2)));
        var before = 0;
        foreach (var time in keys.Times)
        {
            if (!stepped) writer.Write(time);
            else
            {
                var step = (int)MathF.Round(time * TimeSteps);
                // Small differences take fewer bytes than whole times: steps 0, 120, 300 become 0,
                // 120, 180. They are taken between rounded steps, so rounding errors do not add
                // up. The times must rise, since the reader refuses a negative count.
                Count(step - before);
                before = step;
            }
        }
        foreach (var shape in keys.Shapes) writer.Write((byte)shape);
        Count(keys.Width);
        for (var column = 0; column < keys.Width; column++) WriteColumn(keys, column);
    }

    void WriteColumn(KeyRow keys, int column)
    {
        var (min, max) = (float.MaxValue, float.MinValue);
        for (var i = 0; i < keys.Count; i++) (min, max) = (MathF.Min(min, keys.At(i, 0, column)), MathF.Max(max, keys.At(i, 0, column)));
        Numbers(min, max - min);
        // A column that stays the same needs only its minimum and the span 0; the reader then
        // expects no parts.
        if (max == min) return;
        // The smallest value becomes 0 and the largest 65535. Rounding costs at most half a part,
        // about 0.0008 for a span of 100.
        for (var i = 0; i < keys.Count; i++) writer.Write((ushort)MathF.Round((keys.At(i, 0, column) - min) / (max - min) * ushort.MaxValue));
    }

    /// <summary>
    /// Seven bits go into each byte, so values up to 127 take one byte and those up to 16383 two.
    /// </summary>
    void Count(int value) => writer.Write7BitEncodedInt(value);

    /// <summary>0 = none.</summary>
    void Name(string? name)
    {
        // A name used many times is stored once. The first one is written as 1, the second as 2,
        // and null as 0.
        if (name != null && !names.ContainsKey(name)) names[name] = names.Count;
        Count(name == null ? 0 : names[name] + 1);
    }

    void Numbers(params ReadOnlySpan<float> values)
    {
        foreach (var value in values) writer.Write(value);
    }

    void Points(Vector2[] points)
    {
        Count(points.Length);
        foreach (var point in points) Numbers(point.X, point.Y);
    }

    /// <summary>
    /// One byte a channel, in the order in which the reader's Paint takes them.
    /// </summary>
    void Paint(Color32 color)
    {
        writer.Write(color.R);
        writer.Write(color.G);
        writer.Write(color.B);
        writer.Write(color.A);
    }
}
