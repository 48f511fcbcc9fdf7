/*
 * Connects callers that know the key type at compile time with the indexes of a table, which are
 * looked up by that type. The key type alone names an index, so the type of the argument picks it:
 * an int key asks for the int index, not for a long one.
 */
using System;

namespace Ardun.Data;

/// <summary>The typed forms over a table; they look up without boxing the key.</summary>
public static class DataTableGenericExtensions
{
    public static void CreateIndex<TData, TKey>(this DataTable<TData> table, Func<TData, TKey> keySelector)
        where TData : class where TKey : notnull
    {
        ArgumentNullException.ThrowIfNull(keySelector);
        table.AddIndex(typeof(TKey), new KeyIndex<TData, TKey>(keySelector));
    }

    public static bool IndexExists<TData, TKey>(this DataTable<TData> table) where TData : class =>
        table.IndexExists(typeof(TKey));

    public static void RemoveIndex<TKey>(this IIndex table) => table.RemoveIndex(typeof(TKey));

    public static TData? Get<TData, TKey>(this DataTable<TData> table, TKey key) where TData : class where TKey : notnull
    {
        var index = table.IndexOf(typeof(TKey));
        // The typed index takes the key as it is, while Find below has to box a value-type key.
        if (index is KeyIndex<TData, TKey> typed)
            return typed.TryGet(key, out var row) ? row : null;
        return index.Find(key);
    }

    public static void DeleteByKey<TData, TKey>(this DataTable<TData> table, TKey key)
        where TData : class where TKey : notnull =>
        table.DeleteByKey(typeof(TKey), key);
}
