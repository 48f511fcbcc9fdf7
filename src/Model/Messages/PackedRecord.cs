using System;
using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Reflection;
using Engine;

namespace Halvo.Models.Formatters;

/// <summary>
/// The packed form of the records inside pushed messages: a map whose keys count the record's properties from 1, in the order
/// of their declaration. Absent values are left out. Client and server share it.
/// </summary>
public static class PackedRecord
{
    const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    static readonly ConcurrentDictionary<Type, PropertyInfo[]> PropertiesByType = new();

    public static object Read(Type type, PackedMap map)
    {
        var record = Activator.CreateInstance(type)!;
        var properties = Properties(type);
        for (var i = 0u; i < properties.Length; i++)
        {
            if (map.TryGetValue(i + 1, out var value)) properties[i].SetValue(record, Convert(value, properties[i].PropertyType, i + 1));
        }
        return record;
    }

    public static PackedMap Write(object record)
    {
        var map = new PackedMap();
        var properties = Properties(record.GetType());
        for (var i = 0; i < properties.Length; i++)
        {
            if (properties[i].GetValue(record) is { } value) map[i + 1] = Pack(value);
        }
        return map;
    }

    /// <summary>Turns what a message holds under a key into what a property of the type wants.</summary>
    internal static object? Convert(object? value, Type type, uint key)
    {
        var target = Nullable.GetUnderlyingType(type) ?? type;
        switch (value)
        {
            case null when target == type && type.IsValueType: throw Mismatch("nil");
            case null: return null;
            case PackedMap map: return IsRecord(target) ? Read(target, map) : throw Mismatch("a dictionary");
            case List<object?> items when IsList(target): return ReadList(items, target, key);
            case List<object?>: throw Mismatch("an array");
        }
        if (target.IsEnum) return Enum.ToObject(target, checked((int)(long)value));
        if (target == typeof(int)) return checked((int)(long)value);
        if (target == typeof(string)) return System.Convert.ToString(value, CultureInfo.InvariantCulture);
        if (target == typeof(DateTime)) return DateTime.Parse((string)value, CultureInfo.InvariantCulture);
        return target.IsInstanceOfType(value) ? value : throw Mismatch(value.GetType().Name);

        FormatException Mismatch(string found) => new($"Value in key '{key}' is {found}, but type of property is '{type.FullName}'.");
    }

    static IList ReadList(List<object?> items, Type listType, uint key)
    {
        var list = (IList)Activator.CreateInstance(listType, items.Count)!;
        foreach (var item in items) list.Add(Convert(item, listType.GetGenericArguments()[0], key));
        return list;
    }

    static object Pack(object value) => value switch
    {
        string or bool => value,
        DateTime time => time.ToString(DateFormat, CultureInfo.InvariantCulture),
        IEnumerable items => items.Cast<object>().Select(Pack).ToList<object?>(),
        IConvertible number => number.ToInt64(CultureInfo.InvariantCulture),
        _ => Write(value),
    };

    internal static PropertyInfo[] Properties(Type type) => PropertiesByType.GetOrAdd(type, static owner => owner
        .GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly)
        .Where(property => property.SetMethod != null && !property.IsDefined(typeof(JsonIgnoreAttribute)))
        .OrderBy(property => property.MetadataToken)
        .ToArray());

    static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    static bool IsRecord(Type type) => type.IsClass && type != typeof(string) && !IsList(type);
}
