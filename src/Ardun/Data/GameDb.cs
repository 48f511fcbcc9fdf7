using System;
using System.Collections.Generic;

namespace Ardun.Data;

/// <summary>The in-memory master database: one table for each type of row. Main thread only.</summary>
public static class GameDb
{
    private static readonly Dictionary<Type, object> _sTables = [];

    public static DataTable<TData> CreateTable<TData>() where TData : class
    {
        var table = new DataTable<TData>();
        return _sTables.TryAdd(typeof(TData), table) ? table : throw new InvalidOperationException("Already exists.");
    }

    /// <summary>The table of the row type; an empty one is made when there is none.</summary>
    public static DataTable<TData> From<TData>() where TData : class =>
        _sTables.TryGetValue(typeof(TData), out var table) ? (DataTable<TData>)table : CreateTable<TData>();

    public static bool TableExists<TData>() where TData : class => _sTables.ContainsKey(typeof(TData));

    public static void DropTable<TData>() where TData : class => _sTables.Remove(typeof(TData));

    public static IEnumerable<TMany> ToMany<TMany>(this IManyToMany related) where TMany : class, IManyToMany
    {
        if (!TableExists<TMany>())
            yield break;
        foreach (var row in From<TMany>())
            if (row.RelationId == related.RelationId)
                yield return row;
    }
}
