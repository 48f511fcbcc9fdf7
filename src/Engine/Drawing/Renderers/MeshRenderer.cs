using System;
using System.Numerics;

namespace Engine;

/// <summary>A mesh in the world. Each of its parts has its own material, whose main texture it shows.</summary>
public class MeshRenderer : WorldRenderer
{
    public Mesh? Mesh { get; set; }

    /// <summary>One for each part of the mesh; the last one serves for the rest. Empty: the renderer's one material.</summary>
    public Material[] Materials { get; set; } = [];

    [Layout]
    public Color Color { get; set; } = Color.White;

    public override Box Bounds
    {
        get
        {
            if (Mesh.OrNull() is not { } mesh) return new Box(Placement.Position, Placement.Position);
            var matrix = Placement.ToWorldMatrix;
            var half = mesh.Bounds.Size / 2;
            var reach = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * half.X
                + Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * half.Y
                + Vector3.Abs(new Vector3(matrix.M31, matrix.M32, matrix.M33)) * half.Z;
            var center = Vector3.Transform(mesh.Bounds.Center, matrix);
            return new Box(center - reach, center + reach);
        }
    }

    protected internal override void Draw(DrawList list)
    {
        if (Mesh.OrNull() is not { } mesh) return;
        for (var i = 0; i < mesh.SubMeshCount; i++)
            Write(list, mesh, i, Placement.ToWorldMatrix, Materials.Length == 0 ? SharedMaterial : Materials[Math.Min(i, Materials.Length - 1)], null, Color);
    }

    internal static void Write(DrawList list, Mesh mesh, int subMesh, in Matrix4x4 matrix, Material? material, Texture? texture, Color color)
    {
        var triangles = mesh.GetTriangles(subMesh);
        texture ??= material?.MainTexture ?? Texture.White;
        if (triangles.IsEmpty || texture.Gone || material is { Gone: true } || color.A <= 0) return;
        // The vertices that this part needs lie between its lowest and highest index.
        var (low, high) = (int.MaxValue, 0);
        foreach (var index in triangles) (low, high) = (Math.Min(low, index), Math.Max(high, index));
        var source = mesh.Vertices[low..(high + 1)];
        var allowed = color.A >= 1 && mesh.IsOpaque && texture.Page.IsOpaque ? Shortcuts.Opaque : Shortcuts.None;
        list.Take(texture, material, null, MaskMode.None, source.Length, triangles.Length, out var vertices, out var indices, out var first, allowed);
        VertexWriter.Write(source, vertices, matrix, color, texture);
        for (var i = 0; i < indices.Length; i++) indices[i] = triangles[i] - low + first;
    }
}
