using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Halvo.Server;

/// <summary>
/// The rows of one table as objects. They stay in memory; after each request those it looked at are compared
/// with what is stored, so that no change can be forgotten, and dropped when the request failed.
/// </summary>
sealed class Documents<TKey, T>(Database database, string table) : IDocuments where TKey : notnull where T : class
{
    sealed class Row { public required T Value; public byte[]? Stored; }

    readonly Dictionary<TKey, Row> rows = [];
    readonly HashSet<TKey> used = [];

    public T? Find(TKey key)
    {
        if (rows.TryGetValue(key, out var row))
        {
            used.Add(key);
            return row.Value;
        }
        if (database.Get<string>($"SELECT state FROM {table} WHERE id = $1", key) is not { } text) return null;
        var stored = System.Text.Encoding.UTF8.GetBytes(text);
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
                key, System.Text.Encoding.UTF8.GetString(bytes));
            row.Stored = bytes;
        }
    }

    /// <summary>What was never stored would be made again in the same way.</summary>
    public bool HasChanged => used.Any(key => rows[key] is { Stored: not null } row && Json.WriteBytes(row.Value, last: row.Stored) != row.Stored);

    public void Settle() => used.Clear();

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
        rows[key] = new Row { Value = value, Stored = stored };
        used.Add(key);
        return value;
    }
}
