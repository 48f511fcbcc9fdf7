using System.Numerics;

namespace Engine;

/// <summary>A flat shape in the plane of its object. Among pictures and canvases it lies at the order of the renderer beside it.</summary>
public abstract class Collider2D : Collider
{
    [Layout] public Vector2 Offset { get; set; }

    internal int Order => Get<Renderable>()?.Order ?? 0;

    /// <summary>Whether the shape covers a point in the coordinates of the object.</summary>
    public abstract bool Contains(Vector2 point);

    internal sealed override bool IsHit(Vector3 origin, Vector3 direction, out Vector3 point)
    {
        point = default;
        if (direction.Z == 0) return false;
        var distance = -origin.Z / direction.Z;
        if (distance < 0) return false;
        point = origin + direction * distance;
        return Contains(new Vector2(point.X, point.Y) - Offset);
    }
}
