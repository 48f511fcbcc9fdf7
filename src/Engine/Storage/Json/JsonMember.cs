using System;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// One key of an object. Values lie in fields, which are reached directly; only properties with code of their own go through reflection.
/// </summary>
internal sealed class JsonMember
{
    readonly PropertyInfo? property;
    readonly FieldInfo? slot;
    readonly bool takesNull;
    JsonFormat? format;
    int place = FieldPlace.Unknown;

    public readonly string Name;
    public readonly Type Type;
    public readonly byte[] Key;
    public readonly byte[] LooseKey;
    public readonly bool Required;
    public readonly bool CanRead;
    readonly JsonEncodedText encoded;

    /// <summary>The key as the data last wrote it.</summary>
    public byte[] Spelling;

    /// <summary>The member that followed this one in the last object: keys nearly always come in the same order.</summary>
    public JsonMember? Next;

    public JsonMember(MemberInfo info, string key, bool required)
    {
        property = info as PropertyInfo;
        slot = info as FieldInfo;
        // An automatic property is its field, so its accessors need not be compiled.
        if (property?.GetMethod?.IsDefined(typeof(CompilerGeneratedAttribute)) == true && property.SetMethod?.IsDefined(typeof(CompilerGeneratedAttribute)) != false)
            slot = info.DeclaringType!.GetField($"<{info.Name}>k__BackingField", BindingFlags.Instance | BindingFlags.NonPublic);
        Type = property?.PropertyType ?? slot!.FieldType;
        takesNull = !Type.IsValueType || Nullable.GetUnderlyingType(Type) != null;
        Name = $"{info.DeclaringType!.Name}.{info.Name}";
        Key = Spelling = Encoding.UTF8.GetBytes(key);
        LooseKey = Loosen(Key);
        Required = required;
        CanRead = property == null || property.SetMethod != null;
        encoded = JsonEncodedText.Encode(key, System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping);
    }

    /// <summary>Does beforehand what the first use would do.</summary>
    public void Prepare(Type owner)
    {
        if (place == FieldPlace.Unknown) place = slot != null ? FieldPlace.Find(slot, owner) : FieldPlace.None;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Read(ref Utf8JsonReader reader, object owner, JsonCall call)
    {
        if (reader.TokenType == JsonTokenType.Null)
        {
            if (Required) throw new FormatException("a required value is null");
            if (!takesNull) return;
        }
        format ??= call.Formats.Get(Type);
        if (place == FieldPlace.Unknown) Prepare(owner.GetType());
        if (place >= 0) format.ReadField(ref reader, ref FieldPlace.Of(owner, place), call);
        else if (slot != null) slot.SetValue(owner, format.ReadBoxed(ref reader, call));
        else property!.SetValue(owner, format.ReadBoxed(ref reader, call));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Write(Utf8JsonWriter writer, object owner, JsonCall call)
    {
        format ??= call.Formats.Get(Type);
        if (place == FieldPlace.Unknown) Prepare(owner.GetType());
        if (place >= 0)
        {
            ref var field = ref FieldPlace.Of(owner, place);
            if (Required && takesNull && (Type.IsValueType ? field == 0 : FieldPlace.IsNull(ref field))) throw MissingValue();
            writer.WritePropertyName(encoded);
            format.WriteField(writer, ref field, call);
            return;
        }
        var value = slot != null ? slot.GetValue(owner) : property!.GetValue(owner);
        if (Required && value == null) throw MissingValue();
        writer.WritePropertyName(encoded);
        format.WriteBoxed(writer, value, call);
    }

    JsonError MissingValue() => new($"{Name} is required but null");

    /// <summary>Without underscores and in lower case.</summary>
    public static byte[] Loosen(ReadOnlySpan<byte> key)
    {
        var result = new byte[key.Length];
        var length = 0;
        foreach (var b in key)
            if (b != '_') result[length++] = b is >= (byte)'A' and <= (byte)'Z' ? (byte)(b + 32) : b;
        return result[..length];
    }
}
