namespace Engine;

/// <summary>What sprite masks do to a sprite.</summary>
public enum MaskMode : byte
{
    None,
    Inside,
    Outside,

    /// <summary>The masks themselves; nothing for other sprites.</summary>
    Write,
}
