using System;
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Threading;

namespace Engine;

/// <summary>Reads and writes objects as JSON. See docs/json.md for the attributes.</summary>
public static class Json
{
    static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };
    static readonly JsonWriterOptions Indented = Compact with { Indented = true };

    const int LargestSpare = 1 << 20;
    static ArrayBufferWriter<byte>? spare;

    public static T? Read<T>(string text, params JsonConverter[] converters) => (T?)Read(typeof(T), text, converters);

    public static T? Read<T>(ReadOnlySpan<byte> utf8, params JsonConverter[] converters) => (T?)Read(typeof(T), utf8, converters);

    public static object? Read(Type type, string text, params JsonConverter[] converters) =>
        Read(type, text, new JsonCall(JsonFormats.Members, converters));

    public static object? Read(Type type, ReadOnlySpan<byte> utf8, params JsonConverter[] converters) =>
        Read(type, utf8, new JsonCall(JsonFormats.Members, converters));

    public static string Write(object? value, bool indented = false, params JsonConverter[] converters) =>
        Write(value, indented, new JsonCall(JsonFormats.Members, converters), Encoding.UTF8.GetString);

    public static byte[] WriteBytes(object? value, bool indented = false, params JsonConverter[] converters) =>
        Write(value, indented, new JsonCall(JsonFormats.Members, converters), static bytes => bytes.ToArray());

    /// <returns><paramref name="last"/> itself when the value still reads like that.</returns>
    public static byte[] WriteBytes(object? value, byte[]? last) =>
        Write(value, false, new JsonCall(JsonFormats.Members, []), bytes => last != null && bytes.SequenceEqual(last) ? last : bytes.ToArray());

    /// <summary>The second form: only public fields, by name, whatever attributes the class has.</summary>
    public static T? ReadFields<T>(string text) => (T?)ReadFields(typeof(T), text);

    public static object? ReadFields(Type type, string text) => Read(type, text, new JsonCall(JsonFormats.Fields, []));

    public static string WriteFields(object? value, bool indented = false) =>
        Write(value, indented, new JsonCall(JsonFormats.Fields, []), Encoding.UTF8.GetString);

    /// <summary>
    /// Gets everything ready for reading a type and all it is made of. The first reading of a large family of classes
    /// is several times slower than later ones; a worker can do that work while the program starts.
    /// </summary>
    public static void Prepare(Type type) => JsonFormats.Members.Prepare(type, []);

    static object? Read(Type type, string text, JsonCall call)
    {
        var bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetByteCount(text));
        try { return Read(type, bytes.AsSpan(0, Encoding.UTF8.GetBytes(text, bytes)), call); }
        finally { ArrayPool<byte>.Shared.Return(bytes); }
    }

    static object? Read(Type type, ReadOnlySpan<byte> utf8, JsonCall call)
    {
        if (utf8.StartsWith("\uFEFF"u8)) utf8 = utf8[3..];
        var reader = new Utf8JsonReader(utf8);
        try
        {
            reader.Read();
            var value = call.Formats.Get(type).ReadBoxed(ref reader, call);
            while (reader.Read()) { }
            return value;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or OverflowException or InvalidCastException)
        {
            var where = call.Member is { } member ? $" near {member.Name}" : "";
            throw new JsonError($"Cannot read {type.Name} at byte {reader.TokenStartIndex}{where}: {e.Message}", e);
        }
    }

    static T Write<T>(object? value, bool indented, JsonCall call, Func<ReadOnlySpan<byte>, T> use)
    {
        // Taken away while in use: other threads write, too, and a property may write something itself.
        var buffer = Interlocked.Exchange(ref spare, null) ?? new ArrayBufferWriter<byte>(LargestSpare / 16);
        buffer.ResetWrittenCount();
        using (var writer = new Utf8JsonWriter(buffer, indented ? Indented : Compact))
        {
            if (value == null) writer.WriteNullValue();
            else call.Formats.Get(value.GetType()).WriteBoxed(writer, value, call);
        }
        var result = use(buffer.WrittenSpan);
        if (buffer.Capacity <= LargestSpare) spare = buffer;
        return result;
    }
}
