/*
 * Reads the lines that stand below a motion and adds what they describe to the timelines of that
 * motion. ReadTimeline picks the kind by the first word and finds the bone or slot by name;
 * ReadKeys turns the rest into a KeyRow, while ReadOrder builds a drawing order. Bones and slots
 * must have been read before, since a name not yet known is an error.
 */
using System;
using System.Linq;

namespace Engine;

public sealed partial class SkeletonText
{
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
                timelines.Add(new SlotColorTimeline(FindSlot(line[1]), ReadKeys(line.From(2), 4, static text => Color.Parse(text) is var c ? [c.R, c.G, c.B, c.A] : [])));
                break;
            case "show":
                timelines.Add(new AttachmentTimeline(FindSlot(line[1]), KeyText.Parse(line.From(2), static (time, name, _) => (time, name == "-" ? null : (string?)name))));
                break;
            case "deform":
                // Points are split by semicolons, so "0,9;0,9;0,0" becomes six plain numbers. The
                // width 0 lets the first key decide how many the others need.
                timelines.Add(new DeformTimeline(FindSlot(line[1]), line[2], ReadKeys(line.From(3), 0, static text => LayoutValues.Numbers(text.Replace(';', ',')))));
                break;
            case "order":
                timelines.Add(new OrderTimeline(KeyText.Parse(line.From(1), (time, moves, _) => (time, moves == "-" ? null : ReadOrder(moves)))));
                break;
            case "event":
                if (events.Count == 0) timelines.Add(new EventTimeline(events));
                // All events of a motion share one list, which its timeline was given while still
                // empty. This relies on the timeline keeping that list and not a copy.
                events.Add(new SkeletonEvent(line[2], LayoutValues.Number(line[1]), line.Number("number"), line.Option("text") ?? ""));
                events.Sort((a, b) => a.Time.CompareTo(b.Time));
                break;
            default: throw new FormatException($"\"{line[0]}\" is unknown");
        }
    }

    static KeyRow ReadKeys(string text, int width, Func<string, float[]>? read = null)
    {
        var keys = KeyText.Parse(text, (time, value, shape) => (Time: time, Values: (read ?? LayoutValues.Numbers)(value), Shape: shape));
        if (width == 0 && keys.Length > 0) width = keys[0].Values.Length;
        foreach (var key in keys)
            if (key.Values.Length != width) throw new FormatException($"the key at {key.Time} needs {width} numbers");
        // Shapes are left out when all keys are linear, which also spares their bytes in the
        // compact form.
        var plain = keys.All(key => key.Shape == KeyShape.Linear);
        return new KeyRow([.. keys.Select(key => key.Time)], [.. keys.SelectMany(key => key.Values)], plain ? null : [.. keys.Select(key => key.Shape)]);
    }

    /// <summary>"arm>torso,hand>torso": each slot moves right above the other, the later ones lower.</summary>
    byte[] ReadOrder(string text)
    {
        var order = Enumerable.Range(0, slots.Count).Select(index => (byte)index).ToList();
        foreach (var move in text.Split(','))
        {
            var pair = move.Split('>');
            var (slot, below) = ((byte)FindSlot(pair[0]), (byte)FindSlot(pair[1]));
            // The slot is taken out before the other is looked up, because removing it can shift
            // the other's place.
            order.Remove(slot);
            order.Insert(order.IndexOf(below) + 1, slot);
        }
        return [.. order];
    }
}
