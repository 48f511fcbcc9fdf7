using System;
using System.IO;
using Microsoft.Data.Sqlite;

namespace Halvo.Server;

/// <summary>Opens the saved game. A file that cannot be used is kept beside the new one, never overwritten.</summary>
static class SaveFile
{
    public const string Name = "game.db";
    const int Schema = 2;
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const int Busy = 5, Locked = 6;

    const string Tables = """
        CREATE TABLE meta (name TEXT PRIMARY KEY, value);
        CREATE TABLE account (id INTEGER PRIMARY KEY, uuid TEXT UNIQUE, token BLOB UNIQUE, user_code TEXT UNIQUE NOT NULL,
            terms INTEGER NOT NULL, social_type INTEGER, social_token BLOB, transfer_code BLOB, used_code BLOB);
        CREATE TABLE player (id INTEGER PRIMARY KEY, state TEXT NOT NULL);
        CREATE TABLE world (id TEXT PRIMARY KEY, state TEXT NOT NULL);
        CREATE TABLE entry (id INTEGER PRIMARY KEY, owner INTEGER NOT NULL, kind INTEGER NOT NULL, due_at TEXT, expires_at TEXT, state TEXT NOT NULL);
        CREATE INDEX entry_owner ON entry (owner, kind);
        CREATE INDEX entry_due ON entry (due_at) WHERE due_at IS NOT NULL;
        CREATE TABLE room (id INTEGER PRIMARY KEY, state TEXT NOT NULL);
        CREATE TABLE battle (id INTEGER PRIMARY KEY, state TEXT NOT NULL);
        CREATE TABLE answer (request BLOB PRIMARY KEY, at INTEGER NOT NULL, refresh INTEGER NOT NULL, result BLOB NOT NULL);
        CREATE INDEX answer_at ON answer (at);
        CREATE TABLE store_order (id TEXT PRIMARY KEY, owner INTEGER NOT NULL, item INTEGER NOT NULL, at TEXT NOT NULL);
        CREATE TABLE stone (id INTEGER PRIMARY KEY, owner INTEGER NOT NULL, at TEXT NOT NULL, reason TEXT NOT NULL, free INTEGER NOT NULL, paid INTEGER NOT NULL);
        CREATE INDEX stone_owner ON stone (owner);
        CREATE TABLE report (id INTEGER PRIMARY KEY, kind TEXT NOT NULL, at TEXT NOT NULL, text TEXT NOT NULL);
        """;

    /// <param name="keptAs">The name under which a file that cannot be used was put aside; null when all is well.</param>
    public static Database Open(string folder, Action<string> log, out string? keptAs)
    {
        keptAs = null;
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, Name);
        if (!File.Exists(path)) return Create(path);
        // Saved games from before were open to all users of the machine.
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, OwnerOnly);
        var fault = TryOpen(path, out var database);
        if (fault == null) return database!;
        var kept = KeepAside(path);
        keptAs = Path.GetFileName(kept);
        log($"The saved game {path} {fault}. It was kept as {kept}, and a new game was begun.");
        return Create(path);
    }

    /// <returns>What is wrong with the file, or null.</returns>
    static string? TryOpen(string path, out Database? database)
    {
        database = null;
        try
        {
            database = new Database(path);
            Configure(database);
            var check = database.Get<string>("PRAGMA quick_check(1)");
            var schema = check == "ok" ? database.Get<long>("SELECT value FROM meta WHERE name = 'schema'") : 0;
            if (check == "ok" && schema == Schema) return null;
            database.Dispose();
            return check != "ok" ? "is damaged" : schema < Schema ? "comes from an older version" : "comes from a newer version";
        }
        catch (SqliteException e)
        {
            database?.Dispose();
            if (e.SqliteErrorCode is Busy or Locked) throw new IOException($"The saved game {path} is in use by another running game.", e);
            return "is damaged";
        }
    }

    static Database Create(string path)
    {
        // The files beside it take over its rights.
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        new FileStream(path, options).Dispose();
        var database = new Database(path);
        Configure(database);
        database.Run("BEGIN");
        database.Run(Tables);
        database.Run("INSERT INTO meta VALUES ('schema', $1)", Schema);
        database.Run("COMMIT");
        return database;
    }

    // With a write-ahead log, what was committed survives the end of the process without waiting for the disk at every answer.
    // The lock is held as long as the server runs: documents are kept in memory, so a second server would work on old ones.
    static void Configure(Database database)
    {
        database.Run("PRAGMA locking_mode = EXCLUSIVE");
        database.Run("PRAGMA journal_mode = WAL");
        database.Run("PRAGMA synchronous = NORMAL");
        // Carrying the log over does wait for the disk, and a call with it: after 16 MB instead of 4.
        database.Run("PRAGMA wal_autocheckpoint = 4000");
    }

    static string KeepAside(string path)
    {
        var kept = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}";
        for (var n = 2; File.Exists(kept); n++) kept = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}-{n}";
        foreach (var ending in new[] { "", "-wal", "-shm" })
            if (File.Exists(path + ending)) File.Move(path + ending, kept + ending);
        return kept;
    }
}
