using System;
using SkiaSharp;

namespace Engine;

/// <summary>Draws outlines of letters as coverage. Without hinting: shapes are the designer's at every size.</summary>
static class GlyphPainter
{
    const float Slant = 0.2f;

    /// <summary>The smallest box of whole pixels that holds the glyph with one clear pixel around it.</summary>
    public static (int Left, int Bottom, int Width, int Height) Box(in GlyphLook look)
    {
        var measure = look.Face.Measure(look.Glyph);
        if (measure.Right <= measure.Left || measure.Top <= measure.Bottom) return default;
        var (across, up) = (look.Size * look.Squeeze, look.Size);
        var grow = (look.Stroke + Thickening(look)) / 2 + 1;
        var lean = look.Slanted ? Slant * across : 0;
        var left = (int)MathF.Floor(measure.Left * across + look.Phase - grow + Math.Min(0, measure.Bottom * lean));
        var right = (int)MathF.Ceiling(measure.Right * across + look.Phase + grow + Math.Max(0, measure.Top * lean));
        var bottom = (int)MathF.Floor(measure.Bottom * up - grow);
        var top = (int)MathF.Ceiling(measure.Top * up + grow);
        return (left, bottom, right - left, top - bottom);
    }

    /// <summary>Coverage of a glyph in its box, the top row first. May run on any thread.</summary>
    public static unsafe void Paint(in GlyphLook look, int left, int bottom, int width, int height, Span<byte> coverage)
    {
        coverage.Clear();
        using var outline = look.Face.Outline(look.Glyph);
        if (outline == null) return;
        var up = look.Size / FontFace.Em;
        var across = up * look.Squeeze;
        var toCell = new SKMatrix(across, look.Slanted ? -Slant * across : 0, look.Phase - left, 0, up, height + bottom, 0, 0, 1);
        outline.Transform(toCell);
        fixed (byte* start = coverage)
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Alpha8), (nint)start, width);
            using var paint = new SKPaint { IsAntialias = true };
            var stroke = look.Stroke + Thickening(look);
            if (stroke > 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = stroke;
                paint.StrokeJoin = SKStrokeJoin.Round;
                paint.StrokeCap = SKStrokeCap.Round;
            }
            surface.Canvas.DrawPath(outline, paint);
            surface.Canvas.Flush();
        }
    }

    static float Thickening(in GlyphLook look) => look.Thick ? look.Size / 16 : 0;
}
