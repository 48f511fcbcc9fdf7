using System;
using System.IO;
using System.Runtime.InteropServices;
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
        return new(PackCoding.Lz4, contents.Length, room.AsSpan(0, length).ToArray());
    }

    /// <summary>Pixels of drawn art, see <see cref="PaletteCoding"/>: a third of the size, and read quicker.</summary>
    public static PackBlob Picture(ReadOnlySpan<byte> pixels, int width, LZ4Level level = LZ4Level.L09_HC)
    {
        var coded = PaletteCoding.Encode(MemoryMarshal.Cast<byte, uint>(pixels), width);
        var room = new byte[sizeof(int) + LZ4Codec.MaximumOutputSize(coded.Length)];
        BitConverter.TryWriteBytes(room, coded.Length);
        var length = LZ4Codec.Encode(coded, room.AsSpan(sizeof(int)), level);
        return new(PackCoding.Palette, pixels.Length, room.AsSpan(0, sizeof(int) + length).ToArray());
    }

    PackBlob(PackCoding coding, int size, byte[] stored) : this(coding, size, DataChecksum.Of(stored), stored)
    {
    }

    /// <summary>The contents as they were before.</summary>
    public byte[] Unpack()
    {
        var contents = new byte[Size];
        Unpack(contents);
        return contents;
    }

    public void Unpack(Span<byte> contents)
    {
        if (Coding == PackCoding.Palette)
        {
            using var rows = new PixelRows(this);
            rows.ReadAll(MemoryMarshal.Cast<byte, uint>(contents));
        }
        else if (!TryUnpack(contents)) throw new InvalidDataException("The contents cannot be unpacked.");
    }

    /// <summary>Before palettes become pixels.</summary>
    internal int UnpackedSize
    {
        get
        {
            if (Coding != PackCoding.Palette) return Size;
            var size = Stored.Length < sizeof(int) ? -1 : BitConverter.ToInt32(Stored.Span);
            return size >= 0 && size <= Size * 2L + 4096 ? size : throw new InvalidDataException("The contents have an impossible size.");
        }
    }

    internal bool TryUnpack(Span<byte> contents)
    {
        if (Coding == PackCoding.Plain) return Stored.Span.TryCopyTo(contents);
        return LZ4Codec.Decode(Coding == PackCoding.Palette ? Stored.Span[sizeof(int)..] : Stored.Span, contents) == contents.Length;
    }
}
