/*
 * Joins pushed pieces into one stream of bits. Pieces wait in a queue, and only the first can be
 * partly read; Peek walks from there without changing anything, and Advance moves the position and
 * drops pieces that are used up. Each read checks the available bits first, so a request that is
 * too large throws and leaves the position as it was. More data can then be pushed and the read
 * repeated.
 */
using System;
using System.Collections.Generic;

namespace Ardun.IO;

/// <summary>Reads bits from pieces of data that may still be arriving.</summary>
public sealed class BufferedBitReader : BitReader
{
    readonly Queue<ArraySegment<byte>> bufferList = new();
    long position;
    bool disposed;

    /// <summary>Bits of the first piece that have been read.</summary>
    long inBufferIndex;

    public BufferedBitReader() { }

    public BufferedBitReader(byte[] buffer) => PushBuffer(buffer);

    public BufferedBitReader(ArraySegment<byte> buffer) => PushBuffer(buffer);

    public override long Position => position;

    /// <summary>All bits given since the last reset.</summary>
    public long Length { get; private set; }

    public void PushBuffer(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        PushBuffer(new ArraySegment<byte>(buffer));
    }

    public void PushBuffer(ArraySegment<byte> buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer.Array, "buffer.Array");
        ObjectDisposedException.ThrowIf(disposed, this);
        if (buffer.Count == 0) return;
        // The segment is queued without copying its bytes, so the caller must leave the array
        // unchanged until they have been read.
        bufferList.Enqueue(buffer);
        Length += 8L * buffer.Count;
    }

    public override ulong Read(int count)
    {
        // Peek makes all the checks, so nothing advances when it throws.
        var value = Peek(count);
        Advance(count);
        return value;
    }

    public override ulong Peek(int count)
    {
        if (count is < 1 or > 64) throw new ArgumentOutOfRangeException(nameof(count), "Count must be greater than zero and must not be greater than 64.");
        CheckAvailable(count);
        var value = 0UL;
        // Place counts bits within the current piece. The first piece starts where the last read
        // ended, each later one at 0.
        var place = inBufferIndex;
        foreach (var piece in bufferList)
        {
            while (count > 0 && place < 8L * piece.Count)
            {
                var rest = 8 - (int)(place % 8);
                var taken = Math.Min(count, rest);
                // Takes as many bits as this byte can give, shifted down to the lowest places. For
                // the bytes A5 and C0 with 3 bits already read, a read of 7 first takes the low 5
                // bits of A5, which is 5, then the top 2 of C0, which is 3, and gives 5 * 4 + 3 =
                // 23.
                var bits = piece[(int)(place / 8)] >> (rest - taken) & ((1 << taken) - 1);
                value = value << taken | (uint)bits;
                place += taken;
                count -= taken;
            }
            if (count == 0) break;
            place = 0;
        }
        return value;
    }

    public override void Skip(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        CheckAvailable(count);
        Advance(count);
    }

    public override int ReadBytes(byte[] buffer, int index, int count)
    {
        // Asking for 0 bits tests only for disposal; too little data is no error here, and the
        // returned count tells how much was copied.
        CheckAvailable(0);
        // At bit 3 of a byte this skips 5 bits, at a byte's start none. It happens even when no
        // bytes are asked for.
        Advance((8 - inBufferIndex % 8) % 8);
        var copied = 0;
        while (copied < count && bufferList.TryPeek(out var piece))
        {
            // Both offsets are whole bytes from here on, and each round copies from one piece at
            // most.
            var rest = piece[(int)(inBufferIndex / 8)..];
            var part = rest[..Math.Min(rest.Count, count - copied)];
            part.CopyTo(buffer, index + copied);
            copied += part.Count;
            Advance(8L * part.Count);
        }
        return copied;
    }

    /// <summary>Forgets all data and begins to count anew.</summary>
    public void Reset()
    {
        bufferList.Clear();
        (position, inBufferIndex, Length) = (0, 0, 0);
    }

    public override void Dispose()
    {
        // Lets go of the queued arrays; later reads and pushes throw.
        Reset();
        disposed = true;
    }

    void CheckAvailable(int count)
    {
        ObjectDisposedException.ThrowIf(disposed, this);
        if (count > Length - position) throw new ArgumentOutOfRangeException(nameof(count), "Not enough data to read. Push more buffer.");
    }

    void Advance(long count)
    {
        position += count;
        inBufferIndex += count;
        // Bits beyond the first piece carry over: at 20 with a piece of 2 bytes, 16 are taken off
        // and 4 remain in the next. The index thus stays inside the first piece, or is 0 when the
        // queue is empty.
        while (bufferList.TryPeek(out var piece) && inBufferIndex >= 8L * piece.Count)
        {
            inBufferIndex -= 8L * piece.Count;
            bufferList.Dequeue();
        }
    }
}
