using System.Numerics;

namespace Engine;

public sealed class CircleCollider2D : Collider2D
{
    [Layout] public float Radius { get; set; } = 0.5f;

    public override bool Contains(Vector2 point) => point.LengthSquared() <= Radius * Radius;
}
