using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace Halvo.Server;

/// <summary>A record inside a pushed event, its fields in the order they were added.</summary>
sealed class PushMap
{
    public List<(int Key, object Value)> Fields { get; } = [];

    public PushMap Add(int key, object? value)
    {
        if (value != null) Fields.Add((key, value));
        return this;
    }

    /// <summary>Takes keys such as "1" and turns nested objects into records.</summary>
    public static PushMap From(IReadOnlyDictionary<string, object?> json)
    {
        var map = new PushMap();
        foreach (var (key, value) in json) map.Add(int.Parse(key, CultureInfo.InvariantCulture), Convert(value));
        return map;
    }

    static object? Convert(object? value) => value switch
    {
        Dictionary<string, object?> map => From(map),
        List<object?> list => list.Select(Convert).ToList(),
        _ => value,
    };
}
