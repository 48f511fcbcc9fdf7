using System;
using System.Buffers;
using System.Numerics;

namespace Engine;

/// <summary>
/// Triangles in the world with one texture, material and mask. Whoever owns a piece keeps it between frames and writes it
/// again only when its mesh, place or colour has changed; the list of a camera merges neighbours into one draw call.
/// </summary>
public sealed class DrawPiece
{
    const float Near = 1 / 64f;

    Vertex[] vertices = [];
    int[] indices = [];

    /// <summary>White if null. Set it before writing the mesh: small pictures share pages.</summary>
    public Texture? Texture { get; set; }

    /// <summary>The default one if null.</summary>
    public Material? Material { get; set; }

    public DrawMask? Mask { get; set; }

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public bool IsEmpty => IndexCount == 0;

    /// <summary>Draws nothing: it is wholly transparent, or has been pressed flat. Its picture then need not be there either.</summary>
    internal bool IsInvisible { get; private set; }

    /// <summary>The most pixels of the page that lie on one unit of the world; 0 when it never has smaller sizes to choose from.</summary>
    internal float Density { get; private set; }

    /// <summary>The box around all vertices, in the world.</summary>
    public Vector3 Min { get; private set; }

    public Vector3 Max { get; private set; }

    /// <summary>Colours premultiplied, texture coordinates those of the page.</summary>
    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, VertexCount);

    internal ReadOnlySpan<int> Indices => indices.AsSpan(0, IndexCount);

    public void Clear() => VertexCount = IndexCount = 0;

    /// <summary>Empties it and leaves its memory to others: what is out of sight needs none.</summary>
    internal void Free()
    {
        Clear();
        if (vertices.Length > 0) ArrayPool<Vertex>.Shared.Return(vertices);
        if (indices.Length > 0) ArrayPool<int>.Shared.Return(indices);
        (vertices, indices) = ([], []);
    }

    /// <summary>Takes a mesh over, moved into the world and multiplied by a colour.</summary>
    public void Write(MeshBuilder mesh, in Matrix4x4 toWorld, Color tint) => Write(mesh.Vertices, mesh.Triangles, toWorld, tint);

    public void Write(ReadOnlySpan<Vertex> mesh, ReadOnlySpan<int> triangles, in Matrix4x4 toWorld, Color tint)
    {
        if (vertices.Length < mesh.Length || indices.Length < triangles.Length)
        {
            Free();
            vertices = ArrayPool<Vertex>.Shared.Rent(mesh.Length);
            indices = ArrayPool<int>.Shared.Rent(triangles.Length);
        }
        triangles.CopyTo(indices);
        VertexCount = mesh.Length;
        IndexCount = triangles.Length;
        VertexWriter.Write(mesh, vertices, toWorld, tint, Texture ?? Texture.White);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        var alpha = 0;
        foreach (ref readonly var vertex in Vertices)
        {
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
            alpha |= vertex.Color.A;
        }
        (Min, Max) = (min, max);
        var size = max - min;
        IsInvisible = alpha == 0 || size.X * size.Y + size.Y * size.Z + size.Z * size.X == 0;
        Density = Texture?.Page is { CanShrink: true } page ? MeasureDensity(page) : 0;
    }

    /// <summary>Whether it is an upright rectangle that hides all that was drawn before.</summary>
    internal bool Covers(View view)
    {
        if (VertexCount != 4 || IndexCount != 6 || !IsUpright(vertices) || !view.IsUpright || Mask != null || !Engine.Material.IsDefault(Material)) return false;
        foreach (ref readonly var vertex in Vertices)
            if (vertex.Color.A < 255) return false;
        if ((Texture ?? Texture.White) is not { Gone: false, Page: { IsOpaque: true, IsAway: false } }) return false;
        return view.Project(Min, out var low) && view.Project(Max, out var high) && low is { X: < Near, Y: < Near } && high.X > view.Pixels.X - Near && high.Y > view.Pixels.Y - Near;
    }

    static bool IsUpright(Vertex[] corners)
    {
        var (a, b, c, d) = (corners[0].Position, corners[1].Position, corners[2].Position, corners[3].Position);
        return a.X == b.X && b.Y == c.Y && c.X == d.X && d.Y == a.Y || a.Y == b.Y && b.X == c.X && c.Y == d.Y && d.X == a.X;
    }

    float MeasureDensity(TexturePage page)
    {
        var size = new Vector2(page.Width, page.Height);
        var most = 0f;
        for (var i = 0; i + 2 < IndexCount; i += 3)
        {
            ref readonly var a = ref vertices[indices[i]];
            ref readonly var b = ref vertices[indices[i + 1]];
            ref readonly var c = ref vertices[indices[i + 2]];
            most = MathF.Max(most, MathF.Max(Share(a, b, size), Share(b, c, size)));
        }
        return MathF.Sqrt(most);
    }

    static float Share(in Vertex from, in Vertex to, Vector2 size)
    {
        var way = (to.Position - from.Position).LengthSquared();
        return way > 0 ? ((to.Uv - from.Uv) * size).LengthSquared() / way : 0;
    }
}
