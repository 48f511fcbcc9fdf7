using System;
using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>Sorts the quads of a text by the page of their pictures, outlines first, and hands them to the drawing list.</summary>
sealed class TextPieces
{
    static int[] places = new int[64];

    static readonly Stack<(MeshBuilder Mesh, DrawPiece Piece)> spare = [];

    readonly List<(MeshBuilder Mesh, DrawPiece Piece)> pages = [];

    /// <summary>Takes over a new mesh.</summary>
    public void Split(MeshBuilder mesh)
    {
        Free();
        for (var key = Next(mesh, -1); key < int.MaxValue; key = Next(mesh, key))
        {
            if (!spare.TryPop(out var page)) page = (MakeMesh(), new DrawPiece());
            pages.Add(page);
            var (part, piece) = page;
            Collect(mesh, key, part);
            piece.Texture = GlyphAtlas.Page(key % TextQuads.LetterLayer);
        }
    }

    public void Write(in Matrix4x4 toWorld, Color tint, Material? material)
    {
        for (var i = 0; i < pages.Count; i++)
        {
            pages[i].Piece.Material = material;
            pages[i].Piece.Write(pages[i].Mesh, toWorld, tint);
        }
    }

    /// <summary>Empties it and leaves its memory to other texts.</summary>
    public void Free()
    {
        foreach (var page in pages)
        {
            page.Piece.Free();
            spare.Push(page);
        }
        pages.Clear();
    }

    public void SetMask(DrawMask? mask)
    {
        for (var i = 0; i < pages.Count; i++) pages[i].Piece.Mask = mask;
    }

    public void AddTo(DrawList list)
    {
        for (var i = 0; i < pages.Count; i++) list.Add(pages[i].Piece);
    }

    /// <summary>With room for most texts, so that it need not grow when it goes from one to another.</summary>
    static MeshBuilder MakeMesh()
    {
        var mesh = new MeshBuilder();
        mesh.Extend(256, 384, out _, out _);
        return mesh;
    }

    /// <summary>The next larger page key of any visible triangle.</summary>
    static int Next(MeshBuilder mesh, int after)
    {
        var next = int.MaxValue;
        var vertices = mesh.Vertices;
        var triangles = mesh.Triangles;
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var key = (int)vertices[triangles[i]].Uv.X;
            if (key > after && key < next && IsVisible(vertices, triangles, i)) next = key;
        }
        return next;
    }

    static bool IsVisible(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> triangles, int at) =>
        vertices[triangles[at]].Position != vertices[triangles[at + 1]].Position && vertices[triangles[at]].Color.A > 0;

    static void Collect(MeshBuilder mesh, int key, MeshBuilder part)
    {
        part.Clear();
        var vertices = mesh.Vertices;
        var triangles = mesh.Triangles;
        if (places.Length < vertices.Length) places = new int[vertices.Length * 2];
        places.AsSpan(0, vertices.Length).Fill(-1);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            if ((int)vertices[triangles[i]].Uv.X != key || !IsVisible(vertices, triangles, i)) continue;
            part.AddTriangle(Place(vertices, triangles[i], key, part), Place(vertices, triangles[i + 1], key, part), Place(vertices, triangles[i + 2], key, part));
        }
    }

    static int Place(ReadOnlySpan<Vertex> vertices, int index, int key, MeshBuilder part)
    {
        if (places[index] >= 0) return places[index];
        ref readonly var vertex = ref vertices[index];
        return places[index] = part.Add(vertex.Position, vertex.Color, vertex.Uv with { X = vertex.Uv.X - key });
    }
}
