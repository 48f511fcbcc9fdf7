using System;
using System.Numerics;

namespace Engine;

/// <summary>The part of a page that holds one picture.</summary>
public sealed class AtlasRegion(AtlasPage page, string name)
{
    public AtlasPage Page { get; } = page;

    public string Name { get; } = name;

    /// <summary>Left, top, right and bottom edge in the page: 0 to 1, from its lower left corner.</summary>
    public float U { get; init; }

    public float V { get; init; }

    public float U2 { get; init; }

    public float V2 { get; init; }

    /// <summary>In pixels.</summary>
    public float Width { get; init; }

    public float Height { get; init; }

    /// <summary>The picture before its empty edges were cut off.</summary>
    public float OriginalWidth
    {
        get => field > 0 ? field : Math.Max(Width, 1e-6f);
        init;
    }

    public float OriginalHeight
    {
        get => field > 0 ? field : Math.Max(Height, 1e-6f);
        init;
    }

    /// <summary>What was cut off on the left and at the bottom.</summary>
    public float OffsetX { get; init; }

    public float OffsetY { get; init; }

    /// <summary>From a place in the whole picture to one in the page.</summary>
    internal Vector2 At(Vector2 place)
    {
        var x = (place.X * OriginalWidth - OffsetX) / Width;
        var y = (place.Y * OriginalHeight - OffsetY) / Height;
        return new Vector2(U + (U2 - U) * x, V2 + (V - V2) * y);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    internal void GetCorners(Vector2[] uvs) =>
        (uvs[0], uvs[1], uvs[2], uvs[3]) = (new Vector2(U, V2), new Vector2(U, V), new Vector2(U2, V), new Vector2(U2, V2));
}
