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
        // Edges that do not fit shrink together.
        var across = Math.Min(1, area.Width / Math.Max(border.Left + border.Right, 1e-6f));
        var down = Math.Min(1, area.Height / Math.Max(border.Bottom + border.Top, 1e-6f));
        Span<float> x = [area.X, area.X + border.Left * across, area.Right - border.Right * across, area.Right];
        Span<float> u = [uv.X, uv.X + uvBorder.Left, uv.Right - uvBorder.Right, uv.Right];
        Span<float> y = [area.Y, area.Y + border.Bottom * down, area.Top - border.Top * down, area.Top];
        Span<float> v = [uv.Y, uv.Y + uvBorder.Bottom, uv.Top - uvBorder.Top, uv.Top];
        Cut(x, u, visible.X, visible.Right);
        Cut(y, v, visible.Y, visible.Top);
        for (var row = 0; row < 3; row++)
        {
            if (y[row + 1] <= y[row]) continue;
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] <= x[column]) continue;
                mesh.AddQuad(
                    Area.Between(new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1])),
                    Area.Between(new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1])),
                    color);
            }
        }
    }

    /// <summary>Moves lines outside the visible part to its ends, with their texture coordinates.</summary>
    static void Cut(Span<float> places, Span<float> texture, float from, float to)
    {
        Span<float> before = stackalloc float[4];
        Span<float> textureBefore = stackalloc float[4];
        places.CopyTo(before);
        texture.CopyTo(textureBefore);
        for (var i = 0; i < 4; i++)
        {
            var place = Math.Clamp(places[i], from, to);
            if (place == places[i]) continue;
            places[i] = place;
            for (var part = 0; part < 3; part++)
            {
                if (place < before[part] || place > before[part + 1] || before[part + 1] <= before[part]) continue;
                texture[i] = textureBefore[part] + (textureBefore[part + 1] - textureBefore[part]) * (place - before[part]) / (before[part + 1] - before[part]);
                break;
            }
        }
    }
}
