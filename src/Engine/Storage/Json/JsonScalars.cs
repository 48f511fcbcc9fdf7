using System;
using System.Collections.Generic;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>Single values. Numbers and texts may stand for one another when they can be converted exactly.</summary>
internal static class JsonScalars
{
    public static readonly Dictionary<Type, JsonFormat> All = new()
    {
        [typeof(string)] = new Text(),
        [typeof(bool)] = new Bool(),
        [typeof(int)] = new Int32(),
        [typeof(long)] = new Int64(),
        [typeof(short)] = new Small<short>(v => checked((short)v), v => v),
        [typeof(byte)] = new Small<byte>(v => checked((byte)v), v => v),
        [typeof(sbyte)] = new Small<sbyte>(v => checked((sbyte)v), v => v),
        [typeof(ushort)] = new Small<ushort>(v => checked((ushort)v), v => v),
        [typeof(uint)] = new Small<uint>(v => checked((uint)v), v => v),
        [typeof(ulong)] = new UInt64(),
        [typeof(float)] = new Single(),
        [typeof(double)] = new Double(),
        [typeof(DateTime)] = new JsonDateFormat(),
    };

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static long ReadInt64(ref Utf8JsonReader reader)
    {
        if (reader.TokenType == JsonTokenType.Number)
            return reader.TryGetInt64(out var value) ? value : Whole(reader.GetDouble());
        if (reader.TokenType is JsonTokenType.True or JsonTokenType.False) return reader.GetBoolean() ? 1 : 0;
        return long.Parse(reader.GetString()!, CultureInfo.InvariantCulture);
    }

    static long Whole(double value) =>
        value == Math.Floor(value) && Math.Abs(value) < 9e15 ? (long)value : throw new FormatException($"{value.ToString(CultureInfo.InvariantCulture)} is no whole number");

    public static double ReadDouble(ref Utf8JsonReader reader) =>
        reader.TokenType == JsonTokenType.Number ? reader.GetDouble() : double.Parse(reader.GetString()!, CultureInfo.InvariantCulture);

    /// <summary>A whole value keeps its decimal point, so that readers without a class see a double again.</summary>
    static void WritePoint(Utf8JsonWriter writer, double value) =>
        writer.WriteRawValue(value.ToString("0.0", CultureInfo.InvariantCulture), skipInputValidation: true);

    sealed class Text : JsonFormat<string>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override string? ReadValue(ref Utf8JsonReader reader, JsonCall call) => reader.TokenType switch
        {
            JsonTokenType.Number => Encoding.UTF8.GetString(reader.ValueSpan),
            JsonTokenType.True => "true",
            JsonTokenType.False => "false",
            _ => reader.GetString(),
        };

        protected override void WriteValue(Utf8JsonWriter writer, string value, JsonCall call) => writer.WriteStringValue(value);
    }

    sealed class Bool : JsonFormat<bool>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override bool ReadValue(ref Utf8JsonReader reader, JsonCall call) => reader.TokenType switch
        {
            JsonTokenType.Number => reader.GetDouble() != 0,
            JsonTokenType.String => bool.Parse(reader.GetString()!),
            _ => reader.GetBoolean(),
        };

        protected override void WriteValue(Utf8JsonWriter writer, bool value, JsonCall call) => writer.WriteBooleanValue(value);
    }

    sealed class Int32 : JsonFormat<int>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override int ReadValue(ref Utf8JsonReader reader, JsonCall call) =>
            reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out var value) ? value : checked((int)ReadInt64(ref reader));

        protected override void WriteValue(Utf8JsonWriter writer, int value, JsonCall call) => writer.WriteNumberValue(value);
    }

    sealed class Int64 : JsonFormat<long>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override long ReadValue(ref Utf8JsonReader reader, JsonCall call) => ReadInt64(ref reader);
        protected override void WriteValue(Utf8JsonWriter writer, long value, JsonCall call) => writer.WriteNumberValue(value);
    }

    sealed class UInt64 : JsonFormat<ulong>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override ulong ReadValue(ref Utf8JsonReader reader, JsonCall call) => reader.GetUInt64();
        protected override void WriteValue(Utf8JsonWriter writer, ulong value, JsonCall call) => writer.WriteNumberValue(value);
    }

    sealed class Small<T>(Func<long, T> from, Func<T, long> to) : JsonFormat<T> where T : struct
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override T ReadValue(ref Utf8JsonReader reader, JsonCall call) => from(ReadInt64(ref reader));
        protected override void WriteValue(Utf8JsonWriter writer, T value, JsonCall call) => writer.WriteNumberValue(to(value));
    }

    sealed class Single : JsonFormat<float>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override float ReadValue(ref Utf8JsonReader reader, JsonCall call) =>
            reader.TokenType == JsonTokenType.Number ? reader.GetSingle() : (float)ReadDouble(ref reader);

        protected override void WriteValue(Utf8JsonWriter writer, float value, JsonCall call)
        {
            if (value == MathF.Floor(value) && MathF.Abs(value) < 1e7f) WritePoint(writer, value);
            else writer.WriteNumberValue(value);
        }
    }

    sealed class Double : JsonFormat<double>
    {
        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        protected override double ReadValue(ref Utf8JsonReader reader, JsonCall call) => ReadDouble(ref reader);

        protected override void WriteValue(Utf8JsonWriter writer, double value, JsonCall call)
        {
            if (value == Math.Floor(value) && Math.Abs(value) < 1e15) WritePoint(writer, value);
            else writer.WriteNumberValue(value);
        }
    }
}
