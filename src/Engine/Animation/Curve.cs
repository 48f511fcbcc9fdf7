/*
 * Computes a number over time from a sorted list of keys: At searches for the two keys around the
 * time and blends them by the shape of the earlier one. Parse gets its order checked by KeyText,
 * but the constructor only asks for one key, so keys made in code must already be sorted by time.
 */
using System;

namespace Engine;

public enum KeyShape
{
    Linear,
    Step,
    Smooth,
}

public readonly record struct CurveKey(float Time, float Value, KeyShape Shape);

/// <summary>A value over time, given by keys; the ends are held. In layouts "0:1 45:0 90:1": "~" after a key makes the part behind it smooth, "^" keeps its value.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public static readonly Curve Zero = new(new CurveKey(0, 0, KeyShape.Linear));

    public static readonly Curve One = new(new CurveKey(0, 1, KeyShape.Linear));

    readonly CurveKey[] keys = keys.Length > 0 ? keys : throw new ArgumentException("A curve needs a key.");

    public ReadOnlySpan<CurveKey> Keys => keys;

    public float Length => keys[^1].Time;

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        int low = 0, high = keys.Length - 1;
        while (high - low > 1)
        {
            // Keeps keys[low].Time <= time < keys[high].Time, so the division below never meets a
            // zero span. For "0:1 45:0 90:1" at 60, low is 1, part is 15 / 45 and the result 1/3.
            var middle = (low + high) / 2;
            if (keys[middle].Time <= time) low = middle;
            else high = middle;
        }
        ref readonly var from = ref keys[low];
        if (from.Shape == KeyShape.Step) return from.Value;
        var part = (time - from.Time) / (keys[high].Time - from.Time);
        if (from.Shape == KeyShape.Smooth) part = part * part * (3 - 2 * part);
        return from.Value + (keys[high].Value - from.Value) * part;
    }

    public static Curve Parse(string text) => new(KeyText.Parse(text, static (time, value, shape) => new CurveKey(time, LayoutValues.Number(value), shape)));
}
