namespace Engine;

/// <summary>How the contents of an entry are stored.</summary>
public enum PackCoding : byte
{
    Plain,
    Lz4,
}
