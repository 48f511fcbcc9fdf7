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
    const string Log = "-wal";

    static readonly string[] Endings = ["", Log, "-shm"];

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

    /// <param name="kept">A copy of a file in which something could not be read; null when all is well.</param>
    public static Database Open(string folder, Action<string> log, out KeptGame? kept)
    {
        kept = null;
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, Name);
        if (!Has(path + Log))
        {
            // The very first start can end between making the file and filling it.
            if (!Has(path))
            {
                Remove(path);
                return Create(path);
            }
            if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, OwnerOnly);
        }
        // Opening takes the log over and removes it, whole or not.
        var copy = Has(path + Log) ? Copy(path) : null;
        var isWhole = copy == null || (Has(path) && WriteAheadLog.IsWhole(path + Log));
        string? fault;
        Database? database = null;
        try
        {
            fault = Has(path) ? TryOpen(path, out database) : "is missing, while its log is there";
        }
        catch
        {
            if (copy != null) Remove(copy);
            throw;
        }
        if (fault == null && isWhole)
        {
            if (copy != null) Remove(copy);
            return database!;
        }
        copy ??= Copy(path);
        kept = new KeptGame(Path.GetFileName(copy), GoesOn: fault == null);
        if (fault == null)
        {
            log($"The log of the saved game {path} is damaged. It was kept as {copy}, and the game goes on with what could be read.");
            return database!;
        }
        log($"The saved game {path} {fault}. It was kept as {copy}, and a new game was begun.");
        Remove(path);
        return Create(path);
    }

    /// <summary>What single documents have lost: a copy that holds everything as it is.</summary>
    public static KeptGame KeepCopy(string folder, Database database)
    {
        var copy = FreeName(Path.Combine(folder, Name));
        MakeFile(copy);
        database.Run("VACUUM INTO $1", copy);
        return new KeptGame(Path.GetFileName(copy), GoesOn: true);
    }

    /// <returns>What is wrong with the file, or null.</returns>
    static string? TryOpen(string path, out Database? database)
    {
        database = null;
        try
        {
            database = new Database(path);
            Configure(database);
            var check = database.Get<string>("PRAGMA integrity_check(1)");
            var schema = check == "ok" ? database.Get<long>("SELECT value FROM meta WHERE name = 'schema'") : 0;
            if (check == "ok" && schema == Schema) return null;
            database.Dispose();
            return check != "ok" ? "is damaged" : schema < Schema ? "comes from an older version" : "comes from a newer version";
        }
        catch (SqliteException e)
        {
            database?.Dispose();
            if (e.SqliteErrorCode is Busy or Locked) throw new GameInUse(path, e);
            return "is damaged";
        }
    }

    static Database Create(string path)
    {
        MakeFile(path);
        var database = new Database(path);
        Configure(database);
        database.Run("BEGIN");
        database.Run(Tables);
        database.Run("INSERT INTO meta VALUES ('schema', $1)", Schema);
        database.Run("COMMIT");
        // From the beginning there is a database that can be opened without its log.
        database.Run("PRAGMA wal_checkpoint(TRUNCATE)");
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

    /// <summary>The files beside it take over its rights.</summary>
    static void MakeFile(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        new FileStream(path, options).Dispose();
    }

    static bool Has(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };

    static string Copy(string path)
    {
        var copy = FreeName(path);
        foreach (var ending in Endings)
            if (File.Exists(path + ending)) File.Copy(path + ending, copy + ending);
        return copy;
    }

    static void Remove(string path)
    {
        foreach (var ending in Endings) File.Delete(path + ending);
    }

    static string FreeName(string path)
    {
        var name = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}";
        for (var n = 2; File.Exists(name) || File.Exists(name + Log); n++) name = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}-{n}";
        return name;
    }
}
