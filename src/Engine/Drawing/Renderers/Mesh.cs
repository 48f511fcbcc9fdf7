using System;
using System.Numerics;

namespace Engine;

/// <summary>Vertices with one or more lists of triangles, each drawn with a material of its own. May change in every frame.</summary>
public sealed class Mesh : EngineObject
{
    Vertex[] vertices = [];
    Part[] parts = [new()];
    int vertexCount;
    int partCount = 1;
    bool boundsKnown;
    Box bounds;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);

    /// <summary>Surplus lists of triangles are emptied, new ones begin empty.</summary>
    public int SubMeshCount
    {
        get => partCount;
        set
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(value, 1);
            if (parts.Length < value) Array.Resize(ref parts, value);
            for (var i = 0; i < parts.Length; i++)
            {
                parts[i] ??= new Part();
                if (i >= value) parts[i].Count = 0;
            }
            partCount = value;
        }
    }

    /// <summary>Around all vertices, as they are stored.</summary>
    public Box Bounds
    {
        get
        {
            if (boundsKnown) return bounds;
            boundsKnown = true;
            var (min, max) = vertexCount == 0 ? (Vector3.Zero, Vector3.Zero) : (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var vertex in Vertices) (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
            return bounds = new Box(min, max);
        }
    }

    /// <summary>No vertex lets anything shine through.</summary>
    internal bool IsOpaque { get; private set; }

    /// <summary>Without vertices and triangles; the memory stays.</summary>
    public void Clear()
    {
        vertexCount = 0;
        boundsKnown = false;
        foreach (var part in parts) part.Count = 0;
        partCount = 1;
    }

    public void SetVertices(ReadOnlySpan<Vertex> list)
    {
        if (vertices.Length < list.Length) vertices = new Vertex[Math.Max(list.Length, vertices.Length * 2)];
        list.CopyTo(vertices);
        vertexCount = list.Length;
        boundsKnown = false;
        IsOpaque = true;
        foreach (ref readonly var vertex in list) IsOpaque &= vertex.Color.A == 255;
    }

    /// <summary>Three numbers of vertices for each triangle. Set the vertices first.</summary>
    public void SetTriangles(ReadOnlySpan<int> list, int subMesh = 0)
    {
        foreach (var index in list)
            if ((uint)index >= (uint)vertexCount) throw new ArgumentOutOfRangeException(nameof(list), $"There is no vertex {index} in mesh \"{Name}\".");
        var part = parts[subMesh];
        if (part.Triangles.Length < list.Length) part.Triangles = new int[Math.Max(list.Length, part.Triangles.Length * 2)];
        list.CopyTo(part.Triangles);
        part.Count = list.Length - list.Length % 3;
    }

    public void Set(MeshBuilder source)
    {
        Clear();
        SetVertices(source.Vertices);
        SetTriangles(source.Triangles);
    }

    public ReadOnlySpan<int> GetTriangles(int subMesh = 0) => parts[subMesh].Triangles.AsSpan(0, parts[subMesh].Count);

    sealed class Part
    {
        public int[] Triangles { get; set; } = [];

        public int Count { get; set; }
    }
}
