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

    /// <summary>
    /// Whether something that was committed cannot be read any more. An end that is not finished, or was not committed, is no loss:
    /// any game that was killed leaves one. But pages are written one after the other, so what stands behind a bad one was there.
    /// </summary>
    public static bool HasLost(string path)
    {
        var log = File.ReadAllBytes(path);
        if (log.Length <= HeaderSize) return false;
        var magic = Big(log, 0);
        var isBig = (magic & 1) != 0;
        var pageSize = (int)Big(log, 8);
        if ((magic & ~1u) != Magic || pageSize is < 512 or > 65536) return true;
        var sum = Add((0, 0), log.AsSpan(0, 24), isBig);
        if (sum != (Big(log, 24), Big(log, 28))) return true;
        var isWhole = true;
        for (var at = HeaderSize; at + FrameHeader + pageSize <= log.Length; at += FrameHeader + pageSize)
        {
            // What an earlier round has left lies behind the present one.
            var isOwn = log.AsSpan(at + 8, 8).SequenceEqual(log.AsSpan(16, 8));
            if (!isWhole && isOwn && Big(log, at + 4) != 0) return true;
            if (!isWhole) continue;
            sum = Add(Add(sum, log.AsSpan(at, 8), isBig), log.AsSpan(at + FrameHeader, pageSize), isBig);
            isWhole = isOwn && sum == (Big(log, at + 16), Big(log, at + 20));
        }
        return false;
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
