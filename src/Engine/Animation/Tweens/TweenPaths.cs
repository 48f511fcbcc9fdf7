/*
 * Computes positions for movements that run through several points. Along spreads time by distance
 * over a polyline, while Swing gives each offset an equal share of time. Shake and Punch build the
 * offset arrays that Swing can read, both ending at zero so that the movement comes back to where
 * it started.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>Ways of more than one piece.</summary>
internal static class TweenPaths
{
    public static Vector3 Along(Vector3 start, Vector3[] points, double part)
    {
        var rest = (float)part * Length(start, points);
        var from = start;
        foreach (var to in points)
        {
            var piece = Vector3.Distance(from, to);
            // With points 3 and 4 units along a line from 0, part 0.9 gives rest 3.6; the first
            // piece takes 3, and 0.6 of the second leads to 3.6. The test for a positive piece
            // avoids dividing by zero at repeated points.
            if (rest <= piece && piece > 0) return Vector3.Lerp(from, to, rest / piece);
            rest -= piece;
            from = to;
        }
        // Reached when rounding or a part above 1 leaves some rest, or when there are no points.
        return from;
    }

    /// <summary>The turning points of a shake, as offsets from the start; the last one is the start.</summary>
    public static Vector3[] Shake(double seconds, Vector3 strength, int vibrato, float randomness, bool fadeOut)
    {
        var points = new Vector3[Count(seconds, vibrato)];
        var angle = Rng.Range(0f, 360f);
        // The last element is left out and stays zero, which is the return to the start.
        for (var i = 0; i < points.Length - 1; i++)
        {
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            var fade = fadeOut ? 1 - (float)i / points.Length : 1;
            points[i] = new Vector3(cos * strength.X, sin * strength.Y, cos * strength.Z) * fade;
            // About half a turn each time, so that successive offsets lie on roughly opposite
            // sides.
            angle += 180 + Rng.Range(-randomness / 2, randomness / 2);
        }
        return points;
    }

    public static Vector3[] Punch(Vector3 way, double seconds, int vibrato, float elasticity)
    {
        var points = new Vector3[Count(seconds, vibrato)];
        for (var i = 0; i < points.Length - 1; i++)
            points[i] = way * (1 - (float)i / points.Length) * (i % 2 == 0 ? 1 : -elasticity);
        return points;
    }

    /// <summary>The offset at a part of the time; every piece takes equally long and eases by itself.</summary>
    public static Vector3 Swing(Vector3[] offsets, double part)
    {
        var place = part * offsets.Length;
        // At part 1 with 4 offsets, place is 4; the limit keeps index at 3 and the piece at its
        // end.
        var index = Math.Min((int)place, offsets.Length - 1);
        var from = index == 0 ? Vector3.Zero : offsets[index - 1];
        return Vector3.Lerp(from, offsets[index], (float)Eases.At(Eases.Default, place - index));
    }

    /// <summary>
    /// At least 2, one swing and the return, however short the time.
    /// </summary>
    static int Count(double seconds, int vibrato) => Math.Max(2, (int)(seconds * vibrato));

    static float Length(Vector3 start, Vector3[] points)
    {
        var length = 0f;
        foreach (var point in points)
        {
            length += Vector3.Distance(start, point);
            start = point;
        }
        return length;
    }
}
