/*
 * Sets a single component of a vector, or of a placement's local or world position. The Placement
 * methods read the whole position, replace one component through SetX, SetY or SetZ, and assign
 * the whole vector back.
 */
using System.Numerics;
using Engine;

namespace Ardun;

/// <summary>Changes one coordinate and keeps the others.</summary>
public static class PositionExtension
{
    public static void LocalX(this Placement transform, float value) => transform.LocalPosition = transform.LocalPosition.SetX(value);

    public static void LocalY(this Placement transform, float value) => transform.LocalPosition = transform.LocalPosition.SetY(value);

    public static void LocalZ(this Placement transform, float value) => transform.LocalPosition = transform.LocalPosition.SetZ(value);

    public static void WorldX(this Placement transform, float value) => transform.Position = transform.Position.SetX(value);

    public static void WorldY(this Placement transform, float value) => transform.Position = transform.Position.SetY(value);

    public static void WorldZ(this Placement transform, float value) => transform.Position = transform.Position.SetZ(value);

    /// <summary>
    /// Vector3 is a value type, so the caller's vector stays as it was and only the result carries
    /// the change: (1, 2, 3) with 5 gives (5, 2, 3).
    /// </summary>
    public static Vector3 SetX(this Vector3 vector, float value) => vector with { X = value };

    public static Vector3 SetY(this Vector3 vector, float value) => vector with { Y = value };

    public static Vector3 SetZ(this Vector3 vector, float value) => vector with { Z = value };
}
