using System;
using System.Buffers;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.InteropServices;
using System.Threading.Tasks;

namespace Engine;

/// <summary>
/// Drawn art in one byte a pixel: some rows at a time share a palette. Areas and gradients stay as they are, to within one step of a channel; only
/// single pixels along edges may take a neighbouring colour. Rows for which no palette is good enough keep all four bytes of each pixel.
/// </summary>
static class PaletteCoding
{
    public const int Most = 256;

    /// <summary>Rows are taken together up to here, and apart again down to <see cref="LeastPixels"/> when they have too many colours.</summary>
    const int MostPixels = 1 << 15;
    const int LeastPixels = 1 << 12;

    /// <summary>Neighbours that differ by more in any channel are an edge.</summary>
    const int Alike = 8;

    /// <summary>Which bits of its channels a colour keeps at least, in areas and on edges. The last pair is the coarsest that nobody sees.</summary>
    static readonly (uint Area, uint Edge)[] exactness = [(uint.MaxValue, 0xFCFCFCFC), (uint.MaxValue, 0xF8F8F8F8), (0xFEFEFEFE, 0xF8F8F8F8)];

    /// <summary>Bands of rows, each with its number of pixels, its number of colours, the colours, and a byte for each pixel. No colours: the pixels themselves.</summary>
    public static unsafe byte[] Encode(ReadOnlySpan<uint> pixels, int width)
    {
        var (length, most) = (pixels.Length, Math.Max(1, MostPixels / width) * width);
        var bands = new ArrayBufferWriter<byte>[(length + most - 1) / most];
        fixed (uint* first = pixels)
        {
            var all = first;
            Parallel.For(0, bands.Length, i =>
            {
                var (start, size) = (i * most, Math.Min(most, length - i * most));
                Add(bands[i] = new ArrayBufferWriter<byte>(size + 4096), new ReadOnlySpan<uint>(all + start, size), width);
            });
        }
        var coded = new byte[bands.Sum(static band => band.WrittenCount)];
        var place = 0;
        foreach (var band in bands)
        {
            band.WrittenSpan.CopyTo(coded.AsSpan(place));
            place += band.WrittenCount;
        }
        return coded;
    }

    static void Add(ArrayBufferWriter<byte> coded, ReadOnlySpan<uint> band, int width)
    {
        var places = new Dictionary<uint, byte>();
        var colours = Choose(Count(band, width), places);
        if (colours.Count == 0 && band.Length >= 2 * Math.Max(LeastPixels, width))
        {
            var half = band.Length / width / 2 * width;
            Add(coded, band[..half], width);
            Add(coded, band[half..], width);
            return;
        }
        coded.Write(BitConverter.GetBytes(band.Length));
        coded.Write(BitConverter.GetBytes((ushort)colours.Count));
        coded.Write(MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(colours)));
        if (colours.Count == 0)
        {
            coded.Write(MemoryMarshal.AsBytes(band));
            return;
        }
        var bytes = coded.GetSpan(band.Length);
        for (int i = 0, run; i < band.Length; i += run)
        {
            run = RunAt(band, i);
            bytes.Slice(i, run).Fill(places[band[i]]);
        }
        coded.Advance(band.Length);
    }

    /// <summary>How often each colour occurs, and whether it does within an area: where both neighbours are alike, a step between colours would show.</summary>
    static Dictionary<uint, (int Count, bool IsArea)> Count(ReadOnlySpan<uint> band, int width)
    {
        var found = new Dictionary<uint, (int Count, bool IsArea)>();
        for (int i = 0, run; i < band.Length; i += run)
        {
            run = RunAt(band, i);
            var colour = band[i];
            ref var tally = ref CollectionsMarshal.GetValueRefOrAddDefault(found, colour, out _);
            tally.Count += run;
            for (var at = i; !tally.IsArea && at < i + run; at++)
            {
                var beside = at % width > 0 ? at - 1 : Math.Min(at + 1, band.Length - 1);
                var above = at >= width ? at - width : at + width < band.Length ? at + width : at;
                tally.IsArea = AreAlike(colour, band[beside]) && AreAlike(colour, band[above]);
            }
        }
        return found;
    }

    static int RunAt(ReadOnlySpan<uint> band, int start) =>
        band[start..].IndexOfAnyExcept(band[start]) is var end and > 0 ? end : band.Length - start;

    static bool AreAlike(uint a, uint b)
    {
        for (; a != b; a >>= 8, b >>= 8)
            if (Math.Abs((int)(a & 255) - (int)(b & 255)) > Alike) return false;
        return true;
    }

    /// <summary>The palette, and each colour's place in it; empty when none is good enough.</summary>
    static List<uint> Choose(Dictionary<uint, (int Count, bool IsArea)> found, Dictionary<uint, byte> places)
    {
        if (found.Count <= Most)
        {
            foreach (var colour in found.Keys) places[colour] = (byte)places.Count;
            return [.. found.Keys];
        }
        var ordered = found.OrderByDescending(static pair => pair.Value.IsArea).ThenByDescending(static pair => pair.Value.Count).ThenBy(static pair => pair.Key)
            .Select(static pair => (pair.Key, pair.Value.IsArea)).ToList();
        foreach (var (area, edge) in exactness)
            if (Choose(ordered, area, edge, places) is { } colours) return colours;
        return [];
    }

    static List<uint>? Choose(List<(uint Colour, bool IsArea)> ordered, uint area, uint edge, Dictionary<uint, byte> places)
    {
        var colours = new List<uint>(Most);
        var (areas, edges) = (new Dictionary<uint, byte>(), new Dictionary<uint, byte>());
        places.Clear();
        foreach (var (colour, isArea) in ordered)
        {
            var (cells, cell) = isArea ? (areas, Cell(colour, area)) : (edges, Cell(colour, edge));
            if (!cells.TryGetValue(cell, out var place))
            {
                if (colours.Count == Most) return null;
                cells[cell] = place = (byte)colours.Count;
                edges.TryAdd(Cell(colour, edge), place);
                colours.Add(colour);
            }
            places[colour] = place;
        }
        return colours;
    }

    /// <summary>What is opaque stays so.</summary>
    static uint Cell(uint colour, uint bits) => bits == uint.MaxValue || colour < 0xFF000000 ? colour & bits : colour & bits | 1;
}
