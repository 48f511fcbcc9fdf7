/*
 * Builds a SkeletonData from text in one pass, line by line. Parse splits a line into words and
 * gives it to Read, which adds bones, slots, skins and motions to the lists and passes other words
 * to ReadTimeline once there is a motion. Lines refer to earlier ones by name, and the names
 * become list indexes at once, so whatever is referred to must stand above. The last skin takes
 * the attachments and the last motion takes the timelines. Errors in a line come back to Parse,
 * which adds the file and the line number.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Engine;

/// <summary>
/// The form in which authors write skeletons. x right, y up, degrees counter-clockwise; keys as in curves, "-" for none.
/// <code>
/// bone hip                       x=0 y=105
/// bone torso hip                 y=10 rot=5 scale=1,1
/// slot torso torso front         color=#fff          slot, its bone, what hangs there at first
/// skin default
/// picture torso front            path=chest x=0 y=30 rot=0 size=80,90
/// mesh torso cape                path=cape points=0,0;0,50;40,50 uvs=0,0;0,1;1,1 triangles=0,1,2 weights=hip;torso;hip:.5/torso:.5
/// motion bow 0.5
/// turn torso                     0:0 0.2:-40~ 0.5:0
/// move hip                       0:0,105 0.5:0,95
/// stretch hip                    0:1,1 0.5:1.1,0.9
/// show torso                     0:front 0.2:-
/// color torso                    0:#fff 0.5:#fff0
/// deform torso cape              0:0,0;0,0;0,0 0.5:0,9;0,9;0,0
/// order                          0:- 0.2:arm>torso,hand>torso     arm and hand right above the torso
/// event 0.2 impact               number=1 text=left
/// </code>
/// Points with weights are measured on the figure as it is made, others in the bone of the slot.
/// </summary>
public sealed class SkeletonText
{
    /// <summary>
    /// The place in this list is the index of the bone, used by weights and timelines, so bones are
    /// only ever added at the end.
    /// </summary>
    readonly List<BoneData> bones = [];
    readonly List<SlotData> slots = [];
    readonly List<Skin> skins = [];
    readonly List<SkeletonMotion> motions = [];
    /// <summary>
    /// These two belong to the motion being read and are replaced when the next one begins.
    /// </summary>
    List<SkeletonTimeline> timelines = [];
    List<SkeletonEvent> events = [];

    SkeletonText()
    {
    }

    /// <exception cref="LayoutException">With the line that is wrong.</exception>
    public static SkeletonData Parse(string name, string text, string file)
    {
        // A fresh object for each call, so nothing is carried over from one text to another.
        var self = new SkeletonText();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            // Only spaces part the words. Trimming also takes off the carriage return of Windows
            // line ends, and a line of blanks leaves no words at all.
            var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
            // A # opens a comment only at the start of a line; further on it belongs to a colour
            // such as color=#fff.
            if (words.Length == 0 || words[0][0] == '#') continue;
            try
            {
                self.Read(new SkeletonLine(words));
            }
            catch (Exception error) when (error is FormatException or IndexOutOfRangeException or ArgumentException)
            {
                // The messages of a FormatException are written for the author and are shown as
                // they are. The other kinds come mostly from words that are not there, so they get
                // a general text.
                throw new LayoutException(file, number, error is FormatException ? error.Message : "something is missing here");
            }
        }
        return new SkeletonData(name, self.bones, self.slots, self.skins, self.motions);
    }

    void Read(SkeletonLine line)
    {
        switch (line[0])
        {
            case "bone":
                // FindBone returns the first match, so a second bone of the same name could never
                // be referred to.
                if (bones.Exists(bone => bone.Name == line[1])) throw new FormatException($"there are two bones \"{line[1]}\"");
                var scale = line.Pair("scale", 1);
                // The parent is looked up before the bone itself is added. It therefore has a
                // lower index than its child, which SkeletonReader also requires.
                bones.Add(new BoneData(bones.Count, line[1], line.Count > 2 ? FindBone(line[2]) : null)
                {
                    X = line.Number("x"), Y = line.Number("y"), Rotation = line.Number("rot"), ScaleX = scale.X, ScaleY = scale.Y,
                });
                break;
            case "slot":
                // Slot indexes are stored as bytes in a drawing order. With 255 slots the indexes
                // run from 0 to 254, and one more is refused, as in SkeletonReader.
                if (slots.Count == byte.MaxValue) throw new FormatException($"a skeleton has at most {byte.MaxValue} slots");
                slots.Add(new SlotData(slots.Count, line[1], FindBone(line[2])) { Attachment = line.Count > 3 ? line.Name(3) : null, Color = line.Color() });
                break;
            case "skin":
                skins.Add(new Skin(line[1]));
                break;
            case "picture" or "mesh" or "box" or "path":
                // Attachments written before any skin line go into a skin made for them.
                if (skins.Count == 0) skins.Add(new Skin("default"));
                // The same word serves as the name in the skin and as the attachment's own name.
                skins[^1].Set(FindSlot(line[1]), line[2], ReadAttachment(line));
                break;
            // New lists are made rather than the old ones cleared, because the motion before was
            // given the old ones. The new motion gets its list while it is empty, and the lines
            // below fill it.
            case "motion":
                (timelines, events) = ([], []);
                motions.Add(new SkeletonMotion(line[1], LayoutValues.Number(line[2]), timelines));
                break;
            default:
                // Before the first motion there is no timeline list to fill, so an unknown word
                // ends here; later ReadTimeline refuses it.
                if (motions.Count == 0) throw new FormatException($"\"{line[0]}\" is unknown, or stands before any motion");
                ReadTimeline(line);
                break;
        }
    }

    Attachment ReadAttachment(SkeletonLine line)
    {
        // Without a path the name of the attachment is also that of its picture.
        var path = line.Option("path") ?? line[2];
        switch (line[0])
        {
            case "picture":
                var (scale, size) = (line.Pair("scale", 1), line.Pair("size", 0));
                return new RegionAttachment(line[2], path)
                {
                    Color = line.Color(), X = line.Number("x"), Y = line.Number("y"), Rotation = line.Number("rot"),
                    ScaleX = scale.X, ScaleY = scale.Y, Width = size.X, Height = size.Y,
                };
            case "box": return new BoxAttachment(line[2]) { Points = line.Points("points") };
            case "path": return new PathAttachment(line[2]) { Points = line.Points("points") };
        }
        // Only a mesh gets this far, as the other kinds have returned above.
        var points = line.Points("points");
        var uvs = line.Points("uvs");
        // Triangles cannot be left out: the empty text still splits into one empty part, which
        // ushort.Parse refuses with a FormatException.
        var triangles = (line.Option("triangles") ?? "").Split(',').Select(ushort.Parse).ToArray();
        if (uvs.Length != points.Length || triangles.Length % 3 != 0 || triangles.Any(index => index >= points.Length)) throw new FormatException("points, uvs and triangles do not fit together");
        if (line.Option("weights") is not { } text) return new MeshAttachment(line[2], path) { Color = line.Color(), Points = points, PictureUvs = uvs, Triangles = triangles };
        // Too many groups of weights run past the end of points and fail right here; too few are
        // caught by the next check.
        var weights = text.Split(';').Select((shares, corner) => ReadWeights(shares, points[corner])).ToArray();
        if (weights.Length != points.Length) throw new FormatException("each point needs its weights");
        // The weights of all points are joined into one list, with a count for each point to part
        // them again. "hip;torso;hip:.5/torso:.5" gives 4 weights and the counts 1, 1, 2.
        return new MeshAttachment(line[2], path)
        {
            Color = line.Color(), Points = points, PictureUvs = uvs, Triangles = triangles,
            Weights = [.. weights.SelectMany(corner => corner)], WeightCounts = [.. weights.Select(corner => (byte)corner.Length)],
        };
    }

    /// <summary>"hip:.5/torso:.5"; a bone alone carries all.</summary>
    MeshAttachment.Weight[] ReadWeights(string text, Vector2 point) => Array.ConvertAll(text.Split('/'), share =>
    {
        var parts = share.Split(':');
        var bone = FindBone(parts[0]);
        // The author gives the point on the whole figure, but a weight keeps it as seen from its
        // bone. For a bone at 0,105 without turn or scale, the point 0,50 becomes 0,-55.
        Matrix3x2.Invert(bone.ToSkeleton, out var toBone);
        return new MeshAttachment.Weight(bone.Index, Vector2.Transform(point, toBone), parts.Length > 1 ? LayoutValues.Number(parts[1]) : 1);
    });

    /// <summary>
    /// Throws instead of returning null, so a misspelt name is reported with its line.
    /// </summary>
    BoneData FindBone(string name) => bones.Find(bone => bone.Name == name) ?? throw new FormatException($"there is no bone \"{name}\"");

    int FindSlot(string name) => slots.FindIndex(slot => slot.Name == name) is >= 0 and var index ? index : throw new FormatException($"there is no slot \"{name}\"");

    void ReadTimeline(SkeletonLine line)
    {
        switch (line[0])
        {
            case "turn":
                timelines.Add(new BoneTimeline(FindBone(line[1]).Index, BoneValue.Rotate, ReadKeys(line.From(2), 1)));
                break;
            case "move":
                timelines.Add(new BoneTimeline(FindBone(line[1]).Index, BoneValue.Move, ReadKeys(line.From(2), 2)));
                break;
            case "stretch":
                timelines.Add(new BoneTimeline(FindBone(line[1]).Index, BoneValue.Scale, ReadKeys(line.From(2), 2)));
                break;
            case "color":
                // The pattern "is var c" matches whatever Parse returns; it only gives the colour
                // a name, and the empty list is not reached.
                timelines.Add(new SlotColorTimeline(FindSlot(line[1]), ReadKeys(line.From(2), 4, static text => Color.Parse(text) is var c ? [c.R, c.G, c.B, c.A] : [])));
                break;
            case "show":
                timelines.Add(new AttachmentTimeline(FindSlot(line[1]), KeyText.Parse(line.From(2), static (time, name, _) => (time, name == "-" ? null : (string?)name))));
                break;
            case "deform":
                timelines.Add(new DeformTimeline(FindSlot(line[1]), line[2], ReadKeys(line.From(3), 0, static text => LayoutValues.Numbers(text.Replace(';', ',')))));
                break;
            case "order":
                timelines.Add(new OrderTimeline(KeyText.Parse(line.From(1), (time, moves, _) => (time, moves == "-" ? null : ReadOrder(moves)))));
                break;
            case "event":
                // The timeline is added with the first event only, so a motion without events has
                // none and one with several has just one.
                if (events.Count == 0) timelines.Add(new EventTimeline(events));
                events.Add(new SkeletonEvent(line[2], LayoutValues.Number(line[1]), line.Number("number"), line.Option("text") ?? ""));
                // Sorting after each line lets authors write events in any order.
                events.Sort((a, b) => a.Time.CompareTo(b.Time));
                break;
            default: throw new FormatException($"\"{line[0]}\" is unknown");
        }
    }

    static KeyRow ReadKeys(string text, int width, Func<string, float[]>? read = null)
    {
        // Without a reader of its own, a value is a plain list of numbers: "0:0,105 0.5:0,95"
        // gives two keys of two numbers, laid out below as 0, 105, 0, 95.
        var keys = KeyText.Parse(text, (time, value, shape) => (Time: time, Values: (read ?? LayoutValues.Numbers)(value), Shape: shape));
        if (width == 0 && keys.Length > 0) width = keys[0].Values.Length;
        foreach (var key in keys)
            if (key.Values.Length != width) throw new FormatException($"the key at {key.Time} needs {width} numbers");
        var plain = keys.All(key => key.Shape == KeyShape.Linear);
        return new KeyRow([.. keys.Select(key => key.Time)], [.. keys.SelectMany(key => key.Values)], plain ? null : [.. keys.Select(key => key.Shape)]);
    }

    /// <summary>"arm>torso,hand>torso": each slot moves right above the other, the later ones lower.</summary>
    byte[] ReadOrder(string text)
    {
        // Starts from the order in which the slots were written, lowest first. It covers the slots
        // read so far, so they must all stand above this line.
        var order = Enumerable.Range(0, slots.Count).Select(index => (byte)index).ToList();
        foreach (var move in text.Split(','))
        {
            var pair = move.Split('>');
            var (slot, below) = ((byte)FindSlot(pair[0]), (byte)FindSlot(pair[1]));
            order.Remove(slot);
            // With arm 0, hand 1 and torso 2, "arm>torso,hand>torso" goes from 0,1,2 to 1,2,0 and
            // then to 2,1,0: the hand slips in between torso and arm.
            order.Insert(order.IndexOf(below) + 1, slot);
        }
        return [.. order];
    }
}
