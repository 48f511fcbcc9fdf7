using System;
using System.Numerics;

namespace Engine;

/// <summary>
/// Triangles in the world with one texture, material and mask. Whoever owns a piece keeps it between frames and writes it
/// again only when its mesh, place or colour has changed; the list of a camera merges neighbours into one draw call.
/// </summary>
public sealed class DrawPiece
{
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

    /// <summary>The box around all vertices, in the world.</summary>
    public Vector3 Min { get; private set; }

    public Vector3 Max { get; private set; }

    /// <summary>Colours premultiplied, texture coordinates those of the page.</summary>
    internal ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, VertexCount);

    internal ReadOnlySpan<int> Indices => indices.AsSpan(0, IndexCount);

    public void Clear() => VertexCount = IndexCount = 0;

    /// <summary>Takes a mesh over, moved into the world and multiplied by a colour.</summary>
    public void Write(MeshBuilder mesh, in Matrix4x4 toWorld, Color tint) => Write(mesh.Vertices, mesh.Triangles, toWorld, tint);

    public void Write(ReadOnlySpan<Vertex> mesh, ReadOnlySpan<int> triangles, in Matrix4x4 toWorld, Color tint)
    {
        if (vertices.Length < mesh.Length) vertices = new Vertex[Math.Max(mesh.Length, Math.Min(vertices.Length * 2, 1 << 16))];
        if (indices.Length < triangles.Length) indices = new int[Math.Max(triangles.Length, Math.Min(indices.Length * 2, 1 << 16))];
        triangles.CopyTo(indices);
        VertexCount = mesh.Length;
        IndexCount = triangles.Length;
        VertexWriter.Write(mesh, vertices, toWorld, tint, Texture ?? Texture.White);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (ref readonly var vertex in Vertices) (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        (Min, Max) = (min, max);
    }
}
