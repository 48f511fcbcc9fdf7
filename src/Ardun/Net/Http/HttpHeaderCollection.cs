using System;
using System.Collections.Generic;

namespace Ardun.Net.Http;

/// <summary>Headers of a request, an answer or a body; the case of their names does not matter.</summary>
public sealed class HttpHeaderCollection() : Dictionary<string, string>(StringComparer.OrdinalIgnoreCase)
{
    public string? ContentType
    {
        get => GetValueOrDefault("Content-Type");
        set => AddOrRemove("Content-Type", value);
    }

    public string? GetValueOrDefault(string name) => TryGetValue(name, out var value) ? value : null;

    public void AddOrRemove(string name, object? value)
    {
        if (value == null) Remove(name);
        else this[name] = value.ToString() ?? "";
    }
}
