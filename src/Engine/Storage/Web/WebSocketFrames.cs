using System;
using System.Buffers.Binary;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Unicode;

namespace Engine;

/// <summary>Frames of RFC 6455 as a client reads and writes them.</summary>
sealed class WebSocketFrames(Stream stream, byte[] readAhead)
{
    const int LargestMessage = 64 << 20;

    byte[] early = readAhead;

    public static byte[] Encode(WebSocketFrameKind kind, ReadOnlySpan<byte> data)
    {
        var lengthBytes = data.Length < 126 ? 0 : data.Length <= ushort.MaxValue ? 2 : 8;
        var frame = new byte[2 + lengthBytes + 4 + data.Length];
        frame[0] = (byte)(0x80 | (int)kind);
        frame[1] = (byte)(0x80 | (lengthBytes == 0 ? data.Length : lengthBytes == 2 ? 126 : 127));
        if (lengthBytes == 2) BinaryPrimitives.WriteUInt16BigEndian(frame.AsSpan(2), (ushort)data.Length);
        if (lengthBytes == 8) BinaryPrimitives.WriteInt64BigEndian(frame.AsSpan(2), data.Length);
        var key = frame.AsSpan(2 + lengthBytes, 4);
        RandomNumberGenerator.Fill(key);
        var payload = frame.AsSpan(6 + lengthBytes);
        for (var i = 0; i < data.Length; i++) payload[i] = (byte)(data[i] ^ key[i & 3]);
        return frame;
    }

    public static byte[] CloseData(int code, string reason)
    {
        if (code == 1005) return [];
        var text = Encoding.UTF8.GetBytes(reason);
        if (text.Length > 123) throw new ArgumentException("The reason for closing is longer than 123 bytes.", nameof(reason));
        return [(byte)(code >> 8), (byte)code, .. text];
    }

    /// <summary>The next whole message or control frame.</summary>
    public (WebSocketFrameKind Kind, byte[] Data) Read(Action<WebSocketFrameKind, byte[]> control)
    {
        WebSocketFrameKind kind = default;
        byte[] message = [];
        while (true)
        {
            var (final, opcode, data) = ReadFrame();
            if (opcode >= WebSocketFrameKind.Close)
            {
                if (opcode == WebSocketFrameKind.Close) return (opcode, data);
                control(opcode, data);
                continue;
            }
            if (opcode == WebSocketFrameKind.Continuation == (kind == default)) throw new WebSocketFault("A fragment does not belong to the message before it.");
            if (opcode != WebSocketFrameKind.Continuation) kind = opcode;
            if (message.Length + (long)data.Length > LargestMessage) throw new WebSocketFault("A message is too large.", 1009);
            message = message.Length == 0 ? data : [.. message, .. data];
            if (!final) continue;
            if (kind == WebSocketFrameKind.Text && !Utf8.IsValid(message)) throw new WebSocketFault("A text message is not UTF-8.", 1007);
            return (kind, message);
        }
    }

    (bool Final, WebSocketFrameKind Kind, byte[] Data) ReadFrame()
    {
        Span<byte> header = stackalloc byte[8];
        Fill(header[..2]);
        long length = header[1] & 0x7f;
        if ((header[0] & 0x70) != 0 || header[1] > 0x7f) throw new WebSocketFault("A frame uses extensions or a mask that were not agreed upon.");
        var final = header[0] > 0x7f;
        var kind = (WebSocketFrameKind)(header[0] & 0x0f);
        if (!Enum.IsDefined(kind) || (kind >= WebSocketFrameKind.Close && (!final || length > 125))) throw new WebSocketFault("A frame is of no known kind.");
        if (length == 126)
        {
            Fill(header[..2]);
            length = BinaryPrimitives.ReadUInt16BigEndian(header);
        }
        else if (length == 127)
        {
            Fill(header);
            length = BinaryPrimitives.ReadInt64BigEndian(header);
        }
        if (length is < 0 or > LargestMessage) throw new WebSocketFault("A frame is too large.", 1009);
        var data = new byte[length];
        Fill(data);
        return (final, kind, data);
    }

    void Fill(Span<byte> target)
    {
        if (early.Length > 0)
        {
            var count = Math.Min(early.Length, target.Length);
            early.AsSpan(0, count).CopyTo(target);
            early = early[count..];
            target = target[count..];
        }
        try
        {
            stream.ReadExactly(target);
        }
        catch (IOException error)
        {
            throw new WebSocketFault("The header part of a frame cannot be read from the data source.", 1006, error);
        }
    }
}
