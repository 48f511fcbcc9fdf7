namespace Ardun.Rendering;

/// <summary>A sprite's place in a block. Left and Bottom keep it away from its neighbours.</summary>
sealed class AllocationInfo(HeapBlock block, int left, int bottom, int width, int height)
{
    public HeapBlock Block { get; } = block;

    public int Left { get; } = left;

    public int Bottom { get; } = bottom;

    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>The gap to the block's right edge.</summary>
    public int Right => Block.Width - Left - Width;

    public string Name { get; set; } = "";

    public int ReferenceCount { get; set; }
}
