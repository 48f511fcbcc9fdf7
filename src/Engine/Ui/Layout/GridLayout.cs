/*
 * Lays out children in equal cells, numbered in child order while skipping those that do not
 * count. Layout calls Arrange for the horizontal axis first and then the vertical one, and each
 * call writes only its own axis. The column count is worked out anew from the current width, so
 * that width must be final before rows are counted or the preferred height is read.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>Children in cells of one size, row after row from the top.</summary>
[PageElement]
public class GridLayout : LayoutGroup
{
    Vector2 cellSize = new(100);
    Vector2 spacing;
    int columns;

    [Layout]
    public Vector2 CellSize
    {
        get => cellSize;
        set => Set(ref cellSize, value);
    }

    [Layout]
    public Vector2 Spacing
    {
        get => spacing;
        set => Set(ref spacing, value);
    }

    /// <summary>0 = as many as the width has room for.</summary>
    [Layout]
    public int Columns
    {
        get => columns;
        set => Set(ref columns, value);
    }

    public override float PreferredWidth => Padding.Across + Extent(Math.Min(CountChildren(), CurrentColumns), cellSize.X, spacing.X);

    public override float PreferredHeight => Padding.Down + Extent(Rows(CountChildren()), cellSize.Y, spacing.Y);

    /// <summary>
    /// A width of 320 without padding, cells of 100 and gaps of 10 give 330 / 110 = 3 columns; the
    /// 0.001 keeps rounding from losing a column that just fits.
    /// </summary>
    int CurrentColumns => columns > 0 ? columns : Math.Max(1, (int)((Rect.Width - Padding.Across + spacing.X + 0.001f) / Math.Max(1, cellSize.X + spacing.X)));

    /// <summary>
    /// Rounds up: 7 children in 3 columns take 3 rows.
    /// </summary>
    int Rows(int count) => (count + CurrentColumns - 1) / CurrentColumns;

    static float Extent(int count, float size, float gap) => count <= 0 ? 0 : count * size + (count - 1) * gap;

    int CountChildren()
    {
        var count = 0;
        foreach (var child in Object.Children)
            if (Counts(child)) count++;
        return count;
    }

    protected internal override void Arrange(bool vertical)
    {
        var count = CountChildren();
        if (count == 0) return;
        var inRow = CurrentColumns;
        // Room left over goes before the block according to Align; if the block is too big, this
        // is negative and it sticks out.
        var start = vertical
            ? Padding.Top + (Rect.Height - Padding.Down - Extent(Rows(count), cellSize.Y, spacing.Y)) * (1 - Align.Up())
            : Padding.Left + (Rect.Width - Padding.Across - Extent(Math.Min(count, inRow), cellSize.X, spacing.X)) * Align.Across();
        var number = 0;
        foreach (var child in Object.Children)
        {
            if (!Counts(child)) continue;
            if (vertical) Put(child, true, start + number / inRow * (cellSize.Y + spacing.Y), cellSize.Y, true);
            else Put(child, false, start + number % inRow * (cellSize.X + spacing.X), cellSize.X, true);
            number++;
        }
    }
}
