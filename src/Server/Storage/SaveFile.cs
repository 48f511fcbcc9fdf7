using System;
using System.IO;
using Microsoft.Data.Sqlite;

namespace Halvo.Server;

/// <summary>
/// Opens the saved game: one of an older version is brought up to date, of a damaged one the rest is read out. Whatever it replaces
/// is kept beside it.
/// </summary>
static class SaveFile
{
    public const string Name = "game.db";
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

    /// <param name="kept">A copy of a file of which something was lost; null when all is well.</param>
    public static Database Open(string folder, Action<string> log, out KeptGame? kept)
    {
        Directory.CreateDirectory(folder);
        var path = Path.Combine(folder, Name);
        var hold = GameLock.Take(folder);
        try
        {
            Copies.RemoveParts(path);
            var database = OpenFile(path, log, out kept);
            database.Hold = hold;
            return database;
        }
        catch
        {
            // On a full disk they would take what little room there is.
            Copies.RemoveParts(path);
            hold.Dispose();
            throw;
        }
    }

    /// <summary>What single documents have lost: a copy that holds everything as it is.</summary>
    public static string KeepCopy(string folder, Database database) => Copies.Make(Path.Combine(folder, Name), database);

    static Database OpenFile(string path, Action<string> log, out KeptGame? kept)
    {
        kept = null;
        if (!Has(path) && !Has(path + Copies.Log))
        {
            // The very first start can end between making the file and filling it.
            Copies.Remove(path);
            return Create(path);
        }
        if (!Has(path)) return Begin(path, Copies.Make(path), "is missing, while its log is there", null, log, out kept);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(path, OwnerOnly);
        // Opening takes the log over and removes it, whole or not.
        var copy = Has(path + Copies.Log) && WriteAheadLog.HasLost(path + Copies.Log) ? Copies.Make(path) : null;
        Database? database;
        string? damage;
        try
        {
            damage = TryOpen(path, out database);
        }
        catch when (copy != null)
        {
            Copies.Remove(copy);
            throw;
        }
        if (damage != null)
        {
            database?.Dispose();
            copy ??= Copies.Make(path);
            if (Rescue.Run(path) is not { } missing) return Begin(path, copy, $"is damaged ({damage})", null, log, out kept);
            log($"The saved game {path} is damaged ({damage}). It was kept as {copy}, and the game goes on with {(missing.Count == 0 ? "all of it" : $"what could be read. Some is missing of {string.Join(", ", missing)}")}.");
            if (missing.Count > 0) kept = new KeptGame(Path.GetFileName(copy), GoesOn: true, Losses.Tell(missing));
            database = new Database(path);
            Configure(database);
        }
        else if (copy != null)
        {
            log($"The log of the saved game {path} is damaged. It was kept as {copy}, and the game goes on with what could be read.");
            kept = new KeptGame(Path.GetFileName(copy), GoesOn: true);
        }
        return Update(path, database!, log, ref kept);
    }

    /// <summary>By the steps from its schema to the latest. One that is too old for them gives way to a new game.</summary>
    static Database Update(string path, Database database, Action<string> log, ref KeptGame? kept)
    {
        var isDone = false;
        try
        {
            var schema = database.Get<long>("SELECT value FROM meta WHERE name = 'schema'");
            isDone = schema == SchemaSteps.Latest;
            if (!isDone && !SchemaSteps.Lead(schema))
            {
                if (schema > SchemaSteps.Latest) throw new NewerGame(path);
                database.Dispose();
                return Begin(path, Copies.Make(path), "comes from an older version", "このセーブデータは古すぎるため、引き継げませんでした。", log, out kept);
            }
            if (!isDone)
            {
                Copies.MakeBefore(path, database);
                SchemaSteps.Run(database, schema);
                isDone = true;
                log($"The saved game {path} was brought from schema {schema} to {SchemaSteps.Latest}.");
            }
            if (Copies.SettleBefore(path, isDone) is { } copy) log($"As it was before, it was kept as {copy}.");
            // In the head of the file, too: the table that tells it may be lost one day.
            if (database.Get<long>("PRAGMA user_version") != SchemaSteps.Latest) database.Run($"PRAGMA user_version = {SchemaSteps.Latest}");
            return database;
        }
        catch
        {
            database.Dispose();
            Copies.SettleBefore(path, isDone);
            throw;
        }
    }

    static Database Begin(string path, string copy, string fault, string? reason, Action<string> log, out KeptGame? kept)
    {
        log($"The saved game {path} {fault}. It was kept as {copy}, and a new game was begun.");
        kept = new KeptGame(Path.GetFileName(copy), GoesOn: false, reason);
        Copies.Remove(path);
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
            var check = database.Get<string>("PRAGMA integrity_check(1)");
            if (check != "ok") return check;
            if (IsBlank(database)) Fill(database);
            database.Get<long>("SELECT value FROM meta WHERE name = 'schema'");
            return null;
        }
        catch (SqliteException e)
        {
            database?.Dispose();
            if (e.SqliteErrorCode is Busy or Locked) throw new GameInUse(path, e);
            if (DiskSpace.IsOut(e)) throw;
            return e.Message;
        }
    }

    static Database Create(string path)
    {
        MakeFile(path);
        var database = new Database(path);
        try
        {
            Configure(database);
            Fill(database);
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Its first start ended before there was anything to keep.</summary>
    static bool IsBlank(Database database) => database.Get<long>("PRAGMA page_count") <= 1 && database.Get<long>("SELECT count(*) FROM sqlite_master") == 0;

    static void Fill(Database database)
    {
        database.Run("BEGIN");
        database.Run(Tables);
        database.Run("INSERT INTO meta VALUES ('schema', $1)", SchemaSteps.Latest);
        database.Run("COMMIT");
        // From the beginning there is a database that can be opened without its log.
        database.Run("PRAGMA wal_checkpoint(TRUNCATE)");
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
    public static void MakeFile(string path)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        new FileStream(path, options).Dispose();
    }

    static bool Has(string path) => new FileInfo(path) is { Exists: true, Length: > 0 };
}
