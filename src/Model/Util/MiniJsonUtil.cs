using System.Collections.Generic;
using System.Linq;

namespace Halvo.Util;

/// <summary>Reads master rows that carry JSON in a text field. What is missing or of another kind gives the default.</summary>
public static class MiniJsonUtil
{
    public static int GetInt(IReadOnlyDictionary<string, object?> jsonObj, string name, int defaultValue) =>
        jsonObj.GetValueOrDefault(name) is long number ? unchecked((int)number) : defaultValue;

    public static T? Get<T>(IReadOnlyDictionary<string, object?> jsonObj, string name, T? defaultValue) =>
        !jsonObj.TryGetValue(name, out var value) ? defaultValue
        : value is T found ? found
        : value == null && default(T) == null ? default
        : defaultValue;

    /// <summary>Null when there is no list. Reading stops at the first element of another kind.</summary>
    public static List<T?>? GetList<T>(IReadOnlyDictionary<string, object?> jsonObj, string name) =>
        (jsonObj.GetValueOrDefault(name) as List<object?>)?.TakeWhile(Fits<T>).Select(item => (T?)item).ToList();

    public static void GetList<T>(List<T?> dst, IReadOnlyDictionary<string, object?> jsonObj, string name)
    {
        dst.Clear();
        if (GetList<T>(jsonObj, name) is { } list) dst.AddRange(list);
    }

    /// <summary>As long as the list in the data; what could not be read keeps its default.</summary>
    public static T?[]? GetArray<T>(IReadOnlyDictionary<string, object?> jsonObj, string name)
    {
        if (GetList<T>(jsonObj, name) is not { } list) return null;
        var array = new T?[((List<object?>)jsonObj[name]!).Count];
        list.CopyTo(array);
        return array;
    }

    public static Dictionary<string, T?>? GetDictionary<T>(IReadOnlyDictionary<string, object?> jsonObj, string name) =>
        (jsonObj.GetValueOrDefault(name) as Dictionary<string, object?>)?.TakeWhile(pair => Fits<T>(pair.Value)).ToDictionary(pair => pair.Key, pair => (T?)pair.Value);

    static bool Fits<T>(object? value) => value is T || (value == null && default(T) == null);
}
