namespace Engine;

/// <summary>How the contents of an entry are stored.</summary>
public enum PackCoding : byte
{
    Plain,
    Lz4,

    /// <summary><see cref="PaletteCoding"/>, and LZ4 over it. Its unpacked size stands before it.</summary>
    Palette,
}
