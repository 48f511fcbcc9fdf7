using System.Numerics;

namespace Engine;

/// <summary>What is known of a picture before its pixels are read. Sizes in pixels.</summary>
public sealed record PictureInfo(int Width, int Height)
{
    public PictureBorder Border { get; init; }

    /// <summary>Share of width and height, from the bottom left corner.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>The texture repeats; such a picture always has pixels of its own.</summary>
    public bool Tiles { get; init; }

    /// <summary>Stored pixels for each of its pixels, in each direction: for windows that are larger than the stage.</summary>
    public int Density { get; init; } = 1;

    /// <summary>Index in <see cref="PackFile.Pages"/>, or -1 when the picture has pixels of its own.</summary>
    public int Page { get; init; } = -1;

    /// <summary>Left edge in the page.</summary>
    public int PageX { get; init; }

    /// <summary>Upper edge in the page, whose first row is the top one.</summary>
    public int PageY { get; init; }
}
