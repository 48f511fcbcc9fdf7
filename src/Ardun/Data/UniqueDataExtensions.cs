using System.Collections.Generic;

namespace Ardun.Data;

public static class UniqueDataExtensions
{
    /// <summary>Fills the table of the row type anew, keyed by 32-bit ids. Whoever holds the table sees the new rows.</summary>
    public static DataTable<TData> CreateTable<TData>(this IEnumerable<TData> rows) where TData : class, IUnique<int> =>
        Refill<TData, int>(rows);

    /// <summary>The same with 64-bit ids.</summary>
    public static DataTable<TData> CreateTableLong<TData>(this IEnumerable<TData> rows) where TData : class, IUnique<long> =>
        Refill<TData, long>(rows);

    private static DataTable<TData> Refill<TData, TKey>(IEnumerable<TData> rows)
        where TData : class, IUnique<TKey> where TKey : notnull
    {
        var table = GameDb.From<TData>();
        table.DeleteAll();
        table.RemoveIndex<TKey>();
        table.CreateIndex(row => row.Id);
        table.InsertRange(rows);
        return table;
    }
}
