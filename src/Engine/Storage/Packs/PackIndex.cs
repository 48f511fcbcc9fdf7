using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// A pack is a header, the contents one after the other, and the index:
/// header = mark (8 bytes), place of the index (8), its length (4), its checksum (4).
/// </summary>
static class PackIndex
{
    public const int HeaderSize = 24;
    public const int LargestSide = 16384;
    public static ReadOnlySpan<byte> Mark => "PACK\r\n\x1a\x01"u8;

    public static byte[] Write(IReadOnlyList<PackEntry> entries)
    {
        using var memory = new MemoryStream();
        using var writer = new BinaryWriter(memory, Encoding.UTF8);
        WriteList(writer, entries);
        writer.Flush();
        return memory.ToArray();
    }

    public static PackEntry[] Read(byte[] index, long contentsEnd)
    {
        using var reader = new BinaryReader(new MemoryStream(index), Encoding.UTF8);
        var entries = ReadList(reader, contentsEnd, depth: 0);
        return reader.BaseStream.Position == index.Length ? entries : throw new InvalidDataException("index too long");
    }

    static void WriteList(BinaryWriter writer, IReadOnlyList<PackEntry> entries)
    {
        writer.Write7BitEncodedInt(entries.Count);
        foreach (var entry in entries)
        {
            writer.Write(entry.Path);
            writer.Write((byte)entry.Kind);
            writer.Write((byte)entry.Coding);
            writer.Write7BitEncodedInt64(entry.Offset);
            writer.Write7BitEncodedInt(entry.StoredSize);
            writer.Write7BitEncodedInt(entry.Size);
            writer.Write(entry.Checksum);
            writer.Write(entry.Picture != null);
            if (entry.Picture != null)
                WritePicture(writer, entry.Picture);
            WriteList(writer, entry.Parts);
        }
    }

    static PackEntry[] ReadList(BinaryReader reader, long contentsEnd, int depth)
    {
        var count = reader.Read7BitEncodedInt();
        if (count < 0 || count > reader.BaseStream.Length || (depth > 1 && count > 0))
            throw new InvalidDataException("impossible number of entries");
        var entries = new PackEntry[count];
        for (var i = 0; i < count; i++)
            entries[i] = ReadEntry(reader, contentsEnd, depth);
        return entries;
    }

    static PackEntry ReadEntry(BinaryReader reader, long contentsEnd, int depth)
    {
        var entry = new PackEntry
        {
            Path = reader.ReadString(),
            Kind = (PackKind)reader.ReadByte(),
            Coding = (PackCoding)reader.ReadByte(),
            Offset = reader.Read7BitEncodedInt64(),
            StoredSize = reader.Read7BitEncodedInt(),
            Size = reader.Read7BitEncodedInt(),
            Checksum = reader.ReadUInt32(),
            Picture = reader.ReadBoolean() ? ReadPicture(reader) : null,
            Parts = ReadList(reader, contentsEnd, depth + 1),
        };
        var inside = entry.Offset >= 0 && entry.StoredSize >= 0 && entry.Size >= 0
            && entry.Offset <= contentsEnd - entry.StoredSize;
        // LZ4 cannot shrink by more than 255: a larger claim would only eat memory.
        var plausible = entry.Coding switch
        {
            PackCoding.Plain => entry.Size == entry.StoredSize,
            PackCoding.Lz4 => entry.Size <= entry.StoredSize * 256L,
            PackCoding.Palette => entry.Size <= entry.StoredSize * 1024L,
            _ => false,
        };
        var whole = entry.Picture is not { Page: < 0 } own || entry.Size == own.Width * own.Height * 4L * own.Density * own.Density;
        return inside && plausible && whole ? entry : throw new InvalidDataException($"impossible entry {entry.Path}");
    }

    static void WritePicture(BinaryWriter writer, PictureInfo picture)
    {
        writer.Write7BitEncodedInt(picture.Width);
        writer.Write7BitEncodedInt(picture.Height);
        writer.Write7BitEncodedInt(picture.Border.Left);
        writer.Write7BitEncodedInt(picture.Border.Top);
        writer.Write7BitEncodedInt(picture.Border.Right);
        writer.Write7BitEncodedInt(picture.Border.Bottom);
        writer.Write(picture.Pivot.X);
        writer.Write(picture.Pivot.Y);
        writer.Write(picture.PixelsPerUnit);
        writer.Write(picture.Tiles);
        writer.Write((byte)picture.Density);
        writer.Write7BitEncodedInt(picture.Page + 1);
        writer.Write7BitEncodedInt(picture.PageX);
        writer.Write7BitEncodedInt(picture.PageY);
    }

    static PictureInfo ReadPicture(BinaryReader reader)
    {
        var picture = new PictureInfo(reader.Read7BitEncodedInt(), reader.Read7BitEncodedInt())
        {
            Border = new(reader.Read7BitEncodedInt(), reader.Read7BitEncodedInt(),
                reader.Read7BitEncodedInt(), reader.Read7BitEncodedInt()),
            Pivot = new Vector2(reader.ReadSingle(), reader.ReadSingle()),
            PixelsPerUnit = reader.ReadSingle(),
            Tiles = reader.ReadBoolean(),
            Density = reader.ReadByte(),
            Page = reader.Read7BitEncodedInt() - 1,
            PageX = reader.Read7BitEncodedInt(),
            PageY = reader.Read7BitEncodedInt(),
        };
        return picture.Density is 1 or 2 && picture.Width is > 0 and <= LargestSide && picture.Height is > 0 and <= LargestSide
            ? picture
            : throw new InvalidDataException("impossible picture size");
    }
}
