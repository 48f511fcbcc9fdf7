using System.Numerics;

namespace Engine;

/// <summary>A half line in the world; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets a plane; false when it runs beside or away from it.</summary>
    public bool Hits(Vector3 point, Vector3 normal, out float distance)
    {
        var slope = Vector3.Dot(Direction, normal);
        distance = slope == 0 ? 0 : Vector3.Dot(point - Origin, normal) / slope;
        return slope != 0 && distance >= 0;
    }
}
