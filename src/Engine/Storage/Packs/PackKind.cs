namespace Engine;

/// <summary>What an entry of a pack is, so that a name can be asked for by type.</summary>
public enum PackKind : byte
{
    Data,
    Text,
    Picture,
    /// <summary>Has no contents of its own: its parts are pictures in stored order.</summary>
    Sheet,
    /// <summary>Pixels that many small pictures share.</summary>
    Page,
    Sound,
    Font,
    Layout,
    Composition,
    Skeleton,
    Atlas,
    Clip,
    Material,
    Animator,
}
