/*
 * Converts between packed maps and plain objects by reflection. Write walks the numbered
 * properties, and Pack reduces their values to texts, bools, longs, lists and maps. Read makes an
 * object and fills it through Convert, which descends into nested records and lists; message
 * properties enter at Convert directly. Both directions use the same cached key table from
 * Properties, so renumbering a property changes what is read and what is written.
 */
using System;
using System.Collections;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Reflection;
using Engine;
using Halvo.Models.Data;

namespace Halvo.Models.Formatters;

/// <summary>
/// The packed form of the records inside pushed messages: a map with the numbers that their properties have as
/// <see cref="PackedKeyAttribute"/>. Absent values are left out. Client and server share it.
/// </summary>
public static class PackedRecord
{
    /// <summary>
    /// Whole seconds only: 12:30:45.678 is written as 12:30:45.
    /// </summary>
    const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    static readonly ConcurrentDictionary<Type, (int Key, PropertyInfo Property)[]> PropertiesByType = new();

    public static object Read(Type type, PackedMap map)
    {
        // Keys absent from the map leave what the parameterless constructor set.
        var record = Activator.CreateInstance(type)!;
        foreach (var (key, property) in Properties(type))
            if (map.TryGetValue(key, out var value)) property.SetValue(record, Convert(value, property.PropertyType, (uint)key));
        return record;
    }

    public static PackedMap Write(object record)
    {
        var map = new PackedMap();
        foreach (var (key, property) in Properties(record.GetType()))
            if (property.GetValue(record) is { } value) map[key] = Pack(value);
        return map;
    }

    /// <summary>Turns what a message holds under a key into what a property of the type wants.</summary>
    internal static object? Convert(object? value, Type type, uint key)
    {
        var target = Nullable.GetUnderlyingType(type) ?? type;
        switch (value)
        {
            // For int? the target is int and differs from the type, so nil gives null; for plain
            // int nil throws. A key that is missing altogether does not get here.
            case null when target == type && type.IsValueType: throw Mismatch("nil");
            case null: return null;
            case PackedMap map: return IsRecord(target) ? Read(target, map) : throw Mismatch("a dictionary");
            case List<object?> items when IsList(target): return ReadList(items, target, key);
            case List<object?>: throw Mismatch("an array");
        }
        // The number may have no name in the enum. One beyond int, such as 3000000000, raises
        // OverflowException instead of wrapping.
        if (target.IsEnum) return Enum.ToObject(target, checked((int)(long)value));
        if (target == typeof(int)) return checked((int)(long)value);
        // Numbers become text too, which lets RematchUser read an id sent either way.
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

    /// <summary>
    /// The order matters: a string is also enumerable, and bool and DateTime are also IConvertible,
    /// so they must be caught first. Enums end at ToInt64 and come back through Enum.ToObject.
    /// </summary>
    static object Pack(object value) => value switch
    {
        string or bool => value,
        DateTime time => time.ToString(DateFormat, CultureInfo.InvariantCulture),
        IEnumerable items => items.Cast<object>().Select(Pack).ToList<object?>(),
        IConvertible number => number.ToInt64(CultureInfo.InvariantCulture),
        _ => Write(value),
    };

    /// <summary>
    /// Properties without a number count as 0 and are filtered out; the rest are sorted by key. A
    /// type with none throws, and nothing is cached for it.
    /// </summary>
    internal static (int Key, PropertyInfo Property)[] Properties(Type type) => PropertiesByType.GetOrAdd(type, static owner =>
        owner.GetProperties().Select(static property => (property.GetCustomAttribute<PackedKeyAttribute>()?.Key ?? 0, property)).Where(static member => member.Item1 > 0)
            .OrderBy(static member => member.Item1).ToArray() is { Length: > 0 } keyed ? keyed : throw new NotSupportedException($"{owner.Name} has no numbers for messages."));

    static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    static bool IsRecord(Type type) => type.IsClass && type != typeof(string) && !IsList(type);
}
