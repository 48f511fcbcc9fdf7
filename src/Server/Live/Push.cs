using System;
using System.Collections;
using System.Globalization;
using Engine;
using Halvo.Models.Formatters;
using MessagePack;

namespace Halvo.Server;

/// <summary>
/// One pushed event: a map with small integer keys. Optional values that are absent are left out, never sent as nil.
/// </summary>
sealed class Push(int space, int code, PushMap payload)
{
    public Push(int space, int code) : this(space, code, new PushMap()) { }

    public Push Add(int key, object? value)
    {
        payload.Add(key, value);
        return this;
    }

    public byte[] ToFrame()
    {
        var buffer = new System.Buffers.ArrayBufferWriter<byte>(256);
        var writer = new MessagePackWriter(buffer);
        writer.WriteMapHeader(3);
        writer.Write(0);
        writer.Write(space);
        writer.Write(1);
        writer.Write(code);
        writer.Write(2);
        Write(ref writer, payload);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    static void Write(ref MessagePackWriter writer, object value)
    {
        switch (value)
        {
            case PushMap map:
                writer.WriteMapHeader(map.Fields.Count);
                foreach (var (key, item) in map.Fields)
                {
                    writer.Write(key);
                    Write(ref writer, item);
                }
                break;
            case string text: writer.Write(text); break;
            case bool flag: writer.Write(flag); break;
            case DateTime time: writer.Write(Stored.Date(time)); break;
            case PackedMap record:
                writer.WriteMapHeader(record.Count);
                foreach (var (key, item) in record)
                {
                    writer.Write(key);
                    Write(ref writer, item!);
                }
                break;
            case IList list:
                writer.WriteArrayHeader(list.Count);
                foreach (var item in list) Write(ref writer, item);
                break;
            case IConvertible number: writer.Write(number.ToInt64(CultureInfo.InvariantCulture)); break;
            default: Write(ref writer, PackedRecord.Write(value)); break;
        }
    }
}
