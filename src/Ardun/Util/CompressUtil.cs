using System;
using System.Buffers.Binary;
using System.IO;
using Engine;
using K4os.Compression.LZ4;

namespace Ardun.Util;

/// <summary>The format of the client's own files and of compressed documents: a masked length, then one LZ4 block.</summary>
public static class CompressUtil
{
    /// <summary>No LZ4 block unpacks to more than this many times its size.</summary>
    const int LargestRatio = 255;

    public static byte[] Compress(ReadOnlySpan<byte> data)
    {
        var packed = new byte[sizeof(int) + LZ4Codec.MaximumOutputSize(data.Length)];
        BinaryPrimitives.WriteInt32LittleEndian(packed, data.Length ^ SecretSettings.Current.LengthMask);
        var length = LZ4Codec.Encode(data, packed.AsSpan(sizeof(int)));
        return packed[..(sizeof(int) + length)];
    }

    public static byte[] Decompress(ReadOnlySpan<byte> packed)
    {
        if (packed.Length < sizeof(int)) throw new InvalidDataException("Compressed data is too short.");
        var length = BinaryPrimitives.ReadInt32LittleEndian(packed) ^ SecretSettings.Current.LengthMask;
        var block = packed[sizeof(int)..];
        if (length < 0 || length > (long)block.Length * LargestRatio) throw new InvalidDataException("Compressed data has an impossible length.");
        var data = new byte[length];
        if (LZ4Codec.Decode(block, data) != length) throw new InvalidDataException("Compressed data is damaged.");
        return data;
    }

    public static byte[] ReadFromCompressedFile(string path) => Decompress(File.ReadAllBytes(path));

    /// <summary>Such a file may hold the login token: only its owner can read it.</summary>
    public static void WriteToCompressedFile(string path, byte[] data) => Files.WriteAtomic(path, Compress(data), ownerOnly: true);

    /// <summary>Written as JSON.</summary>
    public static void WriteToCompressedFile(string path, object data)
    {
        Log.Info(path);
        byte[] bytes;
        try
        {
            bytes = Json.WriteBytes(data);
        }
        catch (Exception error)
        {
            Log.Error("Failed to serialize client data. Exception message is: " + error.Message);
            throw;
        }
        WriteToCompressedFile(path, bytes);
    }
}
