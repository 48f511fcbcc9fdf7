using System;
using System.IO;
using K4os.Compression.LZ4;

namespace Engine;

/// <summary>Contents in the form in which a pack stores them.</summary>
public sealed record PackBlob(PackCoding Coding, int Size, uint Checksum, ReadOnlyMemory<byte> Stored)
{
    public static PackBlob Plain(ReadOnlyMemory<byte> contents) =>
        new(PackCoding.Plain, contents.Length, DataChecksum.Of(contents.Span), contents);

    /// <summary>Compressed where that saves at least a twentieth. Slow to make, quick to read.</summary>
    public static PackBlob Compressed(ReadOnlyMemory<byte> contents, LZ4Level level = LZ4Level.L09_HC)
    {
        var room = new byte[LZ4Codec.MaximumOutputSize(contents.Length)];
        var length = LZ4Codec.Encode(contents.Span, room, level);
        if (length <= 0 || length > contents.Length * 0.95)
            return Plain(contents);
        var stored = room.AsSpan(0, length).ToArray();
        return new(PackCoding.Lz4, contents.Length, DataChecksum.Of(stored), stored);
    }

    /// <summary>The contents as they were before.</summary>
    public byte[] Unpack()
    {
        var contents = new byte[Size];
        if (Coding == PackCoding.Plain)
            Stored.CopyTo(contents);
        else if (LZ4Codec.Decode(Stored.Span, contents) != Size)
            throw new InvalidDataException("The contents cannot be unpacked.");
        return contents;
    }
}
