using System;
using System.Numerics;

namespace Engine;

public sealed class BoxCollider2D : Collider2D
{
    [Layout] public Vector2 Size { get; set; } = Vector2.One;

    public override bool Contains(Vector2 point) => MathF.Abs(point.X) <= Size.X / 2 && MathF.Abs(point.Y) <= Size.Y / 2;
}
