namespace Ardun.Rendering;

/// <summary>
/// A part of a line. Free without an allocation; live while somebody uses its sprite; released after that: the pixels are still
/// there, and the sprite can come back until the place is needed.
/// </summary>
sealed class HeapBlock(HeapLine line, int offsetX, int width)
{
    public HeapLine Line { get; } = line;

    public int OffsetX { get; private set; } = offsetX;

    public int Width { get; private set; } = width;

    public bool IsUnused { get; set; } = true;

    public AllocationInfo? Allocation { get; private set; }

    public void Alloc(int left, int bottom, int width, int height) => Allocation = new AllocationInfo(this, left, bottom, width, height);

    /// <summary>Keeps so much of its width; the rest becomes the returned block.</summary>
    public HeapBlock Divide(int width)
    {
        var rest = new HeapBlock(Line, OffsetX + width, Width - width);
        Width = width;
        return rest;
    }

    /// <summary>Keeps so much of its width and hands the rest to the free block at its right.</summary>
    public void DivideMerge(int width, HeapBlock next)
    {
        next.OffsetX -= Width - width;
        next.Width += Width - width;
        Width = width;
    }

    public void Widen(int width) => Width = width;

    public void ClearContent()
    {
        if (Allocation == null) return;
        Line.Segment.RemoveFromIndex(Allocation);
        Allocation = null;
    }
}
