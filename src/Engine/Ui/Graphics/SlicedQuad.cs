using System;
using System.Numerics;

namespace Engine;

/// <summary>A stretched picture whose edges keep their size, of which only a part may show.</summary>
static class SlicedQuad
{
    /// <param name="mesh">Gets up to nine quads.</param>
    /// <param name="visible">The part of the area that shows.</param>
    /// <param name="area">The whole picture.</param>
    /// <param name="uv">The whole picture in its texture.</param>
    /// <param name="border">Edges on the canvas.</param>
    /// <param name="uvBorder">The same edges in the texture.</param>
    /// <param name="color">Of all vertices.</param>
    public static void Add(MeshBuilder mesh, in Area visible, in Area area, in Area uv, Border border, in Border uvBorder, Color32 color)
    {
        Span<Part> columns = stackalloc Part[3];
        Span<Part> rows = stackalloc Part[3];
        Split(columns, area.X, area.Right, border.Left, border.Right, uv.X, uv.Right, uvBorder.Left, uvBorder.Right, visible.X, visible.Right);
        Split(rows, area.Y, area.Top, border.Bottom, border.Top, uv.Y, uv.Top, uvBorder.Bottom, uvBorder.Top, visible.Y, visible.Top);
        foreach (ref readonly var row in rows)
        {
            if (row.To <= row.From) continue;
            foreach (ref readonly var column in columns)
            {
                if (column.To <= column.From) continue;
                mesh.AddQuad(
                    Area.Between(new Vector2(column.From, row.From), new Vector2(column.To, row.To)),
                    Area.Between(new Vector2(column.TextureFrom, row.TextureFrom), new Vector2(column.TextureTo, row.TextureTo)),
                    color);
            }
        }
    }

    /// <summary>Edge, middle and edge along one axis, as far as they lie between <paramref name="from"/> and <paramref name="to"/>.</summary>
    static void Split(
        Span<Part> parts, float start, float end, float first, float last, float texture, float textureEnd, float textureFirst, float textureLast, float from, float to)
    {
        var edges = first + last;
        // Edges that do not fit shrink together.
        var shrink = Math.Min(1, (end - start) / Math.Max(edges, 1e-6f));
        var (a, b) = (start + first * shrink, end - last * shrink);
        var (u, v) = (texture + textureFirst, textureEnd - textureLast);
        parts[0] = new Part(start, a, texture, u).Cut(from, to);
        parts[2] = new Part(b, end, v, textureEnd).Cut(from, to);
        if (edges > 0)
        {
            // A middle that has less room than it wants is cropped: squeezed in one direction it would blur in both.
            var surplus = Math.Max(0, v - u - (b - a) * (textureFirst + textureLast) / edges) / 2;
            (u, v) = (u + surplus, v - surplus);
        }
        parts[1] = new Part(a, b, u, v).Cut(from, to);
    }

    readonly record struct Part(float From, float To, float TextureFrom, float TextureTo)
    {
        public Part Cut(float from, float to)
        {
            var (start, end) = (Math.Max(From, from), Math.Min(To, to));
            if (start == From && end == To || end <= start) return this with { From = start, To = end };
            var slope = (TextureTo - TextureFrom) / (To - From);
            return new Part(start, end, TextureFrom + (start - From) * slope, TextureFrom + (end - From) * slope);
        }
    }
}
