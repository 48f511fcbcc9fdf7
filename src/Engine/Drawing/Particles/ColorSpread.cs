namespace Engine;

/// <summary>A colour that each particle gets anew: "#fff", one between two "#f00..#ff0", or by the time of the system "0:#fff 1:#000".</summary>
public readonly record struct ColorSpread(Color From, Color To, Gradient? Gradient = null)
{
    public static implicit operator ColorSpread(Color color) => new(color, color);

    /// <param name="progress">Share of the system's duration that has passed.</param>
    public Color Pick(float progress) => Gradient != null ? Gradient.At(progress) : From == To ? From : Color.Lerp(From, To, Rng.Value);

    public static ColorSpread Parse(string text)
    {
        if (text.Contains(':')) return new ColorSpread(default, default, Gradient.Parse(text));
        var parts = text.Split("..");
        return new ColorSpread(LayoutValues.ColorOf(parts[0]), LayoutValues.ColorOf(parts[^1]));
    }
}
