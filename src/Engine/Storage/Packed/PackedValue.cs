using System;
using System.Buffers;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using MessagePack;

namespace Engine;

/// <summary>
/// MessagePack without classes: <c>long</c> (<c>ulong</c> only where it must be), <c>double</c>, <c>bool</c>, <c>string</c>,
/// <c>byte[]</c>, <c>List&lt;object?&gt;</c>, <see cref="PackedMap"/> and null.
/// </summary>
public static class PackedValue
{
    const int Deepest = 64;

    /// <summary>The first value of the data; what follows is ignored. Damaged data is a <see cref="FormatException"/>.</summary>
    public static object? Read(ReadOnlyMemory<byte> data)
    {
        var reader = new MessagePackReader(data);
        try
        {
            return Read(ref reader, 0);
        }
        catch (Exception error) when (error is MessagePackSerializationException or EndOfStreamException or OverflowException or ArgumentException)
        {
            throw new FormatException("The message cannot be read: " + error.Message, error);
        }
    }

    public static byte[] Write(object? value)
    {
        var buffer = new ArrayBufferWriter<byte>(256);
        var writer = new MessagePackWriter(buffer);
        Write(ref writer, value);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    static object? Read(ref MessagePackReader reader, int depth)
    {
        if (depth > Deepest) throw new FormatException("The message is nested too deeply.");
        switch (reader.NextMessagePackType)
        {
            case MessagePackType.Integer:
                if (reader.NextCode != MessagePackCode.UInt64) return reader.ReadInt64();
                var large = reader.ReadUInt64();
                return large <= long.MaxValue ? (long)large : large;
            case MessagePackType.Boolean: return reader.ReadBoolean();
            case MessagePackType.Float: return reader.ReadDouble();
            case MessagePackType.String: return reader.ReadString();
            case MessagePackType.Binary: return reader.ReadBytes()?.ToArray();
            case MessagePackType.Array:
                var length = reader.ReadArrayHeader();
                var list = new List<object?>(length);
                for (var i = 0; i < length; i++) list.Add(Read(ref reader, depth + 1));
                return list;
            case MessagePackType.Map:
                var count = reader.ReadMapHeader();
                var map = new PackedMap();
                for (var i = 0; i < count; i++)
                {
                    if (Read(ref reader, depth + 1) is long key) map[key] = Read(ref reader, depth + 1);
                    else reader.Skip();
                }
                return map;
            default:
                reader.Skip();
                return null;
        }
    }

    static void Write(ref MessagePackWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNil(); break;
            case string text: writer.Write(text); break;
            case bool flag: writer.Write(flag); break;
            case float or double: writer.Write(Convert.ToDouble(value, CultureInfo.InvariantCulture)); break;
            case ulong large: writer.Write(large); break;
            case byte[] bytes: writer.Write(bytes); break;
            case PackedMap map:
                writer.WriteMapHeader(map.Count);
                foreach (var (key, item) in map)
                {
                    writer.Write(key);
                    Write(ref writer, item);
                }
                break;
            case IList list:
                writer.WriteArrayHeader(list.Count);
                foreach (var item in list) Write(ref writer, item);
                break;
            default: writer.Write(Convert.ToInt64(value, CultureInfo.InvariantCulture)); break;
        }
    }
}
