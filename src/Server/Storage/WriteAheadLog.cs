using System;
using System.Buffers.Binary;
using System.IO;

namespace Halvo.Server;

/// <summary>
/// What was committed last lies in a file of its own until the database takes it over. The database stops silently at the first
/// page that does not match its checksum: only this look tells that there was more.
/// </summary>
static class WriteAheadLog
{
    const int HeaderSize = 32, FrameHeader = 24;
    const uint Magic = 0x377F0682;

    public static bool IsWhole(string path)
    {
        var log = File.ReadAllBytes(path);
        if (log.Length < HeaderSize) return false;
        var magic = Big(log, 0);
        if ((magic & ~1u) != Magic) return false;
        var isBig = (magic & 1) != 0;
        var pageSize = (int)Big(log, 8);
        if (pageSize is < 512 or > 65536) return false;
        var sum = Add((0, 0), log.AsSpan(0, 24), isBig);
        if (sum != (Big(log, 24), Big(log, 28))) return false;
        var isCommitted = true;
        var at = HeaderSize;
        for (; at + FrameHeader + pageSize <= log.Length; at += FrameHeader + pageSize)
        {
            // From here on lies what an earlier round has left.
            if (!log.AsSpan(at + 8, 8).SequenceEqual(log.AsSpan(16, 8))) return isCommitted;
            sum = Add(Add(sum, log.AsSpan(at, 8), isBig), log.AsSpan(at + FrameHeader, pageSize), isBig);
            if (sum != (Big(log, at + 16), Big(log, at + 20))) return false;
            isCommitted = Big(log, at + 4) != 0;
        }
        return at == log.Length && isCommitted;
    }

    static (uint, uint) Add((uint, uint) sum, ReadOnlySpan<byte> data, bool isBig)
    {
        var (one, two) = sum;
        for (var i = 0; i < data.Length; i += 8)
        {
            one += Word(data[i..], isBig) + two;
            two += Word(data[(i + 4)..], isBig) + one;
        }
        return (one, two);
    }

    static uint Word(ReadOnlySpan<byte> data, bool isBig) =>
        isBig ? BinaryPrimitives.ReadUInt32BigEndian(data) : BinaryPrimitives.ReadUInt32LittleEndian(data);

    static uint Big(byte[] data, int at) => BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(at));
}
