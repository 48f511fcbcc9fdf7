using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>
/// Reads a text once into units with sizes, then breaks it into lines for any width. Everything is in canvas units,
/// so breaks and widths are the same on every screen. The arrays stay and are filled again.
/// </summary>
sealed class TextLayout
{
    /// <summary>Of the full width: a line does not end earlier to keep a word whole.</summary>
    const float ShortestLine = 0.45f;

    readonly List<(Markup.TagKind Kind, float Size, Color32 Color)> open = [];
    TextCell[] cells = new TextCell[16];
    TextLine[] lines = new TextLine[1];
    Font font = null!;
    string text = "";
    float baseSize;
    float brokenWidth = float.NaN;
    float brokenSpacing;

    public ReadOnlySpan<TextCell> Cells => cells.AsSpan(0, text.Length);

    public ReadOnlySpan<TextLine> Lines => lines.AsSpan(0, LineCount);

    public int LineCount { get; private set; }

    /// <summary>Of the widest line.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>Of the widest line when only line feeds break them.</summary>
    public float NaturalWidth { get; private set; }

    public void Read(string newText, Font newFont, float size, bool rich)
    {
        (text, font, baseSize) = (newText, newFont, size);
        brokenWidth = float.NaN;
        if (cells.Length < text.Length) cells = new TextCell[Math.Max(text.Length, cells.Length * 2)];
        open.Clear();
        var look = new TextCell { Size = size };
        for (var i = 0; i < text.Length;)
        {
            if (rich && text[i] == '<' && Markup.ReadTag(text.AsSpan(i)) is { Kind: not Markup.TagKind.None } tag)
            {
                for (var end = i + tag.Length; i < end; i++) cells[i] = look;
                if (tag.Kind == Markup.TagKind.Skipped) continue;
                if (tag.Closes) Close(tag.Kind);
                else open.Add((tag.Kind, tag.Size, tag.Color));
                look = Look(size);
                continue;
            }
            var length = ReadUnit(i, look);
            if (i > 0) Kern(ref cells[i - 1], text[i - 1], cells[i], text[i]);
            i += length;
        }
        MeasureNaturalWidth();
    }

    /// <summary>Digits keep their even widths, and Japanese its grid.</summary>
    static void Kern(ref TextCell left, char before, in TextCell right, char after)
    {
        if (before >= '\u0250' || after >= '\u0250' || char.IsDigit(before) || char.IsDigit(after)) return;
        if (left.Kind == CellKind.Glyph && right.Kind == CellKind.Glyph && left.Face == right.Face && left.Size == right.Size)
            left.Advance += left.Face!.Kern(left.Glyph, right.Glyph) * left.Size;
    }

    void MeasureNaturalWidth()
    {
        NaturalWidth = 0;
        var pen = 0f;
        for (var i = 0; i < text.Length; i++)
        {
            if (cells[i].Kind == CellKind.LineEnd) pen = 0;
            pen += cells[i].Advance;
            NaturalWidth = Math.Max(NaturalWidth, pen);
        }
    }

    void Close(Markup.TagKind kind)
    {
        for (var i = open.Count - 1; i >= 0; i--)
        {
            if (open[i].Kind != kind) continue;
            open.RemoveAt(i);
            return;
        }
    }

    TextCell Look(float size)
    {
        var look = new TextCell { Size = size };
        foreach (var tag in open)
        {
            switch (tag.Kind)
            {
                case Markup.TagKind.Bold: look.Thick = true; break;
                case Markup.TagKind.Italic: look.Slanted = true; break;
                case Markup.TagKind.Size: look.Size = tag.Size; break;
                case Markup.TagKind.Color: (look.HasColor, look.Color) = (true, tag.Color); break;
            }
        }
        return look;
    }

