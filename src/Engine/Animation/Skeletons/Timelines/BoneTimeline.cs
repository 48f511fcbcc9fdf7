/*
 * Overwrites one kind of value of one bone with the mixed keys of a moment; the skeleton must
 * update its world matrices afterwards.
 */
namespace Engine;

public enum BoneValue : byte
{
    Rotate,
    Move,
    Scale,
}

/// <summary>Turns, moves or scales a bone. Keys hold its own values within its parent.</summary>
public sealed class BoneTimeline(int bone, BoneValue value, KeyRow keys) : SkeletonTimeline
{
    public int Bone { get; } = bone;

    public BoneValue Value { get; } = value;

    public KeyRow Keys { get; } = keys;

    public override void Apply(Skeleton skeleton, float time)
    {
        var bone = skeleton.BoneAt(Bone);
        var key = Keys.Find(time, out var part);
        switch (Value)
        {
            case BoneValue.Rotate:
                // Mixed as plain numbers, not the shorter way round: halfway from 350 to 10 is
                // 180.
                bone.Rotation = Keys.At(key, part);
                break;
            case BoneValue.Move:
                bone.X = Keys.At(key, part);
                bone.Y = Keys.At(key, part, 1);
                break;
            // Scale; like Move it needs rows of two numbers.
            default:
                bone.ScaleX = Keys.At(key, part);
                bone.ScaleY = Keys.At(key, part, 1);
                break;
        }
    }
}
