using System.Numerics;

namespace Engine;

/// <summary>A picture that follows its bone.</summary>
public sealed class RegionAttachment(string name, string path) : PictureAttachment(name, path)
{
    /// <summary>Corners in the coordinates of the bone: lower left, upper left, upper right, lower right.</summary>
    internal readonly Vector2[] Corners = new Vector2[4];

    /// <summary>Texture coordinates of the corners.</summary>
    internal readonly Vector2[] Uvs = new Vector2[4];

    /// <summary>The middle of the picture.</summary>
    public float X { get; init; }

    public float Y { get; init; }

    public float Rotation { get; init; }

    public float ScaleX { get; init; } = 1;

    public float ScaleY { get; init; } = 1;

    /// <summary>0 = as large as the picture.</summary>
    public float Width { get; init; }

    public float Height { get; init; }

    /// <summary>Units for each pixel of a picture that gives its own size.</summary>
    public float PixelSize { get; init; } = 1;

    public override Attachment Clone()
    {
        var copy = new RegionAttachment(Name, Path)
        {
            Color = Color, X = X, Y = Y, Rotation = Rotation, ScaleX = ScaleX, ScaleY = ScaleY, Width = Width, Height = Height, PixelSize = PixelSize,
        };
        copy.Region = Region;
        return copy;
    }

    private protected override void Fit(AtlasRegion fitted)
    {
        var width = Width > 0 ? Width : fitted.OriginalWidth * PixelSize;
        var height = Height > 0 ? Height : fitted.OriginalHeight * PixelSize;
        var unit = new Vector2(width / fitted.OriginalWidth, height / fitted.OriginalHeight);
        // The region may be the picture without its empty edges.
        var min = new Vector2(-width, -height) / 2 + new Vector2(fitted.OffsetX, fitted.OffsetY) * unit;
        var max = min + new Vector2(fitted.Width, fitted.Height) * unit;
        var place = Bone.Matrix(X, Y, Rotation, ScaleX, ScaleY);
        Corners[0] = Vector2.Transform(min, place);
        Corners[1] = Vector2.Transform(new Vector2(min.X, max.Y), place);
        Corners[2] = Vector2.Transform(max, place);
        Corners[3] = Vector2.Transform(new Vector2(max.X, min.Y), place);
        fitted.GetCorners(Uvs);
    }
}
