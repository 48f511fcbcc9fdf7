using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a triangle: straight colour, texture coordinates from the bottom left corner of the picture.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, Color32 Color, Vector2 Uv);
