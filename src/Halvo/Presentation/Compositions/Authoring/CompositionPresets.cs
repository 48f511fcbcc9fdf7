/*
 * Writes ready movements into a draft as keys on new tracks. Add picks a movement by its word and
 * reads start, length and further words from the line, in that order; the movement then sets its
 * keys at parts of that time. Scale and opacity are in percent, positions are offsets from the
 * layer's place with y counting down, and rotation is in degrees. Two keys at one frame make a
 * jump.
 */
using System;
using System.Numerics;

namespace Halvo;

/// <summary>Ready movements in the manner of the game. Each is a handful of tracks that add to what else the layer does.</summary>
static class CompositionPresets
{
    /// <summary>What is drawn anew changes twelve times a second at most: every third frame.</summary>
    const int DrawnFrames = 3;

    static readonly Vector2[] flames = [new(100, 100), new(-96, 107), new(103, 96), new(-100, 111), new(97, 103), new(-104, 95)];

    /// <summary>
    /// False means that the name is unknown; nothing has then been read from the line, so the
    /// caller can try the word as something else.
    /// </summary>
    public static bool Add(CompositionDraft layer, string name, CompositionLine line, int offset)
    {
        switch (name)
        {
            case "pop": Pop(layer, Time(line, offset, 12)); return true;
            case "slam": Slam(layer, Time(line, offset, 12)); return true;
            case "sweep": Sweep(layer, Time(line, offset, 14), Side(line)); return true;
            // The side is optional here: "leave 40" shrinks the layer, "leave 40 left" drives it
            // out.
            case "leave": Leave(layer, Time(line, offset, 10), line.HasMore ? Side(line) : null); return true;
            case "shake": Shake(layer, Time(line, offset, 12), Strength(line, 10)); return true;
            case "flash": Flash(layer, Time(line, offset, 8)); return true;
            // Takes a start alone, as it has no end: "12+48" is refused by Frame.
            case "flame": Flame(layer, line.HasMore ? line.Frame() + offset : offset, Strength(line, 100)); return true;
            case "pulse": Pulse(layer, Time(line, offset, 27), Strength(line, 12)); return true;
            case "spin": Spin(layer, Time(line, offset, 60), Strength(line, 360)); return true;
            default: return false;
        }
    }

    /// <summary>Out of nothing, beyond its size, and settled.</summary>
    static void Pop(CompositionDraft layer, Span time)
    {
        Appear(layer, time);
        var scale = layer.Track(CompositionCurves.Scale);
        // With the usual 12 frames the keys fall 0, 5, 8, 10 and 12 frames after the start.
        scale.Add(time.Start, 20);
        scale.Bend(time.At(0.4f), new Vector2(112, 120), Out);
        scale.Bend(time.At(0.65f), new Vector2(104, 93), Soft);
        scale.Bend(time.At(0.85f), new Vector2(99, 103), Soft);
        scale.Bend(time.End, new Vector2(100), Soft);
    }

    /// <summary>From close before the eyes onto its place, where it gives way under the blow.</summary>
    static void Slam(CompositionDraft layer, Span time)
    {
        Appear(layer, time);
        var hit = time.At(0.4f);
        var scale = layer.Track(CompositionCurves.Scale);
        scale.Add(time.Start, 340);
        scale.Bend(hit, new Vector2(100), In);
        // A second key at the hit: the scale jumps from 100 to wide and flat instead of passing
        // into it.
        scale.Add(hit, new Vector2(116, 84));
        scale.Bend(time.At(0.65f), new Vector2(95, 107), Out);
        scale.Bend(time.End, new Vector2(100), Soft);
        var turn = layer.Track(CompositionCurves.Rotation);
        turn.Add(time.Start, -9);
        turn.Bend(hit, Vector2.Zero, In);
        var move = layer.Track(CompositionCurves.Position);
        move.Add(hit, new Vector2(0, 9));
        move.Bend(time.At(0.7f), new Vector2(0, -3), Out);
        move.Add(time.End, 0);
    }

    /// <summary>In from beyond an edge, a little too far and back.</summary>
    static void Sweep(CompositionDraft layer, Span time, Vector2 side)
    {
        Appear(layer, time);
        var move = layer.Track(CompositionCurves.Position);
        move.Add(time.Start, side);
        // Goes past its place by 2.2 percent of the way: coming from -1300 it reaches 28.6 on the
        // other side.
        move.Bend(time.At(0.7f), -side * 0.022f, Out);
        move.Bend(time.End, Vector2.Zero, Soft);
    }

    /// <summary>Away over an edge, or into nothing.</summary>
    static void Leave(CompositionDraft layer, Span time, Vector2? side)
    {
        if (side is { } way)
        {
            var move = layer.Track(CompositionCurves.Position);
            move.Add(time.Start, 0);
            // A short step the other way first, 26 for a side at 1300, before it leaves.
            move.Bend(time.At(0.3f), -way * 0.02f, Soft);
            move.Bend(time.End, way, In);
        }
        else
        {
            var scale = layer.Track(CompositionCurves.Scale);
            scale.Add(time.Start, 100);
            scale.Bend(time.At(0.35f), new Vector2(110), Out);
            scale.Bend(time.End, new Vector2(10), In);
        }
        var opacity = layer.Track(CompositionCurves.Opacity);
        // Stays full up to the last frame and is cut there, so the movement is seen to its end.
        opacity.Add(time.End, 100);
        opacity.Add(time.End, 0);
    }

