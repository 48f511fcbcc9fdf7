using System;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>
/// One key of an object. Values go through reflection's field access: accessors compiled for every member would be
/// a little faster later, but cost a quarter of a second when the master data with its hundred classes is first read.
/// What is written again and again gets one.
/// </summary>
internal sealed class JsonMember
{
    const int WritesForGetter = 200;

    readonly PropertyInfo? property;
    readonly FieldInfo? slot;
    readonly bool takesNull;
    JsonFormat? format;
    JsonGetter? getter;
    int writes;

    public readonly string Name;
    public readonly Type Type;
    public readonly byte[] Key;
    public readonly byte[] LooseKey;
    public readonly bool Required;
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
        encoded = JsonEncodedText.Encode(key, System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping);
    }

    public bool CanRead => property == null || property.SetMethod != null;

    /// <summary>Reflection gets its access to a field ready at the first use.</summary>
    public void Touch(object owner) => slot?.SetValue(owner, slot.GetValue(owner));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Read(ref Utf8JsonReader reader, object owner, JsonCall call)
    {
        if (reader.TokenType == JsonTokenType.Null)
        {
            if (Required) throw new FormatException("a required value is null");
            if (!takesNull) return;
        }
        object? value = (format ??= call.Formats.Get(Type)).ReadBoxed(ref reader, call);
        if (slot != null) slot.SetValue(owner, value);
        else property!.SetValue(owner, value);
    }

    public void Write(Utf8JsonWriter writer, object owner, JsonCall call)
    {
        if (getter != null)
        {
            writer.WritePropertyName(encoded);
            getter.Write(writer, owner, call);
            return;
        }
        object? value = slot != null ? slot.GetValue(owner) : property!.GetValue(owner);
        if (Required && value == null) throw new JsonError($"{Name} is required but null");
        writer.WritePropertyName(encoded);
        (format ??= call.Formats.Get(Type)).WriteBoxed(writer, value, call);
        if (++writes == WritesForGetter && property != null && !Required) getter = JsonGetter.For(property, format);
    }

    /// <summary>Without underscores and in lower case.</summary>
    public static byte[] Loosen(ReadOnlySpan<byte> key)
    {
        var result = new byte[key.Length];
        int length = 0;
        foreach (byte b in key)
            if (b != '_') result[length++] = b is >= (byte)'A' and <= (byte)'Z' ? (byte)(b + 32) : b;
        return result[..length];
    }
}
