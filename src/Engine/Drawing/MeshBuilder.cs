using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Vertices and triangles that grow without garbage: cleared and filled again, the arrays stay.</summary>
public sealed class MeshBuilder
{
    Vertex[] vertices = [];
    int[] indices = [];
    int vertexCount;
    int indexCount;

    public int VertexCount => vertexCount;

    public bool IsEmpty => indexCount == 0;

    public Span<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Three numbers of vertices for each triangle.</summary>
    public Span<int> Triangles => indices.AsSpan(0, indexCount);

    public void Clear() => vertexCount = indexCount = 0;

    /// <summary>Adds a vertex and returns its number.</summary>
    public int Add(Vector3 position, Color32 color, Vector2 uv)
    {
        if (vertexCount == vertices.Length) Array.Resize(ref vertices, Math.Max(4, vertexCount * 2));
        vertices[vertexCount] = new Vertex(position, color, uv);
        return vertexCount++;
    }

    public int Add(Vector2 position, Color32 color, Vector2 uv) => Add(new Vector3(position, 0), color, uv);

    public void AddTriangle(int a, int b, int c)
    {
        if (indexCount + 3 > indices.Length) Array.Resize(ref indices, Math.Max(6, indices.Length * 2));
        indices[indexCount++] = a;
        indices[indexCount++] = b;
        indices[indexCount++] = c;
    }

    /// <summary>An upright rectangle: four vertices from the lower left corner clockwise.</summary>
    public void AddQuad(in Area area, in Area uv, Color32 color)
    {
        var first = Add(area.Min, color, uv.Min);
        Add(new Vector2(area.X, area.Top), color, new Vector2(uv.X, uv.Top));
        Add(area.Max, color, uv.Max);
        Add(new Vector2(area.Right, area.Y), color, new Vector2(uv.Right, uv.Y));
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <summary>
    /// Lets what was added since an index fade out around its outline, over a width that is mostly a pixel's: an edge that runs across
    /// the pixels shows no steps. Meant for a few triangles.
    /// </summary>
    public void AddRim(Vector2 width, int firstIndex = 0)
    {
        var end = indexCount;
        for (var i = firstIndex; i < end; i++)
        {
            var triangle = i - i % 3;
            var (a, b, c) = (indices[i], indices[triangle + (i + 1) % 3], indices[triangle + (i + 2) % 3]);
            var (from, to) = (vertices[a].Position, vertices[b].Position);
            if (from == to || IsShared(from, to, triangle, firstIndex, end)) continue;
            var outwards = Vector3.Normalize(new Vector3(to.Y - from.Y, from.X - to.X, 0));
            if (Vector3.Dot(outwards, vertices[c].Position - from) > 0) outwards = -outwards;
            outwards *= new Vector3(width, 0);
            var outer = Add(from + outwards, vertices[a].Color with { A = 0 }, vertices[a].Uv);
            Add(to + outwards, vertices[b].Color with { A = 0 }, vertices[b].Uv);
            AddTriangle(a, outer, outer + 1);
            AddTriangle(outer + 1, b, a);
        }
    }

    /// <summary>Whether another triangle goes on behind this edge.</summary>
    bool IsShared(Vector3 from, Vector3 to, int own, int first, int end)
    {
        for (var i = first; i < end; i++)
        {
            var triangle = i - i % 3;
            if (triangle == own) continue;
            var (a, b) = (vertices[indices[i]].Position, vertices[indices[triangle + (i + 1) % 3]].Position);
            if (a == to && b == from || a == from && b == to) return true;
        }
        return false;
    }

    /// <summary>Room for vertices and indices that the caller writes himself; indices count from the first vertex of the mesh.</summary>
    public void Extend(int moreVertices, int moreIndices, out Span<Vertex> newVertices, out Span<int> newIndices)
    {
        if (vertexCount + moreVertices > vertices.Length) Array.Resize(ref vertices, Math.Max(vertexCount + moreVertices, vertices.Length * 2));
        if (indexCount + moreIndices > indices.Length) Array.Resize(ref indices, Math.Max(indexCount + moreIndices, indices.Length * 2));
        newVertices = vertices.AsSpan(vertexCount, moreVertices);
        newIndices = indices.AsSpan(indexCount, moreIndices);
        vertexCount += moreVertices;
        indexCount += moreIndices;
    }

    /// <summary>Adds another mesh on top.</summary>
    public void Append(MeshBuilder other)
    {
        var first = vertexCount;
        Extend(other.vertexCount, other.indexCount, out var newVertices, out var newIndices);
        other.Vertices.CopyTo(newVertices);
        for (var i = 0; i < newIndices.Length; i++) newIndices[i] = other.indices[i] + first;
    }

    /// <summary>Three vertices for each triangle, six for a quad.</summary>
    public void GetTriangleList(List<Vertex> into)
    {
        for (var i = 0; i < indexCount; i++) into.Add(vertices[indices[i]]);
    }

    /// <summary>Replaces everything by a list of three vertices for each triangle.</summary>
    public void SetTriangleList(List<Vertex> list)
    {
        Clear();
        var count = list.Count - list.Count % 3;
        Extend(count, count, out var newVertices, out var newIndices);
        for (var i = 0; i < count; i++)
        {
            newVertices[i] = list[i];
            newIndices[i] = i;
        }
    }
}
