using System;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>Dates are wall-clock text, "2024-05-01 12:34:56" with optional fractions. An offset in the text is dropped, never applied.</summary>
internal sealed class JsonDateFormat : JsonFormat<DateTime>
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    protected override DateTime ReadValue(ref Utf8JsonReader reader, JsonCall call)
    {
        var text = reader.ValueSpan;
        if (text.Length == 19 && text[4] == '-' && text[7] == '-' && text[10] is (byte)' ' or (byte)'T' && text[13] == ':' && text[16] == ':'
            && Digits(text, 0, 4, out var year) && Digits(text, 5, 2, out var month) && Digits(text, 8, 2, out var day)
            && Digits(text, 11, 2, out var hour) && Digits(text, 14, 2, out var minute) && Digits(text, 17, 2, out var second)
            && year > 0 && month is > 0 and < 13 && day > 0 && day <= DateTime.DaysInMonth(year, month) && hour < 24 && minute < 60 && second < 60)
            return new DateTime(year, month, day, hour, minute, second);
        var written = reader.GetString()!;
        return written.Length == 0 ? default : DateTimeOffset.Parse(written, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).DateTime;
    }

    protected override void WriteValue(Utf8JsonWriter writer, DateTime value, JsonCall call)
    {
        // Nearly all dates are whole seconds, for which there is a quick form; it ends with a Z.
        var isWhole = value.Ticks % TimeSpan.TicksPerSecond == 0;
        Span<byte> text = stackalloc byte[27];
        value.TryFormat(text, out var length, isWhole ? "u" : "yyyy-MM-dd HH:mm:ss.FFFFFFF", CultureInfo.InvariantCulture);
        writer.WriteStringValue(text[..(isWhole ? length - 1 : length)]);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static bool Digits(ReadOnlySpan<byte> text, int start, int count, out int value)
    {
        value = 0;
        foreach (var b in text.Slice(start, count))
        {
            if (b is < (byte)'0' or > (byte)'9') return false;
            value = value * 10 + b - '0';
        }
        return true;
    }
}
