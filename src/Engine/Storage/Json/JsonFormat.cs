using System;
using System.Collections.Generic;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>
/// Reads and writes the values of one type. Reading starts at the value's first token and ends at its last.
/// The reading methods are optimised from their first call on, since the largest document is the first one.
/// </summary>
internal abstract class JsonFormat
{
    public abstract object? ReadBoxed(ref Utf8JsonReader reader, JsonCall call);
    public abstract void WriteBoxed(Utf8JsonWriter writer, object? value, JsonCall call);

    /// <summary>Straight into or out of a field of exactly this type.</summary>
    public abstract void ReadField(ref Utf8JsonReader reader, ref byte field, JsonCall call);
    public abstract void WriteField(Utf8JsonWriter writer, ref byte field, JsonCall call);

    /// <summary>Does beforehand what the first reading would do, and tells the types of the members.</summary>
    public virtual IEnumerable<Type> Prepare(JsonFormats formats) => [];
}

internal abstract class JsonFormat<T> : JsonFormat
{
    protected abstract T? ReadValue(ref Utf8JsonReader reader, JsonCall call);
    protected abstract void WriteValue(Utf8JsonWriter writer, T value, JsonCall call);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public T? Read(ref Utf8JsonReader reader, JsonCall call)
    {
        if (call.Converters.Length > 0 && call.Converter<T>() is { } converter) return converter.Read(JsonValue.Read(ref reader));
        return reader.TokenType == JsonTokenType.Null ? default : ReadValue(ref reader, call);
    }

    public void Write(Utf8JsonWriter writer, T? value, JsonCall call)
    {
        if (call.Converters.Length > 0 && call.Converter<T>() is { } converter)
            call.Formats.Plain.WriteBoxed(writer, converter.Write(value), call);
        else if (value == null) writer.WriteNullValue();
        else WriteValue(writer, value, call);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override object? ReadBoxed(ref Utf8JsonReader reader, JsonCall call) => Read(ref reader, call);
    public override void WriteBoxed(Utf8JsonWriter writer, object? value, JsonCall call) => Write(writer, (T?)value, call);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void ReadField(ref Utf8JsonReader reader, ref byte field, JsonCall call) => Unsafe.As<byte, T?>(ref field) = Read(ref reader, call);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void WriteField(Utf8JsonWriter writer, ref byte field, JsonCall call) => Write(writer, Unsafe.As<byte, T?>(ref field), call);
}
