/*
 * Keeps an image in memory in the very layout that PNG packs, so that Save can compress the array
 * as it stands. Set and Fill change points, and Save wraps the packed rows in chunks, each with
 * its length and checksum.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Synth.Pictures;

/// <summary>Coloured points that can be saved as PNG.</summary>
public sealed class Picture(int width, int height)
{
    /// <summary>
    /// Each row starts with one extra byte, PNG's filter type, which stays 0 for unfiltered.
    /// </summary>
    readonly byte[] rows = new byte[height * (width * 3 + 1)];

    public int Width => width;

    public void Set(int x, int y, uint colour)
    {
        // Points outside are dropped, so callers may draw over the edges.
        if (x < 0 || y < 0 || x >= width || y >= height) return;
        // With a width of 10 a row takes 31 bytes, so point (2, 1) starts at 31 + 1 + 6 = 38.
        var at = y * (width * 3 + 1) + 1 + x * 3;
        rows[at] = (byte)(colour >> 16);
        rows[at + 1] = (byte)(colour >> 8);
        rows[at + 2] = (byte)colour;
    }

    public void Fill(int x, int y, int across, int down, uint colour)
    {
        for (var row = y; row < y + Math.Max(1, down); row++)
            for (var column = x; column < x + Math.Max(1, across); column++) Set(column, row, colour);
    }

    public void Save(string path)
    {
        using var file = File.Create(path);
        file.Write([0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10]);
        // 8 bits a channel and colour type 2, plain RGB; the last three bytes stay 0, for the
        // standard methods and no interlacing.
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), height);
        (header[8], header[9]) = (8, 2);
        WriteChunk(file, "IHDR"u8, header);
        using var packed = new MemoryStream();
        // The packer must be closed before the bytes are taken, as closing writes the end of the
        // stream.
        using (var packer = new ZLibStream(packed, CompressionLevel.Optimal, leaveOpen: true)) packer.Write(rows);
        WriteChunk(file, "IDAT"u8, packed.ToArray());
        WriteChunk(file, "IEND"u8, []);
    }

    static void WriteChunk(Stream file, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        file.Write(number);
        file.Write(kind);
        file.Write(data);
        // The checksum covers kind and data but not the length.
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Checksum(data, Checksum(kind, ~0u)));
        file.Write(number);
    }

    static uint Checksum(ReadOnlySpan<byte> data, uint sum)
    {
        foreach (var value in data)
        {
            sum ^= value;
            for (var bit = 0; bit < 8; bit++) sum = (sum >> 1) ^ (0xEDB88320 & (0 - (sum & 1)));
        }
        return sum;
    }
}
