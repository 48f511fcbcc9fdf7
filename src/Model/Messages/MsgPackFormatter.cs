/*
 * Collects the pieces of a pushed frame in one buffer and turns the whole into a message. The
 * calls run BeginDeserialize, Deserialize for each piece, then EndDeserialize, which parses the
 * frame, asks the factory for an empty message and fills it. As the buffer belongs to the
 * formatter and not to the context, frames must be read one after another, not interleaved.
 */
using System;
using System.Buffers;
using System.Collections.Generic;
using Ardun.Runtime.Serialization;
using Engine;

namespace Halvo.Models.Formatters;

/// <summary>Reads pushed frames. Each is one packed map: 0 the namespace, 1 the event, 2 the payload.</summary>
/// <param name="createProtocolObject">An empty message for a namespace and an event, or null if nobody knows them.</param>
public sealed class MsgPackFormatter(Func<byte, byte, MsgPackProtocolObject?> createProtocolObject) : IProtocolFormatter
{
    const int NamespaceKey = 0;
    const int EventKey = 1;
    const int PayloadKey = 2;

    readonly ArrayBufferWriter<byte> buffer = new();

    /// <summary>
    /// Static, so a frame can be opened without a formatter or a factory, for its codes and raw
    /// payload.
    /// </summary>
    public static (byte NamespaceCode, byte EventCode, PackedMap Payload) ReadFrame(ReadOnlyMemory<byte> data)
    {
        if (PackedValue.Read(data) is not PackedMap frame) throw new FormatException("The frame is no map.");
        if (frame.GetValueOrDefault(PayloadKey) is not PackedMap payload) throw new FormatException("The frame has no payload.");
        return (Code(frame, NamespaceKey), Code(frame, EventKey), payload);
    }

    public FormatterContext BeginDeserialize(FormatterStates state)
    {
        // Drops what an unfinished frame left behind; otherwise its bytes would precede the new
        // ones.
        buffer.ResetWrittenCount();
        return new FormatterContext(state, this);
    }

    /// <summary>Never ends a frame by itself.</summary>
    public bool Deserialize(FormatterContext context, ArraySegment<byte> buffer)
    {
        Check(context);
        // The parameter hides the field, hence this.buffer.
        this.buffer.Write(buffer);
        return false;
    }

    public IReadOnlyList<ProtocolObject> EndDeserialize(FormatterContext context)
    {
        Check(context);
        try
        {
            var (namespaceCode, eventCode, payload) = ReadFrame(buffer.WrittenMemory);
            // An unknown pair of codes is no error: the frame is dropped and the result is an
            // empty list.
            if (createProtocolObject(namespaceCode, eventCode) is not { } message) return [];
            message.SetValues(namespaceCode, eventCode, payload);
            return [message];
        }
        finally
        {
            // Also after a damaged frame the next one starts anew.
            buffer.ResetWrittenCount();
        }
    }

    FormatterContext IProtocolFormatter.BeginSerialize(ProtocolObject protocolObject, FormatterStates state) => throw ReadsOnly();

    bool IProtocolFormatter.Serialize(FormatterContext context, ArraySegment<byte> buffer) => throw ReadsOnly();

    int IProtocolFormatter.EndSerialize(FormatterContext context) => throw ReadsOnly();

    static NotSupportedException ReadsOnly() => new("Frames are only read here.");

    /// <summary>
    /// Accepts only a long in the range of a byte: 255 passes, while 256, -1, a text or a missing
    /// key raise FormatException.
    /// </summary>
    static byte Code(PackedMap frame, int key) =>
        frame.GetValueOrDefault(key) is long and >= byte.MinValue and <= byte.MaxValue and var code
            ? (byte)code
            : throw new FormatException($"The frame has no code under key {key}.");

    void Check(FormatterContext context)
    {
        if (context.Formatter != this) throw new ArgumentException("Not issued by this formatter.");
    }
}
