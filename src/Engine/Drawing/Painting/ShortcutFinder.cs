using System;
using System.Numerics;

namespace Engine;

/// <summary>Finds out which <see cref="Shortcuts"/> something allows.</summary>
static class ShortcutFinder
{
    /// <summary>The device takes the half size from here on; up to here the full one looks sharper, and does not flicker.</summary>
    public const float FullSizeUpTo = 1.75f;

    /// <summary>Larger meshes are not examined.</summary>
    const int MostVertices = 16;

    const float Near = 1 / 64f;

    /// <summary>Those of the wanted ones that a piece allows.</summary>
    public static Shortcuts Find(DrawPiece piece, TexturePage page, View view, Shortcuts wanted)
    {
        if (!view.IsUpright) wanted &= Shortcuts.Opaque;
        if (piece.Density * page.Fineness > FullSizeUpTo * view.PixelsPerUnit) wanted &= ~(Shortcuts.FullSize | Shortcuts.WholePixels);
        if (piece.VertexCount > MostVertices) wanted &= Shortcuts.FullSize;
        if ((wanted & Shortcuts.Opaque) != 0 && !(page.IsOpaque && IsOpaque(piece.Vertices))) wanted &= ~Shortcuts.Opaque;
        if ((wanted & Shortcuts.WholePixels) != 0 && !HasWholePixels(piece.Vertices, page, view)) wanted &= ~Shortcuts.WholePixels;
        return wanted;
    }

    /// <summary>Those that a large picture with four corners allows, however the camera sees it.</summary>
    public static Shortcuts Find(ReadOnlySpan<Vertex> corners, TexturePage page, View view)
    {
        var found = page.IsOpaque && IsOpaque(corners) ? Shortcuts.Opaque : Shortcuts.None;
        Span<Vector2> pixels = stackalloc Vector2[4];
        for (var i = 0; i < 4; i++)
            if (!view.Project(corners[i].Position, out pixels[i])) return found;
        // Seen at an angle, its far end is smaller than its near one.
        if ((pixels[0] + pixels[2] - pixels[1] - pixels[3]).LengthSquared() > 1) return found;
        var size = new Vector2(page.RealWidth, page.RealHeight);
        for (var i = 0; i < 2; i++)
            if (((corners[i + 1].Uv - corners[i].Uv) * size).Length() > FullSizeUpTo * (pixels[i + 1] - pixels[i]).Length()) return found;
        return found | (HasWholePixels(corners, page, view) ? Shortcuts.FullSize | Shortcuts.WholePixels : Shortcuts.FullSize);
    }

    static bool IsOpaque(ReadOnlySpan<Vertex> vertices)
    {
        foreach (ref readonly var vertex in vertices)
            if (vertex.Color.A < 255) return false;
        return true;
    }

    /// <summary>Whether all corners lie the same whole number of pixels away from their place in the page.</summary>
    static bool HasWholePixels(ReadOnlySpan<Vertex> vertices, TexturePage page, View view)
    {
        var size = new Vector2(page.RealWidth, page.RealHeight);
        var first = Vector2.Zero;
        for (var i = 0; i < vertices.Length; i++)
        {
            if (!view.Project(vertices[i].Position, out var pixel)) return false;
            var way = pixel - vertices[i].Uv * size;
            if (i == 0) first = new Vector2(MathF.Round(way.X), MathF.Round(way.Y));
            if (MathF.Abs(way.X - first.X) > Near || MathF.Abs(way.Y - first.Y) > Near) return false;
        }
        return true;
    }
}
