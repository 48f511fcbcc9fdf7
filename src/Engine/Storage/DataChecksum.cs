using System;
using System.Buffers.Binary;
using System.Numerics;

namespace Engine;

/// <summary>CRC-32C: finds damage, not intent.</summary>
public static class DataChecksum
{
    public static uint Of(ReadOnlySpan<byte> data)
    {
        var crc = uint.MaxValue;
        for (; data.Length >= 8; data = data[8..])
            crc = BitOperations.Crc32C(crc, BinaryPrimitives.ReadUInt64LittleEndian(data));
        foreach (var b in data)
            crc = BitOperations.Crc32C(crc, b);
        return ~crc;
    }

    /// <summary>Sets a single changed bit right again: each changes the checksum in a way of its own.</summary>
    /// <param name="sum">What the checksum was before.</param>
    /// <returns>False when more than one has changed; the data stay as they are.</returns>
    public static bool MendBit(Span<byte> data, uint sum)
    {
        var change = Of(data) ^ sum;
        Span<uint> changes = stackalloc uint[8];
        for (var bit = 0; bit < 8; bit++) changes[bit] = BitOperations.Crc32C(0, (byte)(1 << bit));
        for (var at = data.Length - 1; at >= 0; at--)
            for (var bit = 0; bit < 8; bit++)
            {
                if (changes[bit] == change)
                {
                    data[at] ^= (byte)(1 << bit);
                    return true;
                }
                changes[bit] = BitOperations.Crc32C(changes[bit], (byte)0);
            }
        return false;
    }
}
