using System;

namespace Engine;

/// <summary>Rows of numbers at certain times. Between keys the numbers are mixed, the ends are held.</summary>
public sealed class KeyRow
{
    readonly float[] times;
    readonly float[] values;
    readonly KeyShape[]? shapes;

    /// <param name="values">As many numbers for each time.</param>
    /// <param name="shapes">How each key leads to the next one; null = linear throughout.</param>
    public KeyRow(float[] times, float[] values, KeyShape[]? shapes = null)
    {
        if (times.Length == 0 || values.Length % times.Length != 0) throw new ArgumentException("Times and values do not fit together.");
        (this.times, this.values, this.shapes) = (times, values, shapes);
        Width = values.Length / times.Length;
    }

    public int Width { get; }

    public int Count => times.Length;

    public ReadOnlySpan<float> Times => times;

    public ReadOnlySpan<KeyShape> Shapes => shapes;

    /// <summary>The last key at or before a time, or the first one, and the part of the way to the next.</summary>
    public int Find(float time, out float part)
    {
        part = 0;
        var last = times.Length - 1;
        if (time >= times[last]) return last;
        if (time <= times[0]) return 0;
        // Keys mostly stand at even distances.
        var key = Math.Clamp((int)(time / times[last] * last), 0, last - 1);
        while (times[key] > time) key--;
        while (times[key + 1] <= time) key++;
        var shape = shapes == null ? KeyShape.Linear : shapes[key];
        if (shape == KeyShape.Step) return key;
        part = (time - times[key]) / (times[key + 1] - times[key]);
        if (shape == KeyShape.Smooth) part = part * part * (3 - 2 * part);
        return key;
    }

    /// <summary>One number of the row at a key, mixed with that of the next key.</summary>
    public float At(int key, float part, int column = 0)
    {
        var value = values[key * Width + column];
        return part == 0 ? value : value + (values[(key + 1) * Width + column] - value) * part;
    }
}
