namespace Engine;

/// <summary>A place in the drawing order where one attachment at a time hangs on a bone.</summary>
public sealed class SlotData(int index, string name, BoneData bone)
{
    public int Index { get; } = index;

    public string Name { get; } = name;

    public BoneData Bone { get; } = bone;

    public Color Color { get; init; } = Color.White;

    /// <summary>What hangs there at first; null for nothing.</summary>
    public string? Attachment { get; init; }
}
