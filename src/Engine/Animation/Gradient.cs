using System;

namespace Engine;

/// <summary>A colour over time, given by keys like those of a <see cref="Curve"/>: "0:#fff 1:#fff0".</summary>
public sealed class Gradient
{
    readonly (float Time, Color Color, KeyShape Shape)[] keys;

    public Gradient(params (float Time, Color Color, KeyShape Shape)[] keys) =>
        this.keys = keys.Length > 0 ? keys : throw new ArgumentException("A gradient needs a key.");

    public Color At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Color;
        for (var i = 1; i < keys.Length; i++)
        {
            ref readonly var from = ref keys[i - 1];
            ref readonly var to = ref keys[i];
            if (time >= to.Time) continue;
            if (from.Shape == KeyShape.Step) return from.Color;
            var part = (time - from.Time) / (to.Time - from.Time);
            if (from.Shape == KeyShape.Smooth) part = part * part * (3 - 2 * part);
            return Color.Lerp(from.Color, to.Color, part);
        }
        return keys[^1].Color;
    }

    public static Gradient Parse(string text) => new(KeyText.Parse(text, static (time, value, shape) => (time, Color.Parse(value), shape)));
}
