using System;
using System.Numerics;

namespace Engine;

/// <summary>A picture stretched over triangles, whose corners follow one bone or several.</summary>
public sealed class MeshAttachment(string name, string path) : PictureAttachment(name, path)
{
    /// <summary>What one bone adds to a corner: the place in its own coordinates, and its share.</summary>
    public readonly record struct Weight(int Bone, Vector2 Position, float Share);

    /// <summary>Corners in the coordinates of the slot's bone; only their number counts when there are weights.</summary>
    public Vector2[] Points { get; init; } = [];

    /// <summary>Place of the corners in the whole picture, 0 to 1 from its lower left corner.</summary>
    public Vector2[] PictureUvs { get; init; } = [];

    public ushort[] Triangles { get; init; } = [];

    /// <summary>All weights, corner by corner; null when the slot's bone alone moves the mesh.</summary>
    public Weight[]? Weights { get; init; }

    /// <summary>How many weights each corner has.</summary>
    public byte[]? WeightCounts { get; init; }

    /// <summary>Texture coordinates of the corners.</summary>
    internal Vector2[] Uvs { get; private set; } = [];

    public override Attachment Clone()
    {
        var copy = new MeshAttachment(Name, Path) { Color = Color, Points = Points, PictureUvs = PictureUvs, Triangles = Triangles, Weights = Weights, WeightCounts = WeightCounts };
        copy.Region = Region;
        return copy;
    }

    private protected override void Fit(AtlasRegion fitted) => Uvs = Array.ConvertAll(PictureUvs, fitted.At);
}