    /// <summary>Takes one character in; 2 for a pair.</summary>
    int ReadUnit(int index, in TextCell look)
    {
        ref var cell = ref cells[index];
        cell = look;
        var c = text[index];
        if (c == '\n')
        {
            cell.Kind = CellKind.LineEnd;
            return 1;
        }
        if (LineBreaks.IsInvisible(c)) return 1;
        int codePoint = c;
        var length = 1;
        if (char.IsSurrogate(c))
        {
            if (!char.IsHighSurrogate(c) || index + 1 == text.Length || !char.IsLowSurrogate(text[index + 1])) return 1;
            codePoint = char.ConvertToUtf32(c, text[index + 1]);
            cells[index + 1] = look;
            length = 2;
        }
        var letters = font;
        if (cell.Thick && font.Bold is { Gone: false } bold) (letters, cell.Thick) = (bold, false);
        (cell.Face, cell.Glyph) = letters.Find(c == '\t' ? ' ' : codePoint);
        cell.Thick &= !cell.Face.IsHeavy;
        cell.Kind = LineBreaks.IsBlank(c) || c == '\u00a0' ? CellKind.Blank : CellKind.Glyph;
        cell.Advance = cell.Face.Measure(cell.Glyph).Advance * cell.Size * (c == '\t' ? 4 : 1);
        return length;
    }

    /// <summary>Breaks lines at a width; infinity for none.</summary>
    public void Break(float width, float lineSpacing)
    {
        if (brokenWidth.Equals(width) && brokenSpacing == lineSpacing) return;
        (brokenWidth, brokenSpacing) = (width, lineSpacing);
        LineCount = 0;
        AddLines(0, width);
        if (NaturalWidth > width + 0.01f) KeepWordsWhole(width, LineCount);
        Place(lineSpacing);
    }

    /// <summary>Each line ends at a phrase, unless the rest would then need a further line.</summary>
    void KeepWordsWhole(float width, int fewest)
    {
        for (int start = 0, line = 0; start < text.Length; line++)
        {
            LineCount = line;
            var next = AddLine(start, width, byPhrases: true);
            AddLines(next, width);
            if (LineCount > fewest)
            {
                LineCount = line;
                next = AddLine(start, width, byPhrases: false);
                AddLines(next, width);
            }
            start = next;
        }
    }

    /// <summary>Adds all lines from a unit on.</summary>
    void AddLines(int start, float width)
    {
        while (start < text.Length) start = AddLine(start, width, byPhrases: false);
        // Behind the last line feed, and in an empty text, stands a line without letters.
        if (LineCount == 0 || cells[text.Length - 1].Kind == CellKind.LineEnd) AddLine(text.Length, width, byPhrases: false);
    }

    /// <summary>Adds the line that begins at a unit and returns the start of the next one.</summary>
    int AddLine(int start, float width, bool byPhrases)
    {
        var limit = width + 0.01f;
        var pen = 0f;
        var ink = 0f;
        var (breakAt, breakInk) = (-1, 0f);
        var (phraseAt, phraseInk) = (-1, 0f);
        var before = '\0';
        for (var i = start; i < text.Length; i++)
        {
            ref var cell = ref cells[i];
            cell.X = pen;
            if (cell.Kind == CellKind.None) continue;
            if (cell.Kind == CellKind.LineEnd) return End(start, i + 1, pen);
            if (before != '\0' && LineBreaks.Allowed(before, text[i]))
            {
                (breakAt, breakInk) = (i, ink);
                if (byPhrases && ink > limit * ShortestLine && LineBreaks.EndsPhrase(before, text[i])) (phraseAt, phraseInk) = (i, ink);
            }
            if (cell.Kind == CellKind.Glyph && pen + cell.Advance > limit && before != '\0')
                return phraseAt > start ? End(start, phraseAt, phraseInk) : breakAt > start ? End(start, breakAt, breakInk) : End(start, i, ink);
            pen += cell.Advance;
            if (cell.Kind == CellKind.Glyph) ink = pen;
            before = text[i];
        }
        return End(start, text.Length, pen);
    }

    int End(int start, int end, float width)
    {
        if (LineCount == lines.Length) Array.Resize(ref lines, LineCount * 2);
        lines[LineCount++] = new TextLine { Start = start, End = end, Width = width };
        return end;
    }

    /// <summary>Heights follow the largest letters of each line.</summary>
    void Place(float lineSpacing)
    {
        var top = 0f;
        (Width, Height) = (0, 0);
        for (var i = 0; i < LineCount; i++)
        {
            ref var line = ref lines[i];
            Width = Math.Max(Width, line.Width);
            var size = 0f;
            for (var unit = line.Start; unit < line.End; unit++)
                if (cells[unit].Kind != CellKind.None) size = Math.Max(size, cells[unit].Size);
            if (size == 0) size = baseSize;
            line.Top = top;
            line.Height = font.LineHeight(size);
            line.Baseline = top + font.Ascent(size);
            Height = top + line.Height;
            top += line.Height * lineSpacing;
        }
    }
}
