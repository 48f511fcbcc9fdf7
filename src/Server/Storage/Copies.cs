using System;
using System.IO;

namespace Halvo.Server;

/// <summary>
/// Copies beside the saved game. One that is still being made has a name of its own, so that a start that was
/// broken off leaves nothing behind.
/// </summary>
static class Copies
{
    public const string Log = "-wal";

    /// <summary>Endings of a copy in the making, and of the game as it was before a schema step.</summary>
    const string Part = ".part", Before = ".before";

    static readonly string[] Endings = ["", Log, "-shm", "-journal"];

    /// <summary>The files as they are.</summary>
    /// <returns>The path of the copy.</returns>
    public static string Make(string path)
    {
        foreach (var ending in Endings)
            if (File.Exists(path + ending)) File.Copy(path + ending, path + Part + ending);
        return Keep(path + Part, path);
    }

    /// <summary>What an open game holds, in one file.</summary>
    public static string Make(string path, Database database)
    {
        Write(path + Part, database);
        return Keep(path + Part, path);
    }

    /// <summary>It becomes a copy only when the steps are done.</summary>
    public static void MakeBefore(string path, Database database) => Write(path + Before, database);

    /// <param name="isDone">The game has been brought up to date since that copy was made.</param>
    /// <returns>The path of the copy, if there is one.</returns>
    public static string? SettleBefore(string path, bool isDone)
    {
        if (!File.Exists(path + Before)) return null;
        if (isDone) return Keep(path + Before, path);
        Remove(path + Before);
        return null;
    }

    /// <summary>For a file in the making.</summary>
    public static string PartOf(string path) => path + Part;

    public static void RemoveParts(string path) => Remove(path + Part);

    public static void Remove(string path)
    {
        foreach (var ending in Endings) File.Delete(path + ending);
    }

    static void Write(string copy, Database database)
    {
        Remove(copy);
        SaveFile.MakeFile(copy);
        database.Run("VACUUM INTO $1", copy);
        // From here on the game itself may change: the copy must be on the disk.
        using var file = new FileStream(copy, FileMode.Open, FileAccess.ReadWrite);
        file.Flush(flushToDisk: true);
    }

    static string Keep(string made, string path)
    {
        var name = FreeName(path);
        foreach (var ending in Endings)
            if (File.Exists(made + ending)) File.Move(made + ending, name + ending);
        return name;
    }

    static string FreeName(string path)
    {
        var name = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}";
        for (var n = 2; File.Exists(name) || File.Exists(name + Log); n++) name = $"{path}.{DateTime.Now:yyyyMMdd-HHmmss}-{n}";
        return name;
    }
}
