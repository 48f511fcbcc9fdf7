using System.Collections.Generic;
using Engine;

namespace Halvo.Models.Formatters;

/// <summary>A pushed message. Its properties read the payload by small integer keys; what the server left out has its type's default.</summary>
public abstract class MsgPackProtocolObject : HalvoProtocolObject
{
    readonly Dictionary<uint, object?> objectCache = [];
    PackedMap values = [];
    (byte Namespace, byte Event) codes;

    public override byte NamespaceCode => codes.Namespace;

    public override byte EventCode => codes.Event;

    public void SetValues(byte namespaceCode, byte eventCode, PackedMap payload)
    {
        codes = (namespaceCode, eventCode);
        values = payload;
        objectCache.Clear();
    }

    /// <summary>The value under the key. Records and lists are the same objects at every reading.</summary>
    protected T? Get<T>(uint key)
    {
        if (!values.TryGetValue(key, out var value)) return default;
        if (value is not (PackedMap or List<object?>)) return (T?)PackedRecord.Convert(value, typeof(T), key);
        if (!objectCache.TryGetValue(key, out var made)) objectCache[key] = made = PackedRecord.Convert(value, typeof(T), key);
        return (T?)made;
    }
}
