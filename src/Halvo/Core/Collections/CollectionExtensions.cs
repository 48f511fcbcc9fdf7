using System;
using System.Collections.Generic;

namespace Halvo.Util;

public static class CollectionExtensions
{
    public static bool ContainsIndex(this Array array, int index) => index >= 0 && index < array.Length;

    /// <summary>Adds what the list does not contain yet.</summary>
    public static bool TryAdd<T>(this IList<T> list, T item)
    {
        if (list.Contains(item)) return false;
        list.Add(item);
        return true;
    }
}
