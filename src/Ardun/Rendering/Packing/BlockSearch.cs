/*
 * Scans a line's blocks once and keeps the narrowest place that can take the request, separately
 * for free blocks, released blocks and runs of adjacent unused ones. HeapLine.TryAllocBlock reads
 * the three results in that order.
 */
using System.Collections.Generic;

namespace Ardun.Rendering;

/// <summary>One look along a line for the best places of each kind; an index below zero where there is none.</summary>
readonly struct BlockSearch
{
    public BlockSearch(List<HeapBlock> blocks, HeapRequest request)
    {
        Free = Released = Run = new Place(-1, int.MaxValue, 0);
        var (start, width) = (0, 0);
        // The extra turn at i == Count has a null block and closes a run that reaches the line's
        // end.
        for (var i = 0; i <= blocks.Count; i++)
        {
            var block = i < blocks.Count ? blocks[i] : null;
            if (block is { IsUnused: true })
            {
                // A block too narrow alone still counts for the run: two unused blocks of 32 offer
                // 64.
                width += block.Width;
                if (!request.TryFit(block.Width, i > 0 ? blocks[i - 1] : null, i + 1 < blocks.Count ? blocks[i + 1] : null, out var fitted)) continue;
                var place = new Place(i, block.Width, fitted);
                if (block.Allocation == null) Free = Better(Free, place);
                else Released = Better(Released, place);
                continue;
            }
            if (request.TryFit(width, start > 0 ? blocks[start - 1] : null, block, out var all)) Run = Better(Run, new Place(start, width, all));
            (start, width) = (i + 1, 0);
        }
    }

    public Place Free { get; }

    public Place Released { get; }

    /// <summary>Neighbouring blocks that nobody uses.</summary>
    public Place Run { get; }

    public readonly record struct Place(int Index, int Width, int Fitted);

    /// <summary>
    /// On equal widths the leftmost place stays.
    /// </summary>
    static Place Better(Place best, Place other) => other.Width < best.Width ? other : best;
}
