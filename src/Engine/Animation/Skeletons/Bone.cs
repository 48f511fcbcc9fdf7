using System;
using System.Numerics;

namespace Engine;

/// <summary>A bone of a living figure. Its own values lie within its parent, the world ones within the skeleton's object.</summary>
public sealed class Bone
{
    Matrix3x2 toSkeleton = Matrix3x2.Identity;

    internal Bone(BoneData data, Bone? parent)
    {
        (Data, Parent) = (data, parent);
        SetToSetupPose();
    }

    public BoneData Data { get; }

    public Bone? Parent { get; }

    public float X { get; set; }

    public float Y { get; set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set; }

    public float ScaleX { get; set; }

    public float ScaleY { get; set; }

    /// <summary>The place in the coordinates of the skeleton's object.</summary>
    public float WorldX => toSkeleton.M31;

    public float WorldY => toSkeleton.M32;

    public ref readonly Matrix3x2 ToSkeleton => ref toSkeleton;

    public void SetToSetupPose() => (X, Y, Rotation, ScaleX, ScaleY) = (Data.X, Data.Y, Data.Rotation, Data.ScaleX, Data.ScaleY);

    internal void UpdateWorld()
    {
        toSkeleton = Matrix(X, Y, Rotation, ScaleX, ScaleY);
        if (Parent != null) toSkeleton *= Parent.toSkeleton;
    }

    internal static Matrix3x2 Matrix(float x, float y, float rotation, float scaleX, float scaleY)
    {
        if (rotation == 0) return new Matrix3x2(scaleX, 0, 0, scaleY, x, y);
        var (sin, cos) = MathF.SinCos(rotation * (MathF.PI / 180));
        return new Matrix3x2(cos * scaleX, sin * scaleX, -sin * scaleY, cos * scaleY, x, y);
    }
}
