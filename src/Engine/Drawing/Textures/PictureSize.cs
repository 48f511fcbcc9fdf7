using System;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Brings a stored picture to the size in which the window shows it, a row at a time.</summary>
static unsafe class PictureSize
{
    const ulong Halves = 0x00FF00FF00FF00FF;

    /// <param name="rows">The stored rows, from the top.</param>
    /// <param name="storedWidth">Of these rows.</param>
    /// <param name="storedHeight">Their number.</param>
    /// <param name="picture">Gets the picture, from its bottom.</param>
    /// <param name="width">Of the picture.</param>
    /// <param name="height">Of the picture.</param>
    public static void Fit(PixelRows rows, int storedWidth, int storedHeight, Span<uint> picture, int width, int height)
    {
        if (width == storedWidth && height == storedHeight)
        {
            for (var y = height - 1; y >= 0; y--) rows.Next(picture.Slice(y * width, width));
            return;
        }
        var (columns, shares) = (new int[width], new ushort[width]);
        for (var x = 0; x < width; x++) (columns[x], shares[x]) = Place(x, width, storedWidth);
        // One more pixel at the end saves a question in the innermost loop.
        var (upper, lower, mixed) = (new uint[storedWidth + 1], new uint[storedWidth + 1], new uint[storedWidth + 1]);
        var read = -1;
        for (var y = 0; y < height; y++)
        {
            var (row, share) = Place(y, height, storedHeight);
            for (; read < Math.Min(row + 1, storedHeight - 1); read++)
            {
                (upper, lower) = (lower, upper);
                rows.Next(lower.AsSpan(0, storedWidth));
                lower[storedWidth] = lower[storedWidth - 1];
            }
            // Past the last row there is no further one.
            Mix(row == read ? lower : upper, lower, share, mixed);
            var target = picture.Slice((height - 1 - y) * width, width);
            fixed (uint* from = mixed, to = target)
            fixed (int* column = columns)
            fixed (ushort* part = shares)
                for (var x = 0; x < width; x++)
                {
                    ulong w = part[x];
                    var pair = from + column[x];
                    var sum = (Spread(pair[0]) * (256 - w) + Spread(pair[1]) * w + 0x0080008000800080) >> 8 & Halves;
                    to[x] = (uint)(sum | sum >> 24);
                }
        }
    }

    /// <summary>The stored row or column before a place, and the share of the next one, of 256.</summary>
    static (int, ushort) Place(int at, int size, int stored)
    {
        var place = Math.Clamp((at + 0.5f) * stored / size - 0.5f, 0, stored - 1);
        return ((int)place, (ushort)((place - (int)place) * 256));
    }

    static ulong Spread(uint colour) => colour & 0xFF00FF | (ulong)(colour & 0xFF00FF00) << 24;

    static void Mix(uint[] one, uint[] other, ushort share, uint[] result)
    {
        if (share == 0)
        {
            one.CopyTo(result, 0);
            return;
        }
        var a = MemoryMarshal.AsBytes(one.AsSpan());
        var b = MemoryMarshal.AsBytes(other.AsSpan());
        var to = MemoryMarshal.AsBytes(result.AsSpan());
        var (keep, take, half) = (new Vector<ushort>((ushort)(256 - share)), new Vector<ushort>(share), new Vector<ushort>(128));
        var i = 0;
        for (; i <= to.Length - Vector<byte>.Count; i += Vector<byte>.Count)
        {
            Vector.Widen(new Vector<byte>(a[i..]), out var lowA, out var highA);
            Vector.Widen(new Vector<byte>(b[i..]), out var lowB, out var highB);
            Vector.Narrow((lowA * keep + lowB * take + half) >> 8, (highA * keep + highB * take + half) >> 8).CopyTo(to[i..]);
        }
        for (; i < to.Length; i++) to[i] = (byte)(a[i] * (256 - share) + b[i] * share + 128 >> 8);
    }
}
