/*
 * Draws a fixed number of text lines from a ring buffer, in which a new line overwrites the oldest
 * once the buffer is full. Add writes at _nextLinePos and moves it on; Draw starts reading at the
 * same place.
 */
using Engine;

namespace Halvo;

/// <summary>The latest lines, the newest at the bottom.</summary>
public sealed class DebugUiLogWindow : DebugUiControl
{
    readonly float _fontSize, _lineHeight;
    readonly string?[] _lines;
    readonly Color32[] _colors;
    int _nextLinePos;

    public DebugUiLogWindow(float fontSize, float lineHeight, int lineCount, float width) : base("LogWindow")
    {
        (_fontSize, _lineHeight, _lines, _colors) = (fontSize, lineHeight, new string?[lineCount], new Color32[lineCount]);
        // Two border widths on each side, the same inset that Draw uses.
        SetSize(width, lineCount * lineHeight + 4 * borderWidth);
        (borderEnabled, backgroundEnabled) = (true, true);
    }

    /// <summary>Of lines without a colour of their own.</summary>
    public Color32 color { get; set; } = Color32.White;

    /// <summary>
    /// The colour is read now, so a later change leaves lines already added as they are.
    /// </summary>
    public void Add(string text) => Add(text, color);

    public void Add(string text, Color32 lineColor)
    {
        (_lines[_nextLinePos], _colors[_nextLinePos]) = (text, lineColor);
        _nextLinePos = (_nextLinePos + 1) % _lines.Length;
    }

    /// <summary>
    /// _nextLinePos may stay where it is, since Draw starts there and skips empty slots.
    /// </summary>
    public void Clear() => System.Array.Clear(_lines);

    protected override void Draw(float offsetX, float offsetY, DebugPrimitiveRenderer2D renderer)
    {
        var (x, pen) = (localLeftX + offsetX + 2 * borderWidth, localTopY + offsetY + 2 * borderWidth);
        for (var i = 0; i < _lines.Length; i++)
        {
            // With three slots and _nextLinePos at 1 the order is 1, 2, 0, from oldest to newest.
            var slot = (_nextLinePos + i) % _lines.Length;
            // The pen does not move for an empty slot, so the first lines stand at the top.
            if (_lines[slot] is not { } line) continue;
            DrawTextSingleLine(renderer, line, _colors[slot], _fontSize, x, pen, width - 4 * borderWidth, _lineHeight, true, false);
            pen += _lineHeight;
        }
    }
}
