using System.Collections.Generic;

namespace Engine;

/// <summary>A texture filled with glyphs, row by row. Nothing in it ever moves.</summary>
/// <param name="size">Of each side.</param>
/// <param name="isReadable">Somebody may ask for its pixels.</param>
sealed class GlyphPage(int size, bool isReadable)
{
    readonly List<(int Y, int Height, int X)> rows = [];
    int top;

    public int Size => size;

    public Texture Texture { get; } =
        isReadable ? new(size, size, "Glyphs") { HideFlags = HideFlags.NotUnloaded }
        : new("Glyphs", new TexturePage(size, size) { IsWhite = true }, size, size) { HideFlags = HideFlags.NotUnloaded };

    /// <summary>Room for a cell; false when the page is full.</summary>
    public bool Reserve(int width, int height, out int x, out int y)
    {
        var best = -1;
        for (var i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            if (row.Height < height || row.Height > height + 4 + height / 4 || row.X + width >= size) continue;
            if (best < 0 || row.Height < rows[best].Height) best = i;
        }
        if (best < 0)
        {
            var rowHeight = (height + 3) / 4 * 4;
            (x, y) = (0, top);
            if (top + rowHeight > size || width >= size) return false;
            rows.Add((top, rowHeight, 0));
            top += rowHeight;
            best = rows.Count - 1;
        }
        (x, y) = (rows[best].X, rows[best].Y);
        rows[best] = rows[best] with { X = x + width };
        return true;
    }

    public void Clear()
    {
        rows.Clear();
        top = 0;
    }
}
