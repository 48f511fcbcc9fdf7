using System;
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine;

/// <summary>Reads and writes objects as JSON. See docs/json.md for the attributes.</summary>
public static class Json
{
    static readonly JsonWriterOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static readonly JsonWriterOptions Indented = Compact with { Indented = true };

    public static T? Read<T>(string text, params JsonConverter[] converters) => (T?)Read(typeof(T), text, converters);

    public static T? Read<T>(ReadOnlySpan<byte> utf8, params JsonConverter[] converters) => (T?)Read(typeof(T), utf8, converters);

    public static object? Read(Type type, string text, params JsonConverter[] converters) =>
        Read(type, text, new JsonCall(JsonFormats.Members, converters));

    public static object? Read(Type type, ReadOnlySpan<byte> utf8, params JsonConverter[] converters) =>
        Read(type, utf8, new JsonCall(JsonFormats.Members, converters));

    public static string Write(object? value, bool indented = false, params JsonConverter[] converters) =>
        Encoding.UTF8.GetString(Write(value, indented, new JsonCall(JsonFormats.Members, converters)).WrittenSpan);

    public static byte[] WriteBytes(object? value, bool indented = false, params JsonConverter[] converters) =>
        Write(value, indented, new JsonCall(JsonFormats.Members, converters)).WrittenSpan.ToArray();

    /// <summary>The second form: only public fields, by name, whatever attributes the class has.</summary>
    public static T? ReadFields<T>(string text) => (T?)ReadFields(typeof(T), text);

    public static object? ReadFields(Type type, string text) => Read(type, text, new JsonCall(JsonFormats.Fields, []));

    public static string WriteFields(object? value, bool indented = false) =>
        Encoding.UTF8.GetString(Write(value, indented, new JsonCall(JsonFormats.Fields, [])).WrittenSpan);

    /// <summary>
    /// Gets everything ready for reading a type and all it is made of. The first reading of a large family of classes
    /// is several times slower than later ones; a worker can do that work while the program starts.
    /// </summary>
    public static void Prepare(Type type) => JsonFormats.Members.Prepare(type, []);

    static object? Read(Type type, string text, JsonCall call)
    {
        byte[] bytes = ArrayPool<byte>.Shared.Rent(Encoding.UTF8.GetMaxByteCount(text.Length));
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
            object? value = call.Formats.Get(type).ReadBoxed(ref reader, call);
            while (reader.Read()) { }
            return value;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException or OverflowException or InvalidCastException)
        {
            string where = call.Member is { } member ? $" near {member.Name}" : "";
            throw new JsonError($"Cannot read {type.Name} at byte {reader.TokenStartIndex}{where}: {e.Message}", e);
        }
    }

    static ArrayBufferWriter<byte> Write(object? value, bool indented, JsonCall call)
    {
        var buffer = new ArrayBufferWriter<byte>(1024);
        using var writer = new Utf8JsonWriter(buffer, indented ? Indented : Compact);
        if (value == null) writer.WriteNullValue();
        else call.Formats.Get(value.GetType()).WriteBoxed(writer, value, call);
        writer.Flush();
        return buffer;
    }
}
