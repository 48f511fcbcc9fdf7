namespace Engine;

/// <summary>A number that each particle gets anew: "2", one out of a range "1..3", or by the time of the system "0:1 1:3".</summary>
public readonly record struct Spread(float Min, float Max, Curve? Curve = null)
{
    public static implicit operator Spread(float value) => new(value, value);

    /// <summary>The largest number that can come out.</summary>
    public float Largest
    {
        get
        {
            if (Curve == null) return Max;
            var largest = float.MinValue;
            foreach (var key in Curve.Keys) largest = System.MathF.Max(largest, key.Value);
            return largest;
        }
    }

    /// <param name="progress">Share of the system's duration that has passed.</param>
    public float Pick(float progress) => Curve != null ? Curve.At(progress) : Min == Max ? Min : Min + (Max - Min) * Rng.Value;

    public static Spread Parse(string text)
    {
        if (text.Contains(':')) return new Spread(0, 0, Curve.Parse(text));
        var parts = text.Split("..");
        return new Spread(LayoutValues.Number(parts[0]), LayoutValues.Number(parts[^1]));
    }
}
