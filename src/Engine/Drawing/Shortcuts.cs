using System;
using System.Numerics;

namespace Engine;

/// <summary>What the device may leave out for a batch without changing a pixel. Each piece can only take some away.</summary>
[Flags]
enum Shortcuts
{
    None = 0,

    /// <summary>Nothing is shown so small that a smaller size of the picture is wanted.</summary>
    FullSize = 1,

    /// <summary>Every pixel of the picture lies on one of the target: nothing to mix.</summary>
    WholePixels = 2,

    /// <summary>Nothing shines through.</summary>
    Opaque = 4,

    All = FullSize | WholePixels | Opaque,
}

static class ShortcutFinder
{
    /// <summary>The device takes the half size from here on; up to here the full one looks the same.</summary>
    const float FullSizeUpTo = 1.41f;

    /// <summary>Larger meshes are not examined.</summary>
    const int MostVertices = 16;

    const float Near = 1 / 64f;

    /// <summary>Those of the wanted ones that a piece allows.</summary>
    public static Shortcuts Find(DrawPiece piece, TexturePage page, View view, Shortcuts wanted)
    {
        if (!view.IsUpright) wanted &= Shortcuts.Opaque;
        if (piece.Density > FullSizeUpTo * view.PixelsPerUnit) wanted &= ~(Shortcuts.FullSize | Shortcuts.WholePixels);
        if (!page.IsOpaque) wanted &= ~Shortcuts.Opaque;
        if (piece.VertexCount > MostVertices) wanted &= Shortcuts.FullSize;
        if ((wanted & Shortcuts.Opaque) != 0 && !IsOpaque(piece.Vertices)) wanted &= ~Shortcuts.Opaque;
        if ((wanted & Shortcuts.WholePixels) != 0 && !HasWholePixels(piece.Vertices, page, view)) wanted &= ~Shortcuts.WholePixels;
        return wanted;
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
        var size = new Vector2(page.Width, page.Height);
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
