using System;
using System.Numerics;

namespace Halvo;

/// <summary>A record of a <see cref="ResizableScrollList{T}"/> with its place in the content.</summary>
public sealed class ReusableScrollRectItemDataWithPosition<U>(U data)
{
    public U data { get; } = data ?? throw new ArgumentNullException(nameof(data), "resizable scroll list item data is not allowed null");

    public int dataIndex { get; internal set; }

    public Vector2 position { get; internal set; }

    public Vector2 size { get; internal set; }

    /// <summary>Measured at every layout. Stays set: rows may change their size without telling.</summary>
    public bool isSizeDirty { get; internal set; } = true;
}
