using System;
using System.Collections.Generic;
using System.Linq;
using Microsoft.Data.Sqlite;

namespace Halvo.Server;

/// <summary>Gifts, mails, posts, requests and wishes: rows of one table, newest first.</summary>
sealed class Entries(Database database, Meta meta)
{
    /// <summary>A list shows no more of a kind.</summary>
    const int Most = 1000;

    const string Columns = "SELECT id, owner, kind, due_at, expires_at, state FROM entry";

    public Entry<T> Add<T>(long owner, EntryKind kind, T value, DateTime? dueAt = null, DateTime? expiresAt = null)
    {
        var entry = new Entry<T>(meta.NextId(), owner, kind, dueAt, expiresAt, value);
        database.Run("INSERT INTO entry (id, owner, kind, due_at, expires_at, state) VALUES ($1, $2, $3, $4, $5, $6)",
            entry.Id, owner, (int)kind, Text(dueAt), Text(expiresAt), Sealed.Write(value));
        return entry;
    }

    public void Save<T>(Entry<T> entry) =>
        database.Run("UPDATE entry SET due_at = $2, expires_at = $3, state = $4 WHERE id = $1", entry.Id, Text(entry.DueAt), Text(entry.ExpiresAt), Sealed.Write(entry.Value));

    public void Remove(long id) => database.Run("DELETE FROM entry WHERE id = $1", id);

    /// <summary>Whatever one player owns. Chats and boards belong to many.</summary>
    public void RemoveOf(long player) => database.Run("DELETE FROM entry WHERE owner = $1 AND kind IN ($2, $3, $4, $5, $6, $7)", player,
        (int)EntryKind.Gift, (int)EntryKind.Mail, (int)EntryKind.FriendRequest, (int)EntryKind.Scout, (int)EntryKind.Wish, (int)EntryKind.Answer);

    /// <summary>Also finds what has expired.</summary>
    public Entry<T>? Find<T>(long id, EntryKind kind) =>
        database.List($"{Columns} WHERE id = $1 AND kind = $2", Row<T>, id, (int)kind) is [var entry] ? entry : null;

    public List<Entry<T>> List<T>(long owner, EntryKind kind, DateTime now, int most = Most) =>
        database.List($"{Columns} WHERE owner = $1 AND kind = $2 AND (expires_at IS NULL OR expires_at >= $3) ORDER BY id DESC LIMIT $4",
            Row<T>, owner, (int)kind, Stored.Date(now), most);

    /// <summary>Of all owners.</summary>
    public List<Entry<T>> All<T>(EntryKind kind, DateTime now) =>
        database.List($"{Columns} WHERE kind = $1 AND (expires_at IS NULL OR expires_at >= $2) ORDER BY id DESC", Row<T>, (int)kind, Stored.Date(now));

    public bool HasDue(DateTime now) => database.Get<long>("SELECT EXISTS (SELECT 1 FROM entry WHERE due_at <= $1)", Stored.Date(now)) != 0;

    /// <summary>Those whose time has come, the earliest first.</summary>
    public List<(long Id, EntryKind Kind)> Due(DateTime now) =>
        database.List("SELECT id, kind FROM entry WHERE due_at <= $1 ORDER BY due_at, id", row => (row.GetInt64(0), (EntryKind)row.GetInt32(1)), Stored.Date(now));

    public int Count(long owner, EntryKind kind, DateTime now) =>
        (int)database.Get<long>("SELECT count(*) FROM entry WHERE owner = $1 AND kind = $2 AND (expires_at IS NULL OR expires_at >= $3)",
            owner, (int)kind, Stored.Date(now));

    public long? Newest(long owner, EntryKind kind) =>
        database.Get<long>("SELECT max(id) FROM entry WHERE owner = $1 AND kind = $2", owner, (int)kind) is > 0 and var id ? id : null;

    /// <summary>Those that have changed on the disk.</summary>
    public List<long> Broken() => database.List("SELECT id, state FROM entry", row => (Id: row.GetInt64(0), State: row.GetString(1)))
        .Where(row => !Sealed.IsWhole<object>(row.State)).Select(row => row.Id).ToList();

    /// <returns>Whether it is what it was again.</returns>
    public bool Mend(long id)
    {
        var text = Sealed.Write(Sealed.Mend(database.Get<byte[]>("SELECT CAST(state AS BLOB) FROM entry WHERE id = $1", id)!, out var isWhole));
        if (!isWhole || !Sealed.IsWhole<object>(text)) return false;
        database.Run("UPDATE entry SET state = $2 WHERE id = $1", id, text);
        return true;
    }

    /// <summary>What was to happen by a clock that has been set back.</summary>
    public void Move(TimeSpan by) => database.Run("UPDATE entry SET due_at = datetime(due_at, $1) WHERE due_at IS NOT NULL", $"{(long)by.TotalSeconds} seconds");

    /// <summary>What was written while the clock was ahead counts as written now: else everybody would be silent until it is as late again.</summary>
    public void BringBack<T>(EntryKind kind, DateTime now) where T : IDated
    {
        foreach (var entry in All<T>(kind, now).Where(entry => entry.Value.CreatedAt > now))
        {
            var by = now - entry.Value.CreatedAt;
            entry.Value.CreatedAt = now;
            Save(entry with { DueAt = entry.DueAt + by, ExpiresAt = entry.ExpiresAt + by });
        }
    }

    /// <summary>
    /// Drops what has expired, but of each kind never the newest: by a clock that is ahead everything has, and nobody knows which clocks are.
    /// </summary>
    public void Clean(DateTime now) => database.Run("""
        DELETE FROM entry WHERE id IN (
            SELECT id FROM (SELECT id, row_number() OVER (PARTITION BY kind ORDER BY id DESC) AS place FROM entry WHERE expires_at < $1)
            WHERE place > $2)
        """, Stored.Date(now), Most);

    static Entry<T> Row<T>(SqliteDataReader row) => new(row.GetInt64(0), row.GetInt64(1), (EntryKind)row.GetInt32(2),
        Date(row, 3), Date(row, 4), Sealed.Read<T>(row.GetString(5)));

    static DateTime? Date(SqliteDataReader row, int column) => row.IsDBNull(column) ? null : Stored.Date(row.GetString(column));

    static string? Text(DateTime? date) => date is { } value ? Stored.Date(value) : null;
}
