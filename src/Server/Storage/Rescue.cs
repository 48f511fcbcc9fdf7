using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Microsoft.Data.Sqlite;

namespace Halvo.Server;

/// <summary>Reads out what can be read of a damaged game, table by table, into a fresh file that takes its place.</summary>
sealed class Rescue(SqliteConnection damaged, SqliteConnection fresh)
{
    /// <summary>A bad page hides a whole stretch of rows; behind it they are looked for in ever smaller steps, but not for ever.</summary>
    const int MostLooks = 500;

    /// <summary>Between the highest number that was found and the next new one: some of what had numbers may be lost.</summary>
    const int Margin = 1_000_000;

    int looks;

    /// <returns>The tables of which something is missing. Null when nobody could go on with what is left; the file is as it was then.</returns>
    public static List<string>? Run(string path)
    {
        var part = Copies.PartOf(path);
        Copies.Remove(part);
        SaveFile.MakeFile(part);
        try
        {
            List<string> lost;
            using (var damaged = Open(path))
            using (var fresh = Open(part))
            {
                using var all = fresh.BeginTransaction();
                lost = new Rescue(damaged, fresh).CopyAll();
                if (Convert.ToInt64(Command(fresh, "SELECT count(*) FROM account JOIN player USING (id)").ExecuteScalar()) == 0) return null;
                all.Commit();
            }
            File.Delete(path + Copies.Log);
            File.Move(part, path, overwrite: true);
            return lost;
        }
        catch (SqliteException e) when (!DiskSpace.IsOut(e))
        {
            return null;
        }
        finally
        {
            Copies.Remove(part);
        }
    }

    /// <returns>The tables of which something is missing.</returns>
    List<string> CopyAll()
    {
        var (tables, makers) = (new List<string>(), new List<string>());
        using (var parts = Command(damaged, "SELECT type, name, sql FROM sqlite_master WHERE sql IS NOT NULL ORDER BY type DESC").ExecuteReader())
            while (parts.Read())
            {
                if (parts.GetString(0) == "table") tables.Add(parts.GetString(1));
                makers.Add(parts.GetString(2));
            }
        foreach (var sql in makers) Command(fresh, sql).ExecuteNonQuery();
        var lost = tables.FindAll(table =>
        {
            looks = 0;
            return !Copy(table, long.MinValue, long.MaxValue);
        });
        if (lost.Contains("meta")) MendMeta();
        return lost;
    }

    void MendMeta()
    {
        // An older game still has to take its steps.
        var schema = Command(damaged, "PRAGMA user_version").ExecuteScalar() is > 0L and var told ? told : SchemaSteps.Latest;
        Command(fresh, $"INSERT OR IGNORE INTO meta VALUES ('schema', {schema})").ExecuteNonQuery();
        Command(fresh, $"INSERT OR IGNORE INTO meta SELECT 'last_id', {Margin} + max(100000, (SELECT coalesce(max(id), 0) FROM entry), (SELECT coalesce(max(id), 0) FROM battle))").ExecuteNonQuery();
    }

    /// <returns>Whether everything between these two rows could be read.</returns>
    bool Copy(string table, long from, long to)
    {
        if (Read(table, from, to, isForward: true) is not { } first) return true;
        // The row behind the last one that was read is the first that is lost.
        var last = Read(table, first, to, isForward: false) ?? first;
        if (last - first > 1 && looks < MostLooks)
        {
            var middle = first + (last - first) / 2;
            Copy(table, first + 1, middle);
            Copy(table, middle + 1, last - 1);
        }
        return false;
    }

    /// <returns>Where it could not go on, or null when it came to the end.</returns>
    long? Read(string table, long from, long to, bool isForward)
    {
        looks++;
        var at = isForward ? from : to;
        if (from > to) return null;
        using var query = Command(damaged, $"SELECT rowid, * FROM {table} NOT INDEXED WHERE rowid BETWEEN $1 AND $2 ORDER BY rowid {(isForward ? "" : "DESC")}", from, to);
        SqliteDataReader? rows = null;
        try
        {
            while (true)
            {
                object[] values;
                try
                {
                    rows ??= query.ExecuteReader();
                    if (!rows.Read()) return null;
                    rows.GetValues(values = new object[rows.FieldCount]);
                }
                catch (SqliteException)
                {
                    return at;
                }
                at = (long)values[0] + (isForward ? 1 : -1);
                var places = string.Join(", ", Enumerable.Range(1, values.Length - 1).Select(i => $"${i}"));
                using var insert = Command(fresh, $"INSERT OR IGNORE INTO {table} VALUES ({places})", values[1..]);
                insert.ExecuteNonQuery();
            }
        }
        finally
        {
            rows?.Dispose();
        }
    }

    static SqliteConnection Open(string path)
    {
        var connection = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString());
        connection.Open();
        return connection;
    }

    static SqliteCommand Command(SqliteConnection connection, string sql, params object[] values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (var i = 0; i < values.Length; i++) command.Parameters.AddWithValue($"${i + 1}", values[i]);
        return command;
    }
}
