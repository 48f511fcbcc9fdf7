using System.Collections.Generic;

namespace Engine;

/// <summary>One named thing in a pack. Its contents are read with <see cref="PackFile.Read(PackEntry)"/>.</summary>
public sealed class PackEntry
{
    /// <summary>Full name with folders and extension, as listed: "App/backdrop.png".</summary>
    public required string Path { get; init; }

    public required PackKind Kind { get; init; }

    /// <summary>Length of the contents once read; 0 for a picture in a page and for a sheet.</summary>
    public int Size { get; init; }

    /// <summary>Set for pictures and pages.</summary>
    public PictureInfo? Picture { get; init; }

    /// <summary>Sub-assets in stored order.</summary>
    public IReadOnlyList<PackEntry> Parts { get; init; } = [];

    internal PackCoding Coding { get; init; }
    internal long Offset { get; init; }
    internal int StoredSize { get; init; }
    internal uint Checksum { get; init; }

    public override string ToString() => Path;
}
