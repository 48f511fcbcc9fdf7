using System;
using System.Numerics;

namespace Engine;

/// <summary>A box in space. Boxes are touched behind the whole interface, the nearest first.</summary>
public sealed class BoxCollider : Collider
{
    [Layout] public Vector3 Center { get; set; }

    [Layout] public Vector3 Size { get; set; } = Vector3.One;

    internal override bool IsHit(Vector3 origin, Vector3 direction, out Vector3 point)
    {
        var (min, max) = (Center - Vector3.Abs(Size) / 2, Center + Vector3.Abs(Size) / 2);
        float near = 0, far = float.PositiveInfinity;
        point = origin;
        for (var axis = 0; axis < 3; axis++)
        {
            var way = direction[axis];
            if (way == 0)
            {
                if (origin[axis] < min[axis] || origin[axis] > max[axis]) return false;
                continue;
            }
            var (a, b) = ((min[axis] - origin[axis]) / way, (max[axis] - origin[axis]) / way);
            near = MathF.Max(near, MathF.Min(a, b));
            far = MathF.Min(far, MathF.Max(a, b));
        }
        point = origin + direction * near;
        return near <= far;
    }
}
