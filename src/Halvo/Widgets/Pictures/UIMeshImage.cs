using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A window onto a texture: as much of it as fits, or its pattern again and again.</summary>
public class UIMeshImage : Graphic
{
    [Layout] Texture? texture = null;

    /// <summary>Where the middle of the window lies, seen from the middle of the texture, in its pixels.</summary>
    [Layout] public Vector2 clipPosition { get; private set; }

    [Layout] DisplayType displayType = DisplayType.Simple;

    /// <summary>The size for which the places count; a 0 takes that of the texture.</summary>
    [Layout] Vector2 originalTextureSize = default;

    public enum DisplayType
    {
        Simple = 1,
        Tile = 2,
    }

    public override Texture? MainTexture => texture.OrNull();

    public void SetTexture(Texture? texture)
    {
        this.texture = texture;
        MarkAll();
    }

    public void SetTexture(Texture? texture, Vector2 clipPosition, Vector2 clipSize)
    {
        this.clipPosition = clipPosition;
        Rect.SizeDelta = clipSize;
        SetTexture(texture);
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        var half = Rect.Size / 2;
        ReadOnlySpan<Vector2> corners = [new(-half.X, half.Y), half, new(half.X, -half.Y), -half];
        foreach (var corner in corners) AddCorner(mesh, corner);
        mesh.AddTriangle(0, 1, 2);
        mesh.AddTriangle(2, 3, 0);
    }

    void AddCorner(MeshBuilder mesh, Vector2 place)
    {
        var size = originalTextureSize.OrSizeOf(texture);
        place = displayType switch
        {
            DisplayType.Simple => Vector2.Clamp(place, -clipPosition - size / 2, size / 2 - clipPosition),
            DisplayType.Tile => place,
            _ => throw new InvalidOperationException("Undefined Display Type."),
        };
        mesh.Add(place + Rect.CenterOffset(), Color, (place + clipPosition + size / 2) / size);
    }
}
