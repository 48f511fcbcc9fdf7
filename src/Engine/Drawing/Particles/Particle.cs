using System.Numerics;

namespace Engine;

/// <summary>One living particle; places and speeds in the space of its system.</summary>
public record struct Particle
{
    public Vector3 Position;
    public Vector3 Speed;

    /// <summary>Degrees.</summary>
    public float Rotation;
    public float Spin;
    public float Size;
    public float Age;
    public float Lifetime;
    public Color Color;

    public readonly float Progress => Age / Lifetime;
}
