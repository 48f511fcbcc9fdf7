using System;
using System.Collections.Generic;
using System.Linq;

namespace Ardun.Rendering;

/// <summary>A strip across the whole atlas, divided into blocks.</summary>
sealed class HeapLine
{
    readonly List<HeapBlock> blocks = [];

    public HeapLine(DynamicSpriteHeapSegment segment, int offsetY, int height, int width)
    {
        (Segment, OffsetY, Height) = (segment, offsetY, height);
        blocks.Add(new HeapBlock(this, 0, width));
    }

    public DynamicSpriteHeapSegment Segment { get; }

    public int OffsetY { get; private set; }

    public int Height { get; private set; }

    /// <summary>Nothing has been placed here since the line was made or cleared.</summary>
    public bool IsUnused { get; set; } = true;

    /// <summary>Nobody uses any of its sprites.</summary>
    public bool IsCollectable => IsUnused || blocks.TrueForAll(block => block.IsUnused);

    /// <summary>Free places first, the narrowest that will do; then those of released sprites; then several of these together.</summary>
    public HeapBlock? TryAllocBlock(HeapRequest request, out int paddingLeft)
    {
        paddingLeft = 0;
        var search = new BlockSearch(blocks, request);
        int index, fitted;
        if (search.Free.Index >= 0) (index, fitted) = (search.Free.Index, search.Free.Fitted);
        else if (search.Released.Index >= 0) (index, fitted) = (search.Released.Index, search.Released.Fitted);
        else if (search.Run.Index >= 0) (index, fitted) = (search.Run.Index, search.Run.Fitted);
        else return null;
        Join(index, fitted);
        Trim(index, fitted, merge: search.Free.Index < 0);
        if (index > 0 && blocks[index - 1].Allocation is { } neighbour) paddingLeft = Math.Max(0, request.Padding - neighbour.Right);
        return blocks[index];
    }

    public HeapLine Divide(int height)
    {
        var rest = new HeapLine(Segment, OffsetY + height, Height - height, blocks[0].Width);
        Height = height;
        return rest;
    }

    /// <summary>Hands what lies above the height to the unused line there.</summary>
    public void DivideMerge(int height, HeapLine next)
    {
        next.OffsetY -= Height - height;
        next.Height += Height - height;
        Height = height;
    }

    public void Grow(int height) => Height = height;

    public void ExpandWidth(int width)
    {
        var last = blocks[^1];
        var right = last.OffsetX + last.Width;
        if (last is { IsUnused: true, Allocation: null }) last.Widen(width - last.OffsetX);
        else blocks.Add(new HeapBlock(this, right, width - right));
    }

    public void ClearBlocks()
    {
        foreach (var block in blocks) block.ClearContent();
        var width = blocks.Sum(block => block.Width);
        blocks.Clear();
        blocks.Add(new HeapBlock(this, 0, width));
        IsUnused = true;
    }

    /// <summary>Empties blocks from the index on until they are wide enough together, and makes them one.</summary>
    void Join(int index, int width)
    {
        var block = blocks[index];
        block.ClearContent();
        while (block.Width < width)
        {
            blocks[index + 1].ClearContent();
            block.Widen(block.Width + blocks[index + 1].Width);
            blocks.RemoveAt(index + 1);
        }
    }

    void Trim(int index, int width, bool merge)
    {
        var block = blocks[index];
        if (block.Width == width) return;
        if (merge && index + 1 < blocks.Count && blocks[index + 1].Allocation == null) block.DivideMerge(width, blocks[index + 1]);
        else blocks.Insert(index + 1, block.Divide(width));
    }
}
