using System.Collections.Generic;
using System.Numerics;

namespace Engine;

/// <summary>An invisible shape in the world that catches touches.</summary>
public abstract class Collider : Component
{
    static readonly List<Collider> all = [];

    internal static IReadOnlyList<Collider> All => all;

    /// <summary>Where a ray in the coordinates of the object first meets the shape.</summary>
    internal abstract bool IsHit(Vector3 origin, Vector3 direction, out Vector3 point);

    internal static void Reset() => all.Clear();

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
