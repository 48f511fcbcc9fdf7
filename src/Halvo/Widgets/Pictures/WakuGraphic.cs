using System;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>A band along pairs of points, open or closed, with soft edges.</summary>
public class WakuGraphic : Graphic
{
    /// <summary>The band itself, then its soft edges outside and inside: which two points of each pair they lie between.</summary>
    static readonly (int, int)[] strips = [(0, 2), (0, 1), (2, 3)];

    /// <summary>The band has the colour of its middle.</summary>
    [Layout] Sprite? sprite = null;

    /// <summary>The last pair joins the first.</summary>
    [Layout] bool isClosed = false;

    [Layout] float antialiasWidth = 1;

    [Layout] VertexPair[] vertices = [];

    public override Texture? MainTexture => sprite.OrNull()?.Texture;

    protected override void BuildMesh(MeshBuilder mesh)
    {
        var count = vertices.Length;
        if (count < 2) return;
        var uv = sprite.OrNull()?.Uv.Center ?? Vector2.Zero;
        for (var i = 0; i < count; i++)
        {
            var (before, here, next) = (vertices[(i + count - 1) % count], vertices[i], vertices[(i + 1) % count]);
            AddEdge(mesh, here.outer, CalcOutwardVector(here.outer, before.outer, next.outer, here.inner - here.outer), uv);
            AddEdge(mesh, here.inner, CalcOutwardVector(here.inner, before.inner, next.inner, here.outer - here.inner), uv);
        }
        for (var i = 0; i < count - 1; i++) Join(mesh, 4 * i, 4 * i + 4);
        if (isClosed) Join(mesh, 4 * (count - 1), 0);
    }

    void AddEdge(MeshBuilder mesh, Vector2 point, Vector2 outward, Vector2 uv)
    {
        var place = Rect.SizeDelta * point;
        mesh.Add(place, Color, uv);
        mesh.Add(place + outward, Color.WithAlpha(0), uv);
    }

    static void Join(MeshBuilder mesh, int from, int to)
    {
        foreach (var (a, b) in strips)
        {
            mesh.AddTriangle(from + a, from + b, to + a);
            mesh.AddTriangle(from + b, to + a, to + b);
        }
    }

    /// <summary>Out of a corner, so long that the soft edge has the same width on both sides of it.</summary>
    Vector2 CalcOutwardVector(Vector2 point, Vector2 before, Vector2 next, Vector2 inward)
    {
        var toBefore = Normalized(before - point);
        var middle = Normalized(toBefore + Normalized(next - point));
        var along = Vector2.Dot(toBefore, middle);
        var sine = MathF.Sqrt(MathF.Max(0, 1 - along * along));
        if (sine < 0.000001f) return Vector2.Zero;
        if (Vector2.Dot(middle, inward) >= 0) middle = -middle;
        return middle * antialiasWidth / sine;
    }

    static Vector2 Normalized(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);

    /// <summary>In parts of the rectangle, seen from its pivot.</summary>
    public sealed class VertexPair
    {
        [Layout] public Vector2 outer;
        [Layout] public Vector2 inner;
    }
}
