using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace Engine;

internal sealed class JsonObjectFormat<T> : JsonFormat<T>
{
    readonly JsonObjectPlan plan = new(typeof(T));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    protected override T ReadValue(ref Utf8JsonReader reader, JsonCall call)
    {
        var owner = plan.Read(ref reader, call);
        return typeof(T).IsValueType ? (T)owner : Unsafe.As<object, T>(ref owner);
    }

    public override IEnumerable<Type> Prepare(JsonFormats formats) => plan.Prepare(formats);

    protected override void WriteValue(Utf8JsonWriter writer, T value, JsonCall call)
    {
        if (value!.GetType() == typeof(T)) plan.Write(writer, value, call);
        else call.Formats.Get(value.GetType()).WriteBoxed(writer, value, call);
    }
}

/// <summary>The members of one class and the order in which its keys are expected.</summary>
internal sealed class JsonObjectPlan(Type type)
{
    // Positional records have no empty constructor.
    readonly bool hasEmptyConstructor = type.IsValueType || type.GetConstructor(BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance, []) != null;

    JsonMember[]? members;
    JsonMember? first;
    int required;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public object Read(ref Utf8JsonReader reader, JsonCall call)
    {
        if (reader.TokenType != JsonTokenType.StartObject) throw new FormatException($"an object is expected for {type.Name}");
        if (members == null) FindMembers(call.Formats);
        var owner = Create();
        JsonMember? last = null;
        var missing = required;
        while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
        {
            var expected = last == null ? first : last.Next;
            var member = expected != null && reader.ValueTextEquals(expected.Spelling) ? expected : Find(ref reader);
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
        if (missing > 0) throw new FormatException($"{type.Name} lacks a required key");
        return owner;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Write(Utf8JsonWriter writer, object value, JsonCall call)
    {
        if (members == null) FindMembers(call.Formats);
        writer.WriteStartObject();
        foreach (var member in members!) member.Write(writer, value, call);
        writer.WriteEndObject();
    }

    public IEnumerable<Type> Prepare(JsonFormats formats)
    {
        if (type.IsAbstract) return [];
        if (members == null) FindMembers(formats);
        foreach (var member in members!) member.Prepare(type);
        return members.Select(member => member.Type);
    }

    object Create() => hasEmptyConstructor ? Activator.CreateInstance(type, nonPublic: true)! : RuntimeHelpers.GetUninitializedObject(type);

    void FindMembers(JsonFormats formats)
    {
        var found = JsonMembers.Of(type, formats.FieldsOnly);
        var count = 0;
        foreach (var member in found) if (member.Required && member.CanRead) count++;
        required = count;
        members = found;
    }

    JsonMember? Find(ref Utf8JsonReader reader)
    {
        var key = reader.ValueIsEscaped ? Encoding.UTF8.GetBytes(reader.GetString()!) : reader.ValueSpan.ToArray();
        foreach (var member in members!)
            if (key.AsSpan().SequenceEqual(member.Key)) return member;
        var loose = JsonMember.Loosen(key);
        foreach (var member in members)
        {
            if (!loose.AsSpan().SequenceEqual(member.LooseKey)) continue;
            member.Spelling = key;
            return member;
        }
        return null;
    }
}
