/*
 * Maps each key to one row, with a selector that computes the key from the row. The base class
 * hides the key type, so that code knowing only the row type can work an index; callers that know
 * both use TryGet on the sealed class.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;

namespace Ardun.Data;

/// <summary>The rows of one table by keys of one type.</summary>
internal abstract class KeyIndex<TData> where TData : class
{
    public abstract TData? Find(object key);
    public abstract TData? FindSameKey(TData row);
    public abstract void Put(TData row);
    public abstract void RemoveKeyOf(TData row);
    public abstract void Clear();
}

internal sealed class KeyIndex<TData, TKey>(Func<TData, TKey> keySelector) : KeyIndex<TData>
    where TData : class where TKey : notnull
{
    private readonly Dictionary<TKey, TData> _rows = [];

    public bool TryGet(TKey key, [NotNullWhen(true)] out TData? row) => _rows.TryGetValue(key, out row);

    /// <summary>
    /// A key of another type finds nothing: a boxed int 5 misses in an index of long keys.
    /// </summary>
    public override TData? Find(object key) => key is TKey typed && _rows.TryGetValue(typed, out var row) ? row : null;

    public override TData? FindSameKey(TData row) => _rows.GetValueOrDefault(keySelector(row));

    public override void Put(TData row) => _rows[keySelector(row)] = row;

    /// <summary>
    /// The key is computed anew, so this must run before the row's key changes, and it removes
    /// whichever row stands under that key.
    /// </summary>
    public override void RemoveKeyOf(TData row) => _rows.Remove(keySelector(row));

    public override void Clear() => _rows.Clear();
}
