using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Draws a picture within its own outline, or within a polygon that callers move.</summary>
public class ShavedImage : Graphic
{
    [Layout("sprite")] Sprite? picture = null;

    /// <summary>In parts of the rectangle, seen from its pivot. Three or more replace the outline. After changing them call <see cref="Graphic.MarkVertices"/>.</summary>
    [Layout] public Vector2[] overrideVertices { get; private set; } = [];

    public Sprite? sprite => picture.OrNull();

    public override Texture? MainTexture => sprite?.Texture;

    /// <summary>Seen when the picture is next built.</summary>
    public void ReplaceSprite(Sprite? sprite) => picture = sprite;

    public void SetNativeSize()
    {
        if (sprite == null) Debug.LogWarning("sprite刺さってないのでできない");
        else if (Rect.AnchorMin != Rect.AnchorMax) Debug.LogWarning("自動伸縮あるとできない");
        else Rect.SizeDelta = sprite.Size;
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        if (sprite is not { } shown) return;
        var (size, pivot) = (Rect.SizeDelta, Rect.Pivot);
        if (overrideVertices.Length >= 3)
        {
            var whole = shown.Uv;
            foreach (var point in overrideVertices) mesh.Add(size * point, Color, whole.Min + (pivot + point) * whole.Size);
            for (var i = 2; i < overrideVertices.Length; i++) mesh.AddTriangle(0, i - 1, i);
            return;
        }
        for (var i = 0; i < shown.Vertices.Length; i++)
        {
            var place = (shown.Pivot + shown.PixelsPerUnit * shown.Vertices[i]) / shown.Size;
            mesh.Add(size * (place - pivot), Color, shown.Uvs[i]);
        }
        for (var i = 0; i < shown.Triangles.Length; i += 3) mesh.AddTriangle(shown.Triangles[i], shown.Triangles[i + 1], shown.Triangles[i + 2]);
    }
}
