using System;
using System.Collections.Concurrent;

namespace Ardun.Data;

/// <summary>A map from text keys to values. Request bodies read it on pool threads while the main thread writes.</summary>
public sealed class ApplicationDataContainter
{
    readonly ConcurrentDictionary<string, object> values = new(StringComparer.Ordinal);

    public void Set(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        values[key] = value;
    }

    public object Get(string key) => values[key];

    public T Get<T>(string key) => (T)values[key];

    /// <summary>The value, or the type's default while the key is absent.</summary>
    public T? GetOrDefault<T>(string key) => values.TryGetValue(key, out var value) ? (T)value : default;

    public bool ContainsKey(string key) => values.ContainsKey(key);

    public bool Remove(string key) => values.TryRemove(key, out _);

    public void Clear() => values.Clear();
}
