/*
 * Holds rows in a list and keeps a set of key indices in step with it. Insert, Delete and
 * DeleteAll change both together, and the other changing methods go through them. Lookups by key
 * need an index created for that key type, and fail with an ArgumentException otherwise.
 */
using System;
using System.Collections;
using System.Collections.Generic;

namespace Ardun.Data;

/// <summary>The rows of one type in insertion order, with at most one index for each type of key.</summary>
public sealed class DataTable<TData> : IReadOnlyList<TData>, IIndex where TData : class
{
    private readonly List<TData> _data = [];
    private readonly Dictionary<Type, KeyIndex<TData>> _indices = [];

    public int Count => _data.Count;

    public TData this[int index] => _data[index];

    public void CreateIndex(Type keyType, Func<TData, object> keySelector)
    {
        ArgumentNullException.ThrowIfNull(keySelector);
        AddIndex(keyType, new KeyIndex<TData, object>(keySelector));
    }

    public bool IndexExists(Type keyType) => _indices.ContainsKey(keyType);

    public void RemoveIndex(Type keyType) => _indices.Remove(keyType);

    public TData? Get(Type keyType, object key) => IndexOf(keyType).Find(key);

    /// <summary>
    /// A row with a known key takes the place of the old one. Given rows A with key 1 and B with
    /// key 2, inserting C with key 1 deletes A and leaves B, C. If A is replaceable, A itself stays
    /// in position and takes over C's content, and C is not stored.
    /// </summary>
    public void Insert(TData data)
    {
        ArgumentNullException.ThrowIfNull(data);
        foreach (var index in _indices.Values)
        {
            if (index.FindSameKey(data) is not { } old)
                continue;
            if (old is IReplaceable<TData> replaceable)
            {
                replaceable.Replace(data);
                return;
            }
            // Several indices can each find a different old row, so one insert may delete more
            // than one. Only the contents of the indices change, not the dictionary being
            // enumerated.
            Delete(old);
        }
        _data.Add(data);
        foreach (var index in _indices.Values)
            index.Put(data);
    }

    /// <summary>
    /// Rows go in one by one, so a later row wins over an earlier one with the same key, and a null
    /// row throws with those before it already inserted.
    /// </summary>
    public void InsertRange(IEnumerable<TData> rows)
    {
        foreach (var row in rows)
            Insert(row);
    }

    public void Delete(TData data)
    {
        // A row that is not in the list leaves the indices untouched.
        if (!_data.Remove(data))
            return;
        foreach (var index in _indices.Values)
            index.RemoveKeyOf(data);
    }

    public void DeleteAll()
    {
        _data.Clear();
        foreach (var index in _indices.Values)
            index.Clear();
    }

    public void DeleteByKey(Type keyType, object key)
    {
        if (Get(keyType, key) is { } row)
            Delete(row);
    }

    /// <summary>
    /// Returns the list's struct enumerator, which spares a foreach over the table an allocation;
    /// changing the table meanwhile makes the loop throw.
    /// </summary>
    public List<TData>.Enumerator GetEnumerator() => _data.GetEnumerator();

    IEnumerator<TData> IEnumerable<TData>.GetEnumerator() => _data.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => _data.GetEnumerator();

    internal void AddIndex(Type keyType, KeyIndex<TData> index)
    {
        // Filled before it is registered, so lookups never meet a half-built index. An earlier
        // index for the same key type is replaced.
        foreach (var row in _data)
            index.Put(row);
        _indices[keyType] = index;
    }

    internal KeyIndex<TData> IndexOf(Type keyType) => _indices.TryGetValue(keyType, out var index)
        ? index
        : throw new ArgumentException($"No index of type '{keyType.FullName}' had been created.");
}
