using System.Numerics;

namespace Engine;

/// <summary>Corners in order, either way round.</summary>
public sealed class PolygonCollider2D : Collider2D
{
    [Layout] public Vector2[] Points { get; set; } = [];

    public override bool Contains(Vector2 point) => Contains(Points, point);

    public static bool Contains(Vector2[] corners, Vector2 point)
    {
        var inside = false;
        for (int i = 0, before = corners.Length - 1; i < corners.Length; before = i++)
        {
            var (a, b) = (corners[i], corners[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }
}
