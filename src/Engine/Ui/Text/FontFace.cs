using System;
using System.Collections.Generic;
using System.Threading;
using SkiaSharp;

namespace Engine;

/// <summary>One font file: which glyphs it has, their measures and outlines. Sizes are in parts of the font size.</summary>
sealed class FontFace : IDisposable
{
    /// <summary>Outlines are read at this size, large enough to lose nothing.</summary>
    public const float Em = 1024;

    static int lastNumber;

    readonly SKTypeface typeface;
    readonly SKFont font;
    readonly Kerning kerning;
    readonly Dictionary<int, ushort> glyphs = [];
    readonly Dictionary<ushort, GlyphMeasure> measures = [];

    FontFace(SKTypeface typeface)
    {
        this.typeface = typeface;
        kerning = new Kerning(typeface);
        font = new SKFont(typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        var metrics = font.Metrics;
        LineHeight = (metrics.Descent - metrics.Ascent + metrics.Leading) / Em;
        Center = FindCenter();
        Number = Interlocked.Increment(ref lastNumber);
    }

    /// <summary>Tells faces apart in keys.</summary>
    public int Number { get; }

    public float LineHeight { get; }

    /// <summary>How far the middle of the letters lies above the base line. Lines are centred on it, so that texts sit well in plates.</summary>
    public float Center { get; }

    /// <summary>Too black already to be made bolder.</summary>
    public bool IsHeavy => typeface.FontWeight >= 800;

    public float Ascent => LineHeight / 2 + Center;

    public static FontFace? Read(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        return SKTypeface.FromData(data) is { } typeface ? new FontFace(typeface) : null;
    }

    /// <summary>0 when the font lacks the character.</summary>
    public ushort Glyph(int codePoint)
    {
        if (glyphs.TryGetValue(codePoint, out var glyph)) return glyph;
        return glyphs[codePoint] = font.GetGlyph(codePoint);
    }

    public GlyphMeasure Measure(ushort glyph)
    {
        if (measures.TryGetValue(glyph, out var known)) return known;
        Span<ushort> one = [glyph];
        Span<float> width = stackalloc float[1];
        Span<SKRect> box = stackalloc SKRect[1];
        font.GetGlyphWidths(one, width, box);
        return measures[glyph] = new GlyphMeasure(width[0] / Em, box[0].Left / Em, -box[0].Bottom / Em, box[0].Right / Em, -box[0].Top / Em);
    }

    /// <summary>What the pair of glyphs adds to the advance of the left one.</summary>
    public float Kern(ushort left, ushort right) => kerning.Between(left, right);

    /// <summary>The outline at size <see cref="Em"/>, y downwards. May be read on any thread.</summary>
    public SKPath? Outline(ushort glyph)
    {
        using var own = new SKFont(typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        return own.GetGlyphPath(glyph);
    }

    float FindCenter()
    {
        foreach (var sample in (ReadOnlySpan<int>)['国', 'H'])
        {
            if (Glyph(sample) is not (> 0 and var glyph)) continue;
            var box = Measure(glyph);
            return (box.Bottom + box.Top) / 2;
        }
        return 0.35f;
    }

    public void Dispose()
    {
        font.Dispose();
        typeface.Dispose();
    }
}
