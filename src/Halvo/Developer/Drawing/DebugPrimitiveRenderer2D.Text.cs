/*
 * Lays out text letter by letter and adds each picture as a textured quad. The layout knows only a
 * pen along the line and a distance across the lines; TextBox turns both into screen units, so
 * upright and turned text share one path. AddText and AddTextMultiLine look letters up with Find,
 * test them against the box and stop as soon as AddGlyph reports that the renderer is full.
 * MeasureText adds nothing to the frame.
 */
using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Letters, in lines that run to the right or downwards. What no font has is passed over.</summary>
public sealed partial class DebugPrimitiveRenderer2D
{
    /// <summary>One line, cut where the box ends. To the right it ends exactly at the box and loses its beginning.</summary>
    public void AddText(string text, float fontSize, float leftX, float topY, float width, float height, Alignment alignment, bool rotateToVertical)
    {
        if (alignment == Alignment.Center) return;
        SetTexture(fontTexture);
        var box = new TextBox(leftX, topY, width, height, rotateToVertical);
        var (isLeft, length, ascent) = (alignment == Alignment.Left, rotateToVertical ? height : width, font.Ascent(fontSize));
        // Right-aligned text is laid from its last letter backwards. With a length of 100 and
        // advances of 30 the pens are 70, 40 and 10; the next letter would begin near -20 and ends
        // the loop.
        var pen = isLeft ? 0 : length;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[isLeft ? i : text.Length - 1 - i];
            // Ends at the first line break from the left, or at the last one from the right.
            if (letter == '\n') return;
            if (Find(letter, fontSize) is not { } glyph) continue;
            if (isLeft ? pen + glyph.Box.Right > length : pen - glyph.Advance + glyph.Box.X < 0) return;
            if (!isLeft) pen -= glyph.Advance;
            if (!AddGlyph(glyph, box, pen, ascent)) return;
            if (isLeft) pen += glyph.Advance;
        }
    }

    /// <summary>A line that begins within the box is drawn in full height.</summary>
    public void AddTextMultiLine(string text, float fontSize, float leftX, float topY, float width, float height, bool autoLineBreak, bool rotateToVertical, float lineHeight)
    {
        SetTexture(fontTexture);
        var box = new TextBox(leftX, topY, width, height, rotateToVertical);
        var (length, depth) = rotateToVertical ? (height, width) : (width, height);
        var (ascent, step) = (font.Ascent(fontSize), float.IsNaN(lineHeight) ? font.LineHeight(fontSize) : lineHeight);
        var (pen, line) = (0f, 0f);
        foreach (var letter in text)
        {
            if (letter == '\n')
            {
                (pen, line) = (0, line + step);
                // Compares the line's top: with a depth of 50 and a step of 20, lines at 0, 20 and
                // 40 are drawn and 60 ends the text.
                if (line > depth) return;
                continue;
            }
            if (Find(letter, fontSize) is not { } glyph) continue;
            if (pen + glyph.Box.Right > length)
            {
                // Without breaks the first letter that is too long ends the whole text, later
                // lines included.
                if (!autoLineBreak) return;
                (pen, line) = (0, line + step);
                if (line > depth) return;
            }
            // A letter moved to a new line is not tested again, so one wider than the box still
            // gets a line.
            if (!AddGlyph(glyph, box, pen, line + ascent)) return;
            pen += glyph.Advance;
        }
    }

    /// <summary>Width and height without automatic breaks.</summary>
    public Vector2 MeasureText(string text, float fontSize, float lineHeight)
    {
        var step = float.IsNaN(lineHeight) ? font.LineHeight(fontSize) : lineHeight;
        var (widest, current, height) = (0f, 0f, 0f);
        foreach (var letter in text)
        {
            if (letter == '\n') (widest, current, height) = (MathF.Max(widest, current), 0, height + step);
            else current += font.Glyph(letter, fontSize)?.Advance ?? 0;
        }
        // The last line counts only if it has width: with a step of 20, "a" and "a\n" are both 20
        // high, and an empty text measures zero.
        return current > 0 ? new Vector2(MathF.Max(widest, current), height + step) : new Vector2(widest, height);
    }

    GlyphInfo? Find(char letter, float fontSize) => font.Glyph(letter == '\t' ? ' ' : letter, fontSize);

    bool AddGlyph(in GlyphInfo glyph, in TextBox box, float pen, float baseline)
    {
        // A blank has no picture but must still move the pen, so it counts as added.
        if (glyph.Box.Width <= 0) return true;
        if (!Fits(4, 6)) return false;
        // Glyph boxes are measured upwards from the baseline: with the baseline at 20, a Top of 14
        // and a Y of -3 give 6 and 23.
        var (left, right, top, bottom) = (pen + glyph.Box.X, pen + glyph.Box.Right, baseline - glyph.Box.Top, baseline - glyph.Box.Y);
        AddGlyph(glyph.Uv, ToWorld(box.Place(left, top)), ToWorld(box.Place(right, top)), ToWorld(box.Place(right, bottom)), ToWorld(box.Place(left, bottom)));
        return true;
    }

    /// <summary>Turned texts begin at the upper right corner; their lines follow one another to the left.</summary>
    readonly record struct TextBox(float Left, float Top, float Width, float Height, bool IsTurned)
    {
        /// <summary>
        /// With Left 100, Top 50 and Width 40, along 10 and across 5 give (110, 55) upright and
        /// (135, 60) turned.
        /// </summary>
        public Vector2 Place(float along, float across) => IsTurned ? new Vector2(Left + Width - across, Top + along) : new Vector2(Left + along, Top + across);
    }
}
