using System;
using System.Collections.Generic;
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Engine;

internal sealed class JsonEnumFormat<T> : JsonFormat<T> where T : struct, Enum
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    protected override T ReadValue(ref Utf8JsonReader reader, JsonCall call)
    {
        if (reader.TokenType == JsonTokenType.String) return Enum.Parse<T>(reader.GetString()!, ignoreCase: true);
        var number = JsonScalars.ReadInt64(ref reader);
        return Unsafe.SizeOf<T>() == 4 ? Unsafe.BitCast<int, T>((int)number) : (T)Enum.ToObject(typeof(T), number);
    }

    protected override void WriteValue(Utf8JsonWriter writer, T value, JsonCall call) =>
        writer.WriteNumberValue(Unsafe.SizeOf<T>() == 4 ? Unsafe.BitCast<T, int>(value) : Convert.ToInt64(value, CultureInfo.InvariantCulture));
}

internal sealed class JsonNullableFormat<T> : JsonFormat<T?> where T : struct
{
    JsonFormat<T>? inner;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    protected override T? ReadValue(ref Utf8JsonReader reader, JsonCall call) => (inner ??= call.Formats.Get<T>()).Read(ref reader, call);
    protected override void WriteValue(Utf8JsonWriter writer, T? value, JsonCall call) => (inner ??= call.Formats.Get<T>()).Write(writer, value!.Value, call);
}

internal sealed class JsonArrayFormat<T> : JsonFormat<T?[]>
{
    readonly JsonListFormat<List<T?>, T> list = new();

    protected override T?[] ReadValue(ref Utf8JsonReader reader, JsonCall call) => list.Read(ref reader, call)!.ToArray();
    protected override void WriteValue(Utf8JsonWriter writer, T?[] value, JsonCall call) => list.WriteItems(writer, value, call);
}

internal sealed class JsonListFormat<TList, T> : JsonFormat<TList> where TList : IEnumerable<T?>
{
    JsonFormat<T>? item;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    protected override TList ReadValue(ref Utf8JsonReader reader, JsonCall call)
    {
        if (reader.TokenType != JsonTokenType.StartArray) throw new FormatException("a list is expected");
        item ??= call.Formats.Get<T>();
        var items = typeof(TList).IsAssignableFrom(typeof(List<T?>)) ? new List<T?>()
            : typeof(TList).IsAssignableFrom(typeof(HashSet<T?>)) ? new HashSet<T?>()
            : (ICollection<T?>)Activator.CreateInstance(typeof(TList), nonPublic: true)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(item.Read(ref reader, call));
        return (TList)items;
    }

    protected override void WriteValue(Utf8JsonWriter writer, TList value, JsonCall call)
    {
        if (value is List<T?> list)
        {
            WriteItems(writer, CollectionsMarshal.AsSpan(list), call);
            return;
        }
        item ??= call.Formats.Get<T>();
        writer.WriteStartArray();
        foreach (var one in value) item.Write(writer, one, call);
        writer.WriteEndArray();
    }

    public void WriteItems(Utf8JsonWriter writer, ReadOnlySpan<T?> items, JsonCall call)
    {
        item ??= call.Formats.Get<T>();
        writer.WriteStartArray();
        foreach (var one in items) item.Write(writer, one, call);
        writer.WriteEndArray();
    }
}

internal sealed class JsonMapFormat<TMap, TKey, TValue> : JsonFormat<TMap> where TMap : IEnumerable<KeyValuePair<TKey, TValue?>> where TKey : notnull
{
    JsonFormat<TValue>? item;

    protected override TMap ReadValue(ref Utf8JsonReader reader, JsonCall call)
    {
        if (reader.TokenType != JsonTokenType.StartObject) throw new FormatException("an object is expected");
        item ??= call.Formats.Get<TValue>();
        var map = typeof(TMap).IsAssignableFrom(typeof(Dictionary<TKey, TValue?>))
            ? new Dictionary<TKey, TValue?>() : (IDictionary<TKey, TValue?>)Activator.CreateInstance(typeof(TMap), nonPublic: true)!;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var name = reader.GetString()!;
            var key = typeof(TKey) == typeof(string) ? name
                : typeof(TKey).IsEnum ? Enum.Parse(typeof(TKey), name, ignoreCase: true)
                : Convert.ChangeType(name, typeof(TKey), CultureInfo.InvariantCulture);
            reader.Read();
            map[(TKey)key] = item.Read(ref reader, call);
        }
        return (TMap)map;
    }

    protected override void WriteValue(Utf8JsonWriter writer, TMap value, JsonCall call)
    {
        item ??= call.Formats.Get<TValue>();
        writer.WriteStartObject();
        foreach (var (key, one) in value)
        {
            writer.WritePropertyName(key is Enum e ? e.ToString("d") : Convert.ToString(key, CultureInfo.InvariantCulture)!);
            item.Write(writer, one, call);
        }
        writer.WriteEndObject();
    }
}

/// <summary>Members and items declared as object: read without a class, written as what they are.</summary>
internal sealed class JsonPlainFormat : JsonFormat<object>
{
    protected override object? ReadValue(ref Utf8JsonReader reader, JsonCall call) => JsonValue.Read(ref reader);

    protected override void WriteValue(Utf8JsonWriter writer, object value, JsonCall call)
    {
        if (value.GetType() == typeof(object)) { writer.WriteStartObject(); writer.WriteEndObject(); }
        else call.Formats.Get(value.GetType()).WriteBoxed(writer, value, call);
    }
}
