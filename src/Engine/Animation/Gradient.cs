/*
 * Blends colours over time in the manner of Curve, but finds the keys by walking from the first.
 * Parse has KeyText check the order of the keys; those given to the constructor must already be
 * sorted.
 */
using System;

namespace Engine;

public readonly record struct GradientKey(float Time, Color Color, KeyShape Shape);

/// <summary>A colour over time, given by keys; the ends are held. In layouts "0:#fff 1:#fff0".</summary>
public sealed class Gradient(params GradientKey[] keys)
{
    readonly GradientKey[] keys = keys.Length > 0 ? keys : throw new ArgumentException("A gradient needs a key.");

    public Color At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Color;
        for (var i = 1; i < keys.Length; i++)
        {
            // The first key later than the time ends the walk, so the span divided by is above
            // zero. Two keys at one time make a sudden change to the second.
            if (time >= keys[i].Time) continue;
            ref readonly var from = ref keys[i - 1];
            if (from.Shape == KeyShape.Step) return from.Color;
            var part = (time - from.Time) / (keys[i].Time - from.Time);
            if (from.Shape == KeyShape.Smooth) part = part * part * (3 - 2 * part);
            return Color.Lerp(from.Color, keys[i].Color, part);
        }
        return keys[^1].Color;
    }

    public static Gradient Parse(string text) => new(KeyText.Parse(text, static (time, value, shape) => new GradientKey(time, LayoutValues.ColorOf(value), shape)));
}
