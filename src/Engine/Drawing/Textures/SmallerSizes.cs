using System;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Halves and quarters of a picture, made while it is read, so that it stays smooth when it is shown small.</summary>
static class SmallerSizes
{
    /// <summary>Shared pages have a margin of 4 pixels around each picture; one more size and neighbours would show.</summary>
    public const int Count = 2;

    /// <summary>Makes them of the whole picture.</summary>
    public static void Fill(PixelBlock picture)
    {
        for (var i = 0; i < Count; i++) Half(picture[i], picture.Width(i), picture.Height(i), picture[i + 1], picture.Width(i + 1), picture.Height(i + 1));
    }

    static void Half(ReadOnlySpan<Color32> pixels, int width, int height, Span<Color32> half, int wide, int high)
    {
        var row = new uint[width];
        var all = MemoryMarshal.Cast<Color32, uint>(pixels);
        var target = MemoryMarshal.Cast<Color32, uint>(half);
        for (var y = 0; y < high; y++)
        {
            Mix(all.Slice(2 * y * width, width), all.Slice(Math.Min(2 * y + 1, height - 1) * width, width), row);
            for (var x = 0; x < wide; x++) target[y * wide + x] = Mean(row[2 * x], row[Math.Min(2 * x + 1, width - 1)]);
        }
    }

    static void Mix(ReadOnlySpan<uint> one, ReadOnlySpan<uint> other, Span<uint> result)
    {
        var i = 0;
        var upper = new Vector<uint>(0xFEFEFEFE);
        for (; i <= result.Length - Vector<uint>.Count; i += Vector<uint>.Count)
        {
            var (a, b) = (new Vector<uint>(one[i..]), new Vector<uint>(other[i..]));
            ((a & b) + (((a ^ b) & upper) >> 1)).CopyTo(result[i..]);
        }
        for (; i < result.Length; i++) result[i] = Mean(one[i], other[i]);
    }

    /// <summary>The mean of all four channels at once.</summary>
    static uint Mean(uint a, uint b) => (a & b) + (((a ^ b) & 0xFEFEFEFE) >> 1);
}
