/*
 * Turns the bytes made by SkeletonWriter back into SkeletonData. Read checks the mark, loads the
 * table of names and hands over to ReadBody, which takes bones, slots, skins and motions in that
 * order, since later parts point into earlier ones by index. The helpers share one stream
 * position, so values must be read in the order they were written, and tuples, arguments and
 * initializers rely on running left to right. Stream and names are fields, so one reader can do
 * several files in turn, but not two at once.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;

namespace Engine;

/// <summary>Reads the compact form of a skeleton. Files may come from downloads: whatever does not fit is an error, never a crash.</summary>
/// <param name="maker">Makes the attachments.</param>
/// <param name="scale">Units for each one of the file.</param>
public sealed class SkeletonReader(IAttachmentMaker maker, float scale = 0.01f)
{
    /// <summary>
    /// List and Keys allocate their arrays from a count before any item is read, so without this
    /// bound a few damaged bytes could ask for gigabytes.
    /// </summary>
    const int MostParts = 100_000;

    BinaryReader reader = null!;
    string[] names = [];

    /// <exception cref="InvalidDataException">It is no skeleton, or a damaged one.</exception>
    public SkeletonData Read(string name, byte[] file)
    {
        try
        {
            reader = new BinaryReader(new MemoryStream(file));
            if (reader.ReadUInt32() != SkeletonWriter.Mark) throw new InvalidDataException($"\"{name}\" is no skeleton.");
            // The body refers to names by their place, so the table must be complete before
            // ReadBody starts.
            names = List(() => reader.ReadString());
            return ReadBody(name);
        }
        catch (Exception error) when (error is EndOfStreamException or IndexOutOfRangeException or ArgumentException or FormatException or OverflowException)
        {
            // The InvalidDataException for a wrong mark is not in the filter and passes through
            // unchanged.
            throw new InvalidDataException($"The skeleton \"{name}\" is damaged.", error);
        }
    }

    SkeletonData ReadBody(string name)
    {
        var bones = new List<BoneData>();
        for (var left = Count(); left > 0; left--)
        {
            // The parent is stored as index + 1, with 0 for none. It must stand before its
            // children: the third bone may carry 0, 1 or 2, while 3 finds nothing in the list and
            // fails.
            var (own, parent) = (Name()!, Count());
            bones.Add(new BoneData(bones.Count, own, parent == 0 ? null : bones[parent - 1])
            {
                X = Number() * scale, Y = Number() * scale, Rotation = Number(), ScaleX = Number(), ScaleY = Number(),
            });
        }
        var slots = new List<SlotData>();
        for (var left = Count(); left > 0; left--)
            slots.Add(new SlotData(slots.Count, Name()!, bones[Count()]) { Color = Paint(), Attachment = Name() });
        // Order reads slot indexes as single bytes, so the count is limited to what a byte can
        // hold.
        if (slots.Count > byte.MaxValue) throw new FormatException("Too many slots.");
        var skins = List(() => ReadSkin(slots.Count, bones.Count));
        return new SkeletonData(name, bones, slots, skins, List(() => ReadMotion(bones.Count, slots.Count)));
    }

    Skin ReadSkin(int slots, int bones)
    {
        var skin = new Skin(Name()!);
        for (var left = Count(); left > 0; left--)
        {
            var (slot, name) = (Below(Count(), slots), Name()!);
            // The bytes are consumed before the maker is asked, so an attachment it answers with
            // null is left out and the next entry still starts at the right place.
            if (ReadAttachment(skin, bones) is { } made) skin.Set(slot, name, made);
        }
        return skin;
    }

    Attachment? ReadAttachment(Skin skin, int bones)
    {
        var name = Name()!;
        switch (reader.ReadByte())
        {
            case 0:
                // PixelSize is not in the file. It takes the scale, as the units for one pixel of
                // a picture without a size.
                return maker.MakeRegion(skin, new RegionAttachment(name, Name()!)
                {
                    Color = Paint(), X = Number() * scale, Y = Number() * scale, Rotation = Number(), ScaleX = Number(), ScaleY = Number(),
                    Width = Number() * scale, Height = Number() * scale, PixelSize = scale,
                });
            case 1: return maker.MakeMesh(skin, ReadMesh(name, bones));
            case 2: return maker.MakeBox(skin, new BoxAttachment(name) { Points = Points(scale) });
            case 3: return maker.MakePath(skin, new PathAttachment(name) { Points = Points(scale) });
            default: throw new FormatException("Unknown attachment.");
        }
    }

    MeshAttachment ReadMesh(string name, int bones)
    {
        // Points are lengths and are scaled; texture coordinates are parts of a picture and keep
        // the factor 1.
        var (path, color, points, uvs) = (Name()!, Paint(), Points(scale), Points(1));
        var triangles = List(() => (ushort)Below(Count(), points.Length));
        if (uvs.Length != points.Length || triangles.Length % 3 != 0) throw new FormatException("Mesh without texture coordinates.");
        if (!reader.ReadBoolean()) return new MeshAttachment(name, path) { Color = color, Points = points, PictureUvs = uvs, Triangles = triangles };
        // One byte for each point says how many weights it has, and their sum is the length of the
        // flat list: 1, 1, 2 make 4 weights.
        var counts = reader.ReadBytes(points.Length);
        var sum = 0;
        foreach (var count in counts) sum += count;
        // ReadBytes returns fewer bytes at the end of the stream instead of throwing, so the
        // length is checked here.
        var weights = new MeshAttachment.Weight[counts.Length == points.Length ? sum : throw new EndOfStreamException()];
        for (var i = 0; i < sum; i++) weights[i] = new MeshAttachment.Weight(Below(Count(), bones), new Vector2(Number(), Number()) * scale, Number());
        return new MeshAttachment(name, path) { Color = color, Points = points, PictureUvs = uvs, Triangles = triangles, Weights = weights, WeightCounts = counts };
    }

    SkeletonMotion ReadMotion(int bones, int slots)
    {
        var (name, duration) = (Name()!, Math.Max(0, Number()));
        return new SkeletonMotion(name, duration, List<SkeletonTimeline>(() =>
        {
            // These numbers must match the bytes SkeletonWriter puts before each timeline.
            switch (reader.ReadByte())
            {
                case 0: return new BoneTimeline(Below(Count(), bones), BoneValue.Rotate, Keys(1, 1));
                case 1: return new BoneTimeline(Below(Count(), bones), BoneValue.Move, Keys(scale, 2));
                case 2: return new BoneTimeline(Below(Count(), bones), BoneValue.Scale, Keys(1, 2));
                case 3: return new SlotColorTimeline(Below(Count(), slots), Keys(1, 4));
                case 4: return new AttachmentTimeline(Below(Count(), slots), List(() => (Number(), Name())));
                // The number of values depends on the mesh, so no width is asked for.
                case 5: return new DeformTimeline(Below(Count(), slots), Name()!, Keys(scale));
                case 6: return new OrderTimeline(List(() => (Number(), reader.ReadBoolean() ? Order(slots) : null)));
                case 7: return new EventTimeline(List(() => new SkeletonEvent(Name()!, Number(), Number(), Name() ?? "")));
                default: throw new FormatException("Unknown timeline.");
            }
        }));
    }

    KeyRow Keys(float factor, int wanted = 0)
    {
        var times = new float[Count()];
        var flags = reader.ReadByte();
        var step = 0;
        // Steps are stored as differences: 0, 120, 180 add up to 0, 120, 300 and give 0, 0.2 and
        // 0.5 seconds.
        for (var i = 0; i < times.Length; i++) times[i] = (flags & 1) == 0 ? Number() : (step += Count()) / SkeletonWriter.TimeSteps;
        for (var i = 1; i < times.Length; i++)
            if (times[i] < times[i - 1]) throw new FormatException("Keys out of order.");
        var shapes = (flags & 2) == 0 ? null : new KeyShape[times.Length];
        for (var i = 0; i < shapes?.Length; i++) shapes[i] = (KeyShape)reader.ReadByte();
        var width = Count();
        if (wanted > 0 && width != wanted) throw new FormatException("Keys of the wrong kind.");
        var values = new float[times.Length * width];
        for (var column = 0; column < width; column++)
        {
            var (min, span) = (Number() * factor, Number() * factor);
            // The file goes column by column, the array key by key. With min -40 and span 40, a
            // stored 65535 gives 0 and a stored 0 gives -40. A span of 0 has no parts in the file,
            // so none may be read.
            for (var i = 0; i < times.Length; i++) values[i * width + column] = span == 0 ? min : min + span * reader.ReadUInt16() / ushort.MaxValue;
        }
        return new KeyRow(times, values, shapes);
    }

    byte[] Order(int slots)
    {
        var order = reader.ReadBytes(slots);
        if (order.Length < slots) throw new EndOfStreamException();
        // Only the check matters here; the result is dropped.
        foreach (var slot in order) Below(slot, slots);
        return order;
    }

    T[] List<T>(Func<T> read)
    {
        var list = new T[Count()];
        for (var i = 0; i < list.Length; i++) list[i] = read();
        return list;
    }

    int Count()
    {
        var count = reader.Read7BitEncodedInt();
        return count is >= 0 and <= MostParts ? count : throw new FormatException("Impossible count.");
    }

    /// <summary>
    /// Has no lower check, because the values come from Count or from a byte and cannot be
    /// negative.
    /// </summary>
    static int Below(int value, int limit) => value < limit ? value : throw new FormatException("Points to nothing.");

    string? Name() => Count() is > 0 and var place ? names[place - 1] : null;

    /// <summary>
    /// NaN must not get through: it compares false with everything and would slip past the check
    /// for the order of keys.
    /// </summary>
    float Number() => reader.ReadSingle() is var value && float.IsFinite(value) ? value : throw new FormatException("No number.");

    Vector2[] Points(float factor) => List(() => new Vector2(Number(), Number()) * factor);

    Color Paint() => new Color32(reader.ReadByte(), reader.ReadByte(), reader.ReadByte(), reader.ReadByte());
}
