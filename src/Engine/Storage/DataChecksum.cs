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
}
