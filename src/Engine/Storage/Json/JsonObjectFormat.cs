using System;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

internal sealed class JsonObjectFormat<T> : JsonFormat<T>
{
    // Positional records have no empty constructor.
    static readonly bool HasEmptyConstructor = typeof(T).IsValueType
        || typeof(T).GetConstructor(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance, []) != null;

    JsonMember[]? members;
    JsonMember? first;
    int required;

    protected override T ReadValue(ref Utf8JsonReader reader, JsonCall call)
    {
        if (reader.TokenType != JsonTokenType.StartObject) throw new FormatException($"an object is expected for {typeof(T).Name}");
        Prepare(call);
        object owner = HasEmptyConstructor ? Activator.CreateInstance(typeof(T), nonPublic: true)! : RuntimeHelpers.GetUninitializedObject(typeof(T));
        JsonMember? last = null;
        int missing = required;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var expected = last == null ? first : last.Next;
            var member = expected != null && reader.ValueTextEquals(expected.Key) ? expected : Find(ref reader);
            reader.Read();
            if (member == null || !member.CanRead) { reader.Skip(); continue; }
            if (member != expected)
            {
                if (last == null) first = member;
                else last.Next = member;
            }
            last = call.Member = member;
            member.Read(ref reader, owner, call);
            if (member.Required) missing--;
        }
        if (missing > 0) throw new FormatException($"{typeof(T).Name} lacks a required key");
        return (T)owner;
    }

    protected override void WriteValue(Utf8JsonWriter writer, T value, JsonCall call)
    {
        if (value!.GetType() != typeof(T)) { call.Formats.Get(value.GetType()).WriteBoxed(writer, value, call); return; }
        Prepare(call);
        writer.WriteStartObject();
        foreach (var member in members!) member.Write(writer, value, call);
        writer.WriteEndObject();
    }

    void Prepare(JsonCall call)
    {
        if (members != null) return;
        var found = JsonMembers.Of(typeof(T), call.Formats.FieldsOnly);
        int count = 0;
        foreach (var member in found) if (member.Required && member.CanRead) count++;
        required = count;
        members = found;
    }

    JsonMember? Find(ref Utf8JsonReader reader)
    {
        foreach (var member in members!)
            if (reader.ValueTextEquals(member.Key)) return member;
        var loose = JsonMember.Loosen(reader.ValueIsEscaped ? System.Text.Encoding.UTF8.GetBytes(reader.GetString()!) : reader.ValueSpan);
        foreach (var member in members)
            if (loose.AsSpan().SequenceEqual(member.LooseKey)) return member;
        return null;
    }
}
