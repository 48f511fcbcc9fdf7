/*
 * Draws a grid of cells whose texts are kept between frames. Writing goes through the indexer of
 * Cells to Asign, which compares the new value with the old and formats it only if needed; Draw
 * then just uses the stored texts. Widths and heights are copied when the table is made, and its
 * size follows from them.
 */
using System;
using System.Globalization;
using System.Linq;
using Engine;

namespace Halvo;

/// <summary>Cells that may be written in every frame: a text is only made anew when its value has changed.</summary>
public sealed class DebugUiTable : DebugUiControl
{
    readonly float _fontSize;
    readonly float[] _widths, _heights;

    public DebugUiTable(float fontSize, float[] widths, int rowCount, float rowHeight) : this(fontSize, widths, [.. Enumerable.Repeat(rowHeight, rowCount)]) { }

    public DebugUiTable(float fontSize, float[] widths, float[] heights) : base("Table")
    {
        (_fontSize, _widths, _heights, cells) = (fontSize, [.. widths], [.. heights], new Cells(heights.Length, widths.Length));
        // One border before the first cell and one after each: widths of 100 and 50 with a border
        // of 2 make 2 + 102 + 52 = 156.
        SetSize(borderWidth + widths.Sum(width => width + borderWidth), borderWidth + heights.Sum(height => height + borderWidth));
        (borderEnabled, backgroundEnabled) = (true, true);
    }

    public Color32 textColor { get; set; } = Color32.White;

    public int columnCount => _widths.Length;

    public int rowCount => _heights.Length;

    public Cells cells { get; }

    public void SetRow(int row, params ReadOnlySpan<Cell> values)
    {
        // Fewer values than columns leave the remaining cells as they are; more than that run out
        // of the array and throw.
        for (var column = 0; column < values.Length; column++) cells[row, column] = values[column];
    }

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (left, top, b) = (localLeftX + offsetX, localTopY + offsetY, borderWidth);
        renderer.color = borderColor;
        // x is moved inside the call to the middle of the line, then past it. With left 0, a
        // border of 2 and a width of 100 it goes from 2 to 103 and on to 104, where the next cell
        // begins. The last column needs no line, as the frame is there.
        for (var (column, x) = (0, left + b); column < columnCount - 1; column++, x += b / 2) renderer.AddVerticalLine(x += _widths[column] + b / 2, top, height, b);
        for (var (row, y) = (0, top + b); row < rowCount - 1; row++, y += b / 2) renderer.AddHorizontalLine(left, y += _heights[row] + b / 2, width, b);
        // Follows the same steps as the lines. The size is read before the index goes up, so each
        // step uses the cell just drawn.
        for (var (row, y) = (0, top + b); row < rowCount; y += _heights[row++] + b)
            for (var (column, x) = (0, left + b); column < columnCount; x += _widths[column++] + b)
                DrawTextMultiLine(renderer, cells[row, column].text, textColor, _fontSize, x, y, _widths[column], _heights[row], true, false, DebugUiText.DefaultLineHeight);
    }

    public sealed class Cells(int rowCount, int colCount)
    {
        readonly Cell[,] _cells = new Cell[rowCount, colCount];

        public Cell this[int row, int column]
        {
            get => _cells[row, column];
            // An array element is changed in place, so the new text stays in the table. The getter
            // hands out a copy.
            set => _cells[row, column].Asign(value);
        }
    }

    /// <summary>A value, and in the table also its text.</summary>
    public struct Cell
    {
        /// <summary>
        /// Unset this is Int, so an unwritten cell looks like the number 0 with a null text.
        /// </summary>
        Type _type;
        float _float;
        int _int;
        bool _bool;

        public Cell(int value) => (_type, _int) = (Type.Int, value);

        public Cell(float value) => (_type, _float) = (Type.Float, value);

        public Cell(bool value) => (_type, _bool) = (Type.Bool, value);

        /// <summary>
        /// A string is kept only as the text; numbers and bools get theirs in Asign.
        /// </summary>
        public Cell(string? value) => (_type, text) = (Type.String, value);

        public enum Type
        {
            Int = 0,
            Float = 1,
            Bool = 2,
            String = 3,
        }

        public string? text { get; set; }

        /// <summary>
        /// The conversions let a row be written as plain values: SetRow(0, "Speed", 12.5f, true).
        /// </summary>
        public static implicit operator Cell(int value) => new(value);

        public static implicit operator Cell(float value) => new(value);

        public static implicit operator Cell(bool value) => new(value);

        public static implicit operator Cell(string? value) => new(value);

        public void Asign(Cell cell)
        {
            // The null test lets a first 0 be written, which would otherwise equal the unwritten
            // cell and stay blank. Equals also finds NaN equal to NaN, so it is not formatted
            // again each time.
            var isSame = text != null && _type == cell._type && _float.Equals(cell._float) && _int == cell._int && _bool == cell._bool;
            // Strings are not compared above and so always go on, which costs only a copy.
            if (isSame && _type != Type.String) return;
            var written = cell._type switch
            {
                Type.Int => cell._int.ToString(CultureInfo.InvariantCulture),
                Type.Float => cell._float.ToString("N2", CultureInfo.InvariantCulture),
                Type.Bool => cell._bool ? "True" : "False",
                _ => cell.text,
            };
            this = cell;
            // After the copy, because that brings along the null text of a new number.
            text = written;
        }
    }
}
