using System;
using System.Numerics;

namespace Engine;

/// <summary>Turns vertices as users know them into those the device gets: in the world, premultiplied, coordinates of the page.</summary>
static class VertexWriter
{
    public static void Write(ReadOnlySpan<Vertex> source, Span<Vertex> target, in Matrix4x4 toWorld, Color tint, Texture texture)
    {
        var (uvScale, uvOffset) = (texture.UvScale, texture.UvOffset);
        Vector4 factor = tint;
        var plain = factor == Vector4.One;
        var (before, written) = (default(Color32), default(Color32));
        for (var i = 0; i < source.Length; i++)
        {
            ref readonly var vertex = ref source[i];
            // Neighbours mostly have one colour.
            if (vertex.Color != before || i == 0)
            {
                before = vertex.Color;
                written = (plain ? before : Multiply(before, factor)).Premultiplied;
            }
            target[i] = new Vertex(Vector3.Transform(vertex.Position, toWorld), written, vertex.Uv * uvScale + uvOffset);
        }
    }

    static Color32 Multiply(Color32 color, Vector4 factor)
    {
        var product = Vector4.Clamp(new Vector4(color.R, color.G, color.B, color.A) * factor, Vector4.Zero, new Vector4(255)) + new Vector4(0.5f);
        return new Color32((byte)product.X, (byte)product.Y, (byte)product.Z, (byte)product.W);
    }
}
