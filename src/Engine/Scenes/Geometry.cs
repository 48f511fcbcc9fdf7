/*
 * Converts between angles in degrees, quaternions and matrices for placements. ToAngles takes
 * apart the turn that FromAngles builds, Between and Looking make turns from directions, and
 * Invert undoes a matrix. Inputs without a defined answer, such as a zero target direction, get a
 * fixed result instead of a division by zero.
 */
using System;
using System.Numerics;

namespace Engine;

/// <summary>Turns and matrices that never give NaN.</summary>
public static class Geometry
{
    const float Radians = MathF.PI / 180;

    /// <summary>Degrees, applied about z, then x, then y.</summary>
    public static Quaternion FromAngles(Vector3 angles) =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitY, angles.Y * Radians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitX, angles.X * Radians)
        * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angles.Z * Radians);

    public static Vector3 ToAngles(Quaternion turn)
    {
        var m = Matrix4x4.CreateFromQuaternion(turn);
        float x, y, z;
        // M32 is minus the sine of x. Near 90 or 270 degrees, y and z turn about the same axis and
        // the quotients below lose their meaning, so the other branch puts the whole turn into y.
        if (MathF.Abs(m.M32) < 0.99999f)
        {
            x = MathF.Asin(Math.Clamp(-m.M32, -1, 1));
            y = MathF.Atan2(m.M31, m.M33);
            z = MathF.Atan2(m.M12, m.M22);
        }
        else
        {
            x = m.M32 < 0 ? MathF.PI / 2 : -MathF.PI / 2;
            y = MathF.Atan2(-m.M13, m.M11);
            z = 0;
        }
        return new Vector3(Wrap(x / Radians), Wrap(y / Radians), Wrap(z / Radians));
    }

    /// <summary>An angle within 0 to 360.</summary>
    public static float Wrap(float degrees)
    {
        var rest = degrees % 360;
        if (rest < 0) rest += 360;
        // -30 gives 330, while a remainder such as 0.00005 becomes 0, so rounding noise does not
        // read back as almost a full turn.
        return rest is > 359.9999f or < 0.0001f ? 0 : rest;
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        if (to.LengthSquared() < 1e-12f) return Quaternion.Identity;
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        var dot = Vector3.Dot(from, to);
        // Opposite directions have a cross product near zero and so yield no axis; a fixed one is
        // chosen that is not close to from.
        if (dot < -0.99999f)
        {
            var axis = MathF.Abs(from.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitY;
            return Quaternion.CreateFromAxisAngle(axis, MathF.PI);
        }
        // The vector part has the length of the sine, w is 1 + cosine. At 90 degrees both are 1,
        // normalized 0.707 each, which is the half angle of 45 degrees that a quaternion stores.
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    public static Quaternion Looking(Vector3 forward, Vector3 up)
    {
        if (forward.LengthSquared() < 1e-12f) return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up, z);
        if (x.LengthSquared() < 1e-12f) return Between(Vector3.UnitZ, z);
        x = Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The inverse. A flat z axis is ignored, as interface pictures have it; what else cannot be inverted gives zero.</summary>
    public static Matrix4x4 Invert(in Matrix4x4 matrix)
    {
        var m = matrix;
        var x = new Vector3(m.M11, m.M12, m.M13);
        var y = new Vector3(m.M21, m.M22, m.M23);
        var z = new Vector3(m.M31, m.M32, m.M33);
        if (z.LengthSquared() < 1e-20f)
        {
            // A zero third row makes the matrix singular although its xy plane may still be
            // invertible, so the normal of that plane stands in. Parallel x and y leave no plane
            // either.
            var normal = Vector3.Cross(x, y);
            if (normal.LengthSquared() < 1e-30f) return default;
            normal = Vector3.Normalize(normal);
            (m.M31, m.M32, m.M33) = (normal.X, normal.Y, normal.Z);
        }
        if (Matrix4x4.Invert(m, out var inverse) && float.IsFinite(inverse.M11 + inverse.M22 + inverse.M33 + inverse.M41 + inverse.M42 + inverse.M43))
            return inverse;
        return default;
    }
}
