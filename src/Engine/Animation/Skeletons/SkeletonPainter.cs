/*
 * Turns flat parts in skeleton space into world vertices and indices of a DrawList. The
 * constructor takes the axes and origin from the placement once, and both Add forms go through
 * Write, differing only in the index type they read. It is a short-lived value, made for one
 * figure or one picture.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>Writes the parts of a figure into the list of a camera.</summary>
readonly ref struct SkeletonPainter
{
    readonly DrawList list;
    readonly Vector3 right;
    readonly Vector3 up;
    readonly Vector3 origin;
    readonly Color tint;

    public SkeletonPainter(DrawList list, in Matrix4x4 toWorld, Color tint)
    {
        this.list = list;
        this.tint = tint;
        // The first two matrix rows are where the x and y axes end up. Parts have z = 0, so the
        // third row is never needed.
        right = new Vector3(toWorld.M11, toWorld.M12, toWorld.M13);
        up = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23);
        origin = toWorld.Translation;
    }

    public void Add(Texture texture, Material material, Color color, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, ReadOnlySpan<int> triangles)
    {
        var indices = Write(texture, material, color, corners, uvs, triangles.Length, out var first);
        // Triangles count from 0 within their part, so they are shifted to its first vertex: with
        // first = 8, the quad 0, 1, 2, 2, 3, 0 becomes 8, 9, 10, 10, 11, 8.
        for (var i = 0; i < indices.Length; i++) indices[i] = triangles[i] + first;
    }

    public void Add(Texture texture, Material material, Color color, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, ReadOnlySpan<ushort> triangles)
    {
        var indices = Write(texture, material, color, corners, uvs, triangles.Length, out var first);
        for (var i = 0; i < indices.Length; i++) indices[i] = triangles[i] + first;
    }

    Span<int> Write(Texture texture, Material material, Color color, ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, int triangles, out int first)
    {
        list.Take(texture, material, null, MaskMode.None, corners.Length, triangles, out var vertices, out var indices, out first);
        // Tinting comes before premultiplying, so that the final alpha scales the colour.
        var premultiplied = ((Color32)(color * tint)).Premultiplied;
        var (scale, offset) = (texture.UvScale, texture.UvOffset);
        for (var i = 0; i < corners.Length; i++)
            vertices[i] = new Vertex(origin + right * corners[i].X + up * corners[i].Y, premultiplied, uvs[i] * scale + offset);
        return indices;
    }
}
