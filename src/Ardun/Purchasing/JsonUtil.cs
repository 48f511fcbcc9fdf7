using System;
using System.Collections;
using Engine;

namespace Ardun.Purchasing;

/// <summary>Reads the answers of stores. What cannot be read is empty, so that every answer reaches its listener.</summary>
public static class JsonUtil
{
    public static T Deserialize<T>(string? json) where T : new()
    {
        if (string.IsNullOrEmpty(json)) return new T();
        try
        {
            if (!typeof(IList).IsAssignableFrom(typeof(T))) return Json.ReadFields<T>(json) ?? new T();
            return Json.ReadFields<ListWrapper<T>>($"{{\"list\":{json}}}") is { list: { } list } ? list : new T();
        }
        catch (Exception error)
        {
            Debug.LogError(error.ToString());
            return new T();
        }
    }

    sealed class ListWrapper<T>
    {
        public T? list = default;
    }
}