    /// <summary>Thrown to and fro, ever less.</summary>
    static void Shake(CompositionDraft layer, Span time, float strength)
    {
        var move = layer.Track(CompositionCurves.Position);
        move.Add(time.Start, 0);
        for (var i = 1; i < time.Length; i++)
        {
            // Falls from nearly 1 towards 0 and goes in squared: of 12 frames the sixth has 0.5,
            // and so a quarter of the strength. A length of 1 skips the loop and leaves two keys
            // at rest.
            var left = 1 - i / (float)time.Length;
            var side = i % 2 == 0 ? 1 : -1;
            move.Add(time.Start + i, new Vector2(side * (0.7f + 0.3f * MathF.Cos(i * 2.1f)), MathF.Sin(i * 1.7f) * 0.6f) * (strength * left * left));
        }
        move.Add(time.End, 0);
    }

    /// <summary>There at once, and gone: for white shapes and bursts.</summary>
    static void Flash(CompositionDraft layer, Span time)
    {
        var opacity = layer.Track(CompositionCurves.Opacity);
        opacity.Add(time.Start, 0);
        opacity.Add(time.Start, 100);
        opacity.Add(time.At(0.25f), 100);
        opacity.Bend(time.End, Vector2.Zero, Out);
    }

    /// <summary>Burns like something drawn: a new pose every few frames, every second one mirrored.</summary>
    static void Flame(CompositionDraft layer, int start, float strength)
    {
        var scale = layer.Track(CompositionCurves.Scale);
        scale.Repeats = true;
        for (var i = 0; i < flames.Length; i++)
        {
            // Strength changes the height only: 50 turns 107 into 103.5. The sign of x, which
            // mirrors the picture, stays.
            var pose = new Vector2(flames[i].X, 100 + (flames[i].Y - 100) * strength / 100);
            scale.Add(start + i * DrawnFrames, pose);
            // The pose ends on the frame where the next begins, so it is held for three frames and
            // then jumps; six poses make a round of 18.
            scale.Add(start + (i + 1) * DrawnFrames, pose);
        }
    }

    /// <summary>Swells and sinks for ever.</summary>
    static void Pulse(CompositionDraft layer, Span time, float strength)
    {
        var scale = layer.Track(CompositionCurves.Scale);
        scale.Repeats = true;
        scale.Add(time.Start, 100);
        scale.Bend(time.At(0.5f), new Vector2(100 + strength), Soft);
        // Ends at the value it began with, so the repeat shows no seam.
        scale.Bend(time.End, new Vector2(100), Soft);
    }

    /// <summary>Turns evenly for ever.</summary>
    static void Spin(CompositionDraft layer, Span time, float degrees)
    {
        var turn = layer.Track(CompositionCurves.Rotation);
        turn.Repeats = true;
        turn.Add(time.Start, 0);
        turn.Add(time.End, degrees);
    }

    /// <summary>
    /// Gives no fade: the layer jumps from 0 to full at the first frame of the movement.
    /// </summary>
    static void Appear(CompositionDraft layer, Span time)
    {
        var opacity = layer.Track(CompositionCurves.Opacity);
        opacity.Add(time.Start, 0);
        opacity.Add(time.Start, 100);
    }

    static Vector2 Side(CompositionLine line) => line.Word("a side") switch
    {
        "left" => new Vector2(-1300, 0),
        "right" => new Vector2(1300, 0),
        "top" => new Vector2(0, -800),
        "bottom" => new Vector2(0, 800),
        var other => throw line.Error($"\"{other}\" is none of left, right, top, bottom"),
    };

    static float Strength(CompositionLine line, float usual) => line.HasMore ? line.Number("the strength") : usual;

    static Span Time(CompositionLine line, int offset, int usualLength)
    {
        var (start, length) = line.Section(usualLength);
        // A length of 0 or less is refused here, which Shake needs, as it divides by the length.
        return length > 0 ? new Span(start + offset, length) : throw line.Error("the movement needs time");
    }

    /// <summary>
    /// In, Out and Soft keep 0 and 1 as they are; halfway they give 0.125, 0.875 and 0.5.
    /// </summary>
    static float In(float part) => part * part * part;

    static float Out(float part) => 1 - In(1 - part);

    static float Soft(float part) => (1 - MathF.Cos(part * MathF.PI)) / 2;

    readonly record struct Span(int Start, int Length)
    {
        public int End => Start + Length;

        /// <summary>
        /// Rounds to a whole frame, halves to the even one: 27 frames at 0.5 give 13.5 and so 14.
        /// In a short span several parts can fall on one frame, but rising parts never fall out of
        /// order.
        /// </summary>
        public int At(float part) => Start + (int)MathF.Round(Length * part);
    }
}
