using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A polygon filled with a picture or a pattern. It is touched only where it is.</summary>
public partial class UIMeshPolygon : Graphic, IHitFilter
{
    /// <summary>Seen from the middle of the rectangle.</summary>
    [Layout("vertices")] Vector2[] corners = [new(-100, 100), new(100, 100), new(100, -100), new(-100, -100)];

    [Layout] Sprite? sprite = null;
    [Layout] Texture? tilingTexture = null;
    [Layout] Vector2 originalTilingTextureSize = default;
    [Layout] bool shouldDraw = true;

    int[] triangleIndices = [];

    public Vector2[] vertices
    {
        get => corners;
        set
        {
            corners = value;
            MarkVertices();
        }
    }

    public override Texture? MainTexture => sprite.OrNull()?.Texture ?? tilingTexture.OrNull();

    public void ReplaceSprite(Sprite? sprite)
    {
        (this.sprite, tilingTexture) = (sprite, null);
        MarkAll();
    }

    /// <param name="texture">Repeats; its sides are powers of two.</param>
    /// <param name="originalTextureSize">The size of one repeat; a 0 takes that of the texture.</param>
    public void SetTilingTexture(Texture? texture, Vector2 originalTextureSize)
    {
        (sprite, tilingTexture, originalTilingTextureSize) = (null, texture, originalTextureSize);
        MarkAll();
    }

    /// <summary>Moves and sizes the rectangle so that it just holds the polygon, which stays where it is.</summary>
    public void SetPositionCenter()
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners) (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        var middle = (min + max) / 2;
        Rect.SizeDelta = max - min;
        Rect.LocalPosition += new Vector3(middle, 0);
        for (var i = 0; i < corners.Length; i++) corners[i] -= middle;
        MarkVertices();
    }

    public bool Accepts(Vector2 point, Camera? camera)
    {
        if (!Rect.ScreenToLocal(point, camera, out var place)) return false;
        place -= Rect.CenterOffset();
        for (var i = 0; i < triangleIndices.Length; i += 3)
            if (IsPointInTriangle(place, corners[triangleIndices[i]], corners[triangleIndices[i + 1]], corners[triangleIndices[i + 2]])) return true;
        return false;
    }

    protected override void BuildMesh(MeshBuilder mesh)
    {
        triangleIndices = new Triangulator(corners).Triangulate();
        if (!shouldDraw) return;
        var offset = Rect.CenterOffset();
        var (middle, perUnit) = UvRule();
        foreach (var corner in corners) mesh.Add(corner + offset, Color, middle + corner * perUnit);
        for (var i = 0; i < triangleIndices.Length; i += 3) mesh.AddTriangle(triangleIndices[i], triangleIndices[i + 1], triangleIndices[i + 2]);
    }

    /// <summary>The place in the texture of the polygon's middle, and how far a unit leads from there.</summary>
    (Vector2 Middle, Vector2 PerUnit) UvRule()
    {
        var scale = new Vector2(Rect.LocalScale.X, Rect.LocalScale.Y);
        if (sprite.OrNull() is { } picture) return (picture.Uv.Center, scale * picture.Uv.Size / Rect.SizeDelta);
        if (tilingTexture.OrNull() is not { } pattern) return (new Vector2(0.5f), scale);
        Debug.Assert(BitOperations.IsPow2(pattern.Width), $"幅が2羃じゃない {pattern.Width} {pattern.Name}");
        Debug.Assert(BitOperations.IsPow2(pattern.Height), $"高さが2羃じゃない{pattern.Height} {pattern.Name}");
        Debug.Assert(pattern.Wrap == TextureWrap.Repeat, "WrapModeがRepeatじゃない");
        return (new Vector2(0.5f), scale / originalTilingTextureSize.OrSizeOf(pattern));
    }

    /// <summary>Points on an edge lie outside.</summary>
    static bool IsPointInTriangle(Vector2 point, Vector2 a, Vector2 b, Vector2 c)
    {
        var (first, second, third) = (Side(a, b, point), Side(b, c, point), Side(c, a, point));
        return first > 0 && second > 0 && third > 0 || first < 0 && second < 0 && third < 0;
    }

    static float Side(Vector2 from, Vector2 to, Vector2 point) => (to.X - from.X) * (point.Y - to.Y) - (to.Y - from.Y) * (point.X - to.X);
}
