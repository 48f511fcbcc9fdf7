using System;
using System.Buffers.Binary;
using System.IO;
using System.Security.Cryptography;
using System.Threading;
using System.Threading.Tasks;
using Engine;

namespace Ardun.Net.WebSockets;

/// <summary>The sending side of one connection. After a failure it takes no further frame.</summary>
sealed class WebSocketContext(Stream stream, SemaphoreSlim writeLock, int sendBufferSize)
{
    const int LongestHeader = 14;
    const int KeySize = 4;

    readonly byte[] header = new byte[LongestHeader];
    readonly byte[] sendBuffer = new byte[sendBufferSize];
    int sending;

    /// <summary>The fragment whose message has not ended yet. Control frames may come in between.</summary>
    WebSocketBufferType? openFragment;

    public Action<WebSocketCallbackData>? Callback { get; set; }

    public void BeginSend(ArraySegment<byte> data, WebSocketBufferType type)
    {
        var opcode = GetSendOpcode(type);
        if (Interlocked.Exchange(ref sending, 1) != 0) throw new WebSocketException(WebSocketError.InvalidState);
        if (opcode < WebSocketFrameKind.Close) openFragment = IsFragment(type) ? type : null;
        Task.Run(() => Send(data, opcode, type));
    }

    static bool IsFragment(WebSocketBufferType type) => type is WebSocketBufferType.TextFragment or WebSocketBufferType.BinaryFragment;

    WebSocketFrameKind GetSendOpcode(WebSocketBufferType type) => type switch
    {
        WebSocketBufferType.Close => WebSocketFrameKind.Close,
        WebSocketBufferType.PingPong => WebSocketFrameKind.Ping,
        WebSocketBufferType.UnsolicitedPong => WebSocketFrameKind.Pong,
        WebSocketBufferType.TextMessage or WebSocketBufferType.TextFragment => Next(WebSocketFrameKind.Text, WebSocketBufferType.TextFragment),
        WebSocketBufferType.BinaryMessage or WebSocketBufferType.BinaryFragment => Next(WebSocketFrameKind.Binary, WebSocketBufferType.BinaryFragment),
        _ => throw new WebSocketException("Invalid buffer type."),
    };

    WebSocketFrameKind Next(WebSocketFrameKind first, WebSocketBufferType fragment)
    {
        if (openFragment == null) return first;
        return openFragment == fragment ? WebSocketFrameKind.Continuation : throw new WebSocketException(WebSocketError.InvalidState);
    }

    async Task Send(ArraySegment<byte> data, WebSocketFrameKind opcode, WebSocketBufferType type)
    {
        var isFinal = !IsFragment(type);
        try
        {
            await Write(data, opcode, isFinal).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            if (error is NotSupportedException or ObjectDisposedException) error = new WebSocketException(WebSocketError.ConnectionClosedPrematurely, error);
            if (Callback == null) Log.Exception(error);
            else Report(new WebSocketCallbackData(false, error, 0, false, type));
            return;
        }
        Volatile.Write(ref sending, 0);
        Report(new WebSocketCallbackData(true, null, data.Count, isFinal, type));
    }

    void Report(WebSocketCallbackData data) => Guard.Run(() => Callback?.Invoke(data));

    async Task Write(ArraySegment<byte> data, WebSocketFrameKind opcode, bool isFinal)
    {
        await writeLock.WaitAsync().ConfigureAwait(false);
        try
        {
            var length = WriteHeader(data.Count, opcode, isFinal);
            await stream.WriteAsync(header.AsMemory(0, length)).ConfigureAwait(false);
            for (var sent = 0; sent < data.Count; sent += sendBuffer.Length)
            {
                var count = Math.Min(sendBuffer.Length, data.Count - sent);
                for (var i = 0; i < count; i++) sendBuffer[i] = (byte)(data[sent + i] ^ header[length - KeySize + (sent + i) % KeySize]);
                await stream.WriteAsync(sendBuffer.AsMemory(0, count)).ConfigureAwait(false);
            }
        }
        finally
        {
            writeLock.Release();
        }
    }

    /// <summary>Ends with a new key.</summary>
    int WriteHeader(int count, WebSocketFrameKind opcode, bool isFinal)
    {
        var length = count < 126 ? 2 : count <= ushort.MaxValue ? 4 : 10;
        header[0] = (byte)((isFinal ? 0x80 : 0) | (int)opcode);
        header[1] = (byte)(0x80 | (length == 2 ? count : length == 4 ? 126 : 127));
        if (length == 4) BinaryPrimitives.WriteUInt16BigEndian(header.AsSpan(2), (ushort)count);
        if (length == 10) BinaryPrimitives.WriteInt64BigEndian(header.AsSpan(2), count);
        RandomNumberGenerator.Fill(header.AsSpan(length, KeySize));
        return length + KeySize;
    }
}
