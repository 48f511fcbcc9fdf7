using System.Collections.Generic;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A polygon filled with a picture or a pattern. It is touched only where it is.</summary>
public class UIMeshPolygon : Graphic, IHitFilter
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

    /// <summary>Cuts a polygon into triangles, ear by ear.</summary>
    public sealed class Triangulator(IEnumerable<Vector2> points)
    {
        readonly List<Vector2> m_points = [.. points];

        /// <summary>Three numbers of points for each triangle. An outline that crosses itself gives what was found until then.</summary>
        public int[] Triangulate()
        {
            var found = new List<int>();
            var count = m_points.Count;
            if (count < 3) return [];
            var left = new List<int>(count);
            var isForward = Area() > 0;
            for (var i = 0; i < count; i++) left.Add(isForward ? i : count - 1 - i);
            var budget = 2 * count;
            for (var v = count - 1; left.Count > 2;)
            {
                if (budget-- <= 0) break;
                var u = v >= left.Count ? 0 : v;
                v = u + 1 >= left.Count ? 0 : u + 1;
                var w = v + 1 >= left.Count ? 0 : v + 1;
                if (!Snip(u, v, w, left)) continue;
                found.AddRange([left[u], left[v], left[w]]);
                left.RemoveAt(v);
                budget = 2 * left.Count;
            }
            found.Reverse();
            return [.. found];
        }

        float Area()
        {
            var area = 0f;
            for (int i = 0, before = m_points.Count - 1; i < m_points.Count; before = i++)
                area += m_points[before].X * m_points[i].Y - m_points[i].X * m_points[before].Y;
            return area / 2;
        }

        /// <summary>Whether a corner can be cut off without touching another one.</summary>
        bool Snip(int u, int v, int w, List<int> left)
        {
            var (a, b, c) = (m_points[left[u]], m_points[left[v]], m_points[left[w]]);
            if (Cross(b - a, c - a) < float.Epsilon) return false;
            for (var i = 0; i < left.Count; i++)
                if (i != u && i != v && i != w && InsideTriangle(a, b, c, m_points[left[i]])) return false;
            return true;
        }

        static bool InsideTriangle(Vector2 a, Vector2 b, Vector2 c, Vector2 point) =>
            Cross(a - c, point - c) >= 0 && Cross(c - b, point - b) >= 0 && Cross(b - a, point - a) >= 0;

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}
