using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Server;

/// <summary>
/// The rows of one table as objects. They stay in memory; after each request those it looked at are compared
/// with what is stored, so that no change can be forgotten, and dropped when the request failed.
/// </summary>
sealed class Documents<TKey, T>(Database database, string table, object? only = null) : IDocuments where TKey : notnull where T : class
{
    /// <summary>A player takes half a megabyte; those who have not been here for longest are read again when they come back.</summary>
    const int Most = 24;

    sealed class Row { public required T Value; public byte[]? Stored; public long Seen; }

    readonly Dictionary<TKey, Row> rows = [];
    long looks;
    readonly HashSet<TKey> used = [];

    public string Table => table;

    public T? Find(TKey key)
    {
        if (rows.TryGetValue(key, out var row))
        {
            used.Add(key);
            row.Seen = ++looks;
            return row.Value;
        }
        if (database.Get<string>($"SELECT state FROM {table} WHERE id = $1", key) is not { } text) return null;
        var stored = Sealed.Open(text);
        return Keep(key, Json.Read<T>(stored)!, stored);
    }

    public T Add(TKey key, T value) => Keep(key, value, null);

    public void Remove(TKey key)
    {
        rows.Remove(key);
        used.Remove(key);
        database.Run($"DELETE FROM {table} WHERE id = $1", key);
    }

    public void Save()
    {
        foreach (var key in used)
        {
            var row = rows[key];
            var bytes = Json.WriteBytes(row.Value, last: row.Stored);
            if (bytes == row.Stored) continue;
            database.Run($"INSERT INTO {table} (id, state) VALUES ($1, $2) ON CONFLICT (id) DO UPDATE SET state = excluded.state",
                key, Sealed.Write(bytes));
            row.Stored = bytes;
        }
    }

    /// <summary>What was never stored would be made again in the same way.</summary>
    public bool HasChanged => used.Any(key => rows[key] is { Stored: not null } row && Json.WriteBytes(row.Value, last: row.Stored) != row.Stored);

    public void Settle()
    {
        used.Clear();
        while (rows.Count > Most) rows.Remove(rows.MinBy(row => row.Value.Seen).Key);
    }

    public IReadOnlyList<object> Broken() =>
        database.List($"SELECT id, state FROM {table}", row => (Id: row.GetFieldValue<TKey>(0), State: row.GetString(1)))
            .Where(row => (only == null || only.Equals(row.Id)) && !Sealed.IsWhole<T>(row.State))
            .Select(row => (object)row.Id).ToList();

    public Damage Mend(object key)
    {
        var text = Sealed.Write(Sealed.Mend(database.Get<byte[]>($"SELECT CAST(state AS BLOB) FROM {table} WHERE id = $1", key)!, out var isWhole));
        if (!Sealed.IsWhole<T>(text)) return Damage.Lost;
        database.Run($"UPDATE {table} SET state = $2 WHERE id = $1", key, text);
        return isWhole ? Damage.None : Damage.Changed;
    }

    public void Drop(object key) => Remove((TKey)key);

    public void Forget()
    {
        foreach (var key in used) rows.Remove(key);
        used.Clear();
    }

    public void Clear()
    {
        rows.Clear();
        used.Clear();
    }

    T Keep(TKey key, T value, byte[]? stored)
    {
        rows[key] = new Row { Value = value, Stored = stored, Seen = ++looks };
        used.Add(key);
        return value;
    }
}
