using System;
using System.Numerics;

namespace Engine;

/// <summary>How one picture sees the world: what turns places relative to <see cref="Origin"/> into the picture, and what lies outside.</summary>
sealed class View
{
    static int lastId;

    Matrix4x4 matrix;
    // Four side planes beside one another: a point shows if all four sums are not negative.
    Vector4 planeX, planeY, planeZ, planeW, planeLength;

    /// <summary>Another number for each picture.</summary>
    public int Id { get; private set; }

    public Vector3 Origin { get; private set; }

    public Vector3 Forward { get; private set; }

    public ref readonly Matrix4x4 Matrix => ref matrix;

    /// <summary>Size of the picture in real pixels.</summary>
    public Vector2 Pixels { get; private set; }

    /// <summary>Along the side that shows less; for upright pictures alone.</summary>
    public float PixelsPerUnit { get; private set; }

    /// <summary>Places keep their x and y: what does not overlap in the world does not overlap in the picture.</summary>
    public bool IsUpright { get; private set; }

    public void Set(in Matrix4x4 toClip, Vector3 origin, Vector3 forward, Vector2 pixels)
    {
        IsUpright = toClip is { M12: 0, M21: 0, M31: 0, M32: 0, M14: 0, M24: 0, M34: 0 };
        PixelsPerUnit = MathF.Min(MathF.Abs(toClip.M11) * pixels.X, MathF.Abs(toClip.M22) * pixels.Y) / 2;
        (Id, Origin, Forward, Pixels, matrix) = (++lastId, origin, forward, pixels, toClip);
        var m = toClip;
        planeX = new Vector4(m.M14 + m.M11, m.M14 - m.M11, m.M14 + m.M12, m.M14 - m.M12);
        planeY = new Vector4(m.M24 + m.M21, m.M24 - m.M21, m.M24 + m.M22, m.M24 - m.M22);
        planeZ = new Vector4(m.M34 + m.M31, m.M34 - m.M31, m.M34 + m.M32, m.M34 - m.M32);
        planeW = new Vector4(m.M44 + m.M41, m.M44 - m.M41, m.M44 + m.M42, m.M44 - m.M42);
        planeLength = Vector4.SquareRoot(planeX * planeX + planeY * planeY + planeZ * planeZ);
    }

    /// <summary>Whether a ball may show.</summary>
    public bool Sees(Vector3 center, float radius)
    {
        var p = center - Origin;
        var inside = planeX * p.X + planeY * p.Y + planeZ * p.Z + planeW + planeLength * radius;
        return Vector4.Min(inside, Vector4.Zero) == Vector4.Zero;
    }

    public bool Sees(Vector3 min, Vector3 max) => Sees((min + max) / 2, (max - min).Length() / 2);

    /// <summary>The frame around a box as it shows: left, bottom, negative right, negative top. False when some of it lies behind the viewer.</summary>
    public bool Frame(Vector3 min, Vector3 max, out Vector4 frame)
    {
        frame = new Vector4(min.X, min.Y, -max.X, -max.Y);
        if (IsUpright) return true;
        frame = new Vector4(float.MaxValue);
        for (var corner = 0; corner < (min.Z == max.Z ? 4 : 8); corner++)
        {
            var point = new Vector3((corner & 1) == 0 ? min.X : max.X, (corner & 2) == 0 ? min.Y : max.Y, (corner & 4) == 0 ? min.Z : max.Z);
            if (!Project(point, out var pixel)) return false;
            frame = Vector4.Min(frame, new Vector4(pixel, -pixel.X, -pixel.Y));
        }
        return true;
    }

    /// <summary>The place in the picture in real pixels from the lower left corner; false when it lies behind the viewer.</summary>
    public bool Project(Vector3 point, out Vector2 pixel)
    {
        var flat = Vector4.Transform(new Vector4(point - Origin, 1), matrix);
        pixel = (new Vector2(flat.X, flat.Y) / flat.W + Vector2.One) / 2 * Pixels;
        return flat.W > 0;
    }
}
