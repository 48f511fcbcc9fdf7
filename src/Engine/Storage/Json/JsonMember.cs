using System;
using System.Reflection;
using System.Text;
using System.Text.Json;

namespace Engine;

/// <summary>One key of an object.</summary>
internal abstract class JsonMember(MemberInfo info, string name, bool required)
{
    protected readonly MemberInfo Info = info;
    public readonly Type Owner = info.DeclaringType!;
    public readonly string Name = name;
    public readonly byte[] Key = Encoding.UTF8.GetBytes(name);
    public readonly byte[] LooseKey = Loosen(Encoding.UTF8.GetBytes(name));
    public readonly bool Required = required;
    public readonly JsonEncodedText Encoded = JsonEncodedText.Encode(name);

    /// <summary>The member that followed this one in the last object: keys nearly always come in the same order.</summary>
    public JsonMember? Next;

    public abstract bool CanRead { get; }
    public abstract void Read(ref Utf8JsonReader reader, object owner, JsonCall call);
    public abstract void Write(Utf8JsonWriter writer, object owner, JsonCall call);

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

internal sealed class JsonMember<TOwner, T>(MemberInfo info, string name, bool required) : JsonMember(info, name, required)
{
    readonly Func<TOwner, T?>? get = Accessor<Func<TOwner, T?>>((info as PropertyInfo)?.GetMethod);
    readonly Action<TOwner, T?>? set = Accessor<Action<TOwner, T?>>((info as PropertyInfo)?.SetMethod);
    JsonFormat<T>? format;

    public override bool CanRead => set != null || Info is FieldInfo || (Info as PropertyInfo)?.SetMethod != null;

    public override void Read(ref Utf8JsonReader reader, object owner, JsonCall call)
    {
        if (reader.TokenType == JsonTokenType.Null)
        {
            if (Required) throw new FormatException("a required value is null");
            if (default(T) != null) return;
        }
        var value = (format ??= call.Formats.Get<T>()).Read(ref reader, call);
        if (set != null) set((TOwner)owner, value);
        else if (Info is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)Info).SetValue(owner, value);
    }

    public override void Write(Utf8JsonWriter writer, object owner, JsonCall call)
    {
        var value = get != null ? get((TOwner)owner) : Info is FieldInfo field ? (T?)field.GetValue(owner) : (T?)((PropertyInfo)Info).GetValue(owner);
        if (Required && value == null) throw new JsonError($"{Owner.Name}.{Info.Name} is required but null");
        writer.WritePropertyName(Encoded);
        (format ??= call.Formats.Get<T>()).Write(writer, value, call);
    }

    // Delegates on a struct's methods take it by reference; structs go the slow way.
    static TDelegate? Accessor<TDelegate>(MethodInfo? method) where TDelegate : Delegate =>
        method == null || typeof(TOwner).IsValueType ? null : method.CreateDelegate<TDelegate>();
}
