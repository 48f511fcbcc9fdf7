using System;
using System.Numerics;

namespace Engine;

/// <summary>Where and how sharply a laid out text is drawn.</summary>
readonly record struct TextPlacing(Area Box, Align Align, Vector2 PixelsPerUnit, float Shrink, int LastLine)
{
    /// <summary>The top of the first line.</summary>
    public float Top(TextLayout layout)
    {
        var lines = layout.Lines;
        var height = LastLine < lines.Length - 1 ? lines[LastLine].Top + lines[LastLine].Height : layout.Height;
        return Box.Top - (Box.Height - height * Shrink) * (1 - Align.Up());
    }

    public float Start(in TextLine line) => Box.X + (Box.Width - line.Width * Shrink) * Align.Across();
}

/// <summary>Turns a laid out text into quads, one for each UTF-16 unit, from pictures of the right size.</summary>
static class TextQuads
{
    /// <summary>The picture page of a quad stands before the point of its texture coordinates; outlines come before letters.</summary>
    public const int LetterLayer = 16;

    /// <summary>The corner that holds the text: it is put on whole pixels, and letters keep their distance from it.</summary>
    public static Vector2 Corner(in Area box, Align align) =>
        new(align.Across() == 1 ? box.Right : box.X, align.Up() == 0 ? box.Y : box.Top);

    /// <param name="mesh">Gets the quads.</param>
    /// <param name="layout">The text.</param>
    /// <param name="placing">Where to.</param>
    /// <param name="color">For letters without a colour of their own; its alpha counts for all.</param>
    /// <param name="outline">Width of the line around the letters in canvas units; 0 draws the letters.</param>
    /// <param name="outlineColor">Of that line.</param>
    public static void Add(MeshBuilder mesh, TextLayout layout, in TextPlacing placing, Color32 color, float outline = 0, Color32 outlineColor = default)
    {
        var (box, align, pixels, shrink, lastLine) = placing;
        var corner = Corner(box, align);
        var cells = layout.Cells;
        var lines = layout.Lines;
        var top = placing.Top(layout);
        var letter = color;
        for (var number = 0; number < lines.Length; number++)
        {
            ref readonly var line = ref lines[number];
            var start = placing.Start(line);
            var baseline = MathF.Round((top - line.Baseline * shrink - corner.Y) * pixels.Y);
            for (var i = line.Start; i < line.End; i++)
            {
                ref readonly var cell = ref cells[i];
                var pen = start + cell.X * shrink;
                var size = cell.Size * shrink * pixels.Y;
                if (cell.Kind != CellKind.Glyph || number > lastLine || size < 0.5f)
                {
                    AddEmpty(mesh, new Vector2(pen, corner.Y + baseline / pixels.Y));
                    continue;
                }
                if (cell.HasColor) letter = cell.Color with { A = (byte)((cell.Color.A * color.A + 127) / 255) };
                else letter = color;
                var shade = outline > 0 ? outlineColor with { A = (byte)((outlineColor.A * letter.A + 127) / 255) } : letter;
                AddGlyph(mesh, cell, new Vector2((pen - corner.X) * pixels.X, baseline), size, corner, pixels, outline * shrink, shade);
            }
        }
    }

    static void AddGlyph(MeshBuilder mesh, in TextCell cell, Vector2 pen, float size, Vector2 corner, Vector2 pixels, float outline, Color32 color)
    {
        // Small letters stand on quarters or halves of pixels, so that their distances are even; large ones on whole pixels.
        var steps = size < 20 ? 4 : size < 40 ? 2 : 1;
        var place = MathF.Round(pen.X * steps);
        var whole = MathF.Floor(place / steps);
        var phase = (int)(place - whole * steps) * (GlyphLook.PhaseSteps / steps);
        var squeeze = pixels.X / pixels.Y;
        var look = new GlyphLook(cell.Face!, cell.Glyph, size, squeeze, phase, outline * pixels.Y, cell.Thick, cell.Slanted);
        var picture = GlyphAtlas.Find(look);
        if (picture.IsEmpty)
        {
            AddEmpty(mesh, corner + pen / pixels);
            return;
        }
        var magnified = size / look.Size is > 1.05f and var more ? more : 1;
        var from = corner + new Vector2(whole + picture.Left * magnified, pen.Y + picture.Bottom * magnified) / pixels;
        var extent = new Vector2(picture.Width, picture.Height) * magnified / pixels;
        var layer = outline > 0 ? 0 : LetterLayer;
        mesh.AddQuad(Area.Between(from, from + extent), picture.Uv with { X = picture.Uv.X + layer + picture.Page }, color);
    }

    static void AddEmpty(MeshBuilder mesh, Vector2 place) =>
        mesh.AddQuad(new Area(place.X, place.Y, 0, 0), new Area(LetterLayer, 0, 0, 0), default);
}
