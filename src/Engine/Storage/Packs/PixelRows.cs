using System;
using System.IO;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Reads a stored picture row after row, from the top: the whole of it never lies in memory with four bytes a pixel.</summary>
sealed unsafe class PixelRows : IDisposable
{
    readonly uint[] colours = new uint[PaletteCoding.Most];
    readonly byte* contents;
    readonly int size;
    int place;
    int left;
    bool isPlain;

    public PixelRows(PackBlob blob)
    {
        var hasPalettes = blob.Coding == PackCoding.Palette;
        (size, left, isPlain) = (blob.UnpackedSize, hasPalettes ? 0 : blob.Size / sizeof(uint), !hasPalettes);
        // Given back at once, unlike what the garbage collector knows.
        contents = (byte*)NativeMemory.Alloc((nuint)size);
        if (blob.TryUnpack(new Span<byte>(contents, size))) return;
        Dispose();
        throw new InvalidDataException("The pixels of a picture cannot be unpacked.");
    }

    public void Next(Span<uint> row)
    {
        if (left == 0) OpenBand();
        if (row.Length > left) throw new InvalidDataException("The rows of a picture have another length than it says.");
        left -= row.Length;
        if (isPlain)
        {
            MemoryMarshal.Cast<byte, uint>(Take(row.Length * sizeof(uint))).CopyTo(row);
            return;
        }
        fixed (uint* colour = colours, to = row)
        fixed (byte* from = Take(row.Length))
            for (var i = 0; i < row.Length; i++) to[i] = colour[from[i]];
    }

    /// <summary>The whole picture at once.</summary>
    public void ReadAll(Span<uint> pixels)
    {
        for (int taken; pixels.Length > 0; pixels = pixels[taken..])
        {
            if (left == 0) OpenBand();
            taken = Math.Min(left, pixels.Length);
            Next(pixels[..taken]);
        }
    }

    void OpenBand()
    {
        left = BitConverter.ToInt32(Take(sizeof(int)));
        int count = BitConverter.ToUInt16(Take(sizeof(ushort)));
        isPlain = count == 0;
        if (left <= 0 || count > colours.Length) throw new InvalidDataException("A picture has impossible rows.");
        MemoryMarshal.Cast<byte, uint>(Take(count * sizeof(uint))).CopyTo(colours);
    }

    ReadOnlySpan<byte> Take(int length)
    {
        if (length < 0 || length > size - place) throw new InvalidDataException("The pixels of a picture end too early.");
        place += length;
        return new ReadOnlySpan<byte>(contents + place - length, length);
    }

    public void Dispose() => NativeMemory.Free(contents);
}
