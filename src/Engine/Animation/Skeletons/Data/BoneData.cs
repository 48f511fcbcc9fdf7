using System.Numerics;

namespace Engine;

/// <summary>A bone as the skeleton was made: place, turn in degrees and scale within its parent.</summary>
public sealed class BoneData(int index, string name, BoneData? parent)
{
    public int Index { get; } = index;

    public string Name { get; } = name;

    public BoneData? Parent { get; } = parent;

    public float X { get; init; }

    public float Y { get; init; }

    public float Rotation { get; init; }

    public float ScaleX { get; init; } = 1;

    public float ScaleY { get; init; } = 1;

    /// <summary>From the bone to the skeleton, in the pose in which it was made.</summary>
    internal Matrix3x2 ToSkeleton => field != default ? field : field = Bone.Matrix(X, Y, Rotation, ScaleX, ScaleY) * (Parent?.ToSkeleton ?? Matrix3x2.Identity);
}
