using System;
using System.Collections.Generic;
using Engine;

namespace Halvo.Server;

/// <summary>
/// The saved game as a schema step sees it: rows, and documents without their classes, which belong to the latest schema alone.
/// Objects are <c>Dictionary&lt;string, object?&gt;</c>, lists <c>List&lt;object?&gt;</c>, numbers <c>long</c> or <c>double</c>.
/// </summary>
sealed class StoredGame(Database database)
{
    public Database Database => database;

    /// <param name="table">player, world, battle or entry.</param>
    /// <param name="where">Which of its rows, as SQL.</param>
    public void Change(string table, Action<Dictionary<string, object?>> change, string where = "true")
    {
        foreach (var key in database.List($"SELECT id FROM {table} WHERE {where}", row => row.GetValue(0)))
        {
            var (text, isWhole) = (database.Get<string>($"SELECT state FROM {table} WHERE id = $1", key)!, true);
            if (!Sealed.IsWhole<object>(text)) text = Sealed.Write(Sealed.Mend(database.Get<byte[]>($"SELECT CAST(state AS BLOB) FROM {table} WHERE id = $1", key)!, out isWhole));
            // What cannot be read is told and left out when the game goes on.
            if (!Sealed.IsWhole<object>(text)) continue;
            var document = Sealed.Read<Dictionary<string, object?>>(text);
            change(document);
            database.Run($"UPDATE {table} SET state = $2 WHERE id = $1", key, Sealed.Write(Json.WriteBytes(document), isWhole));
        }
    }

    /// <summary>An object within another. Documents of long ago may not have it yet.</summary>
    public static Dictionary<string, object?> Part(Dictionary<string, object?> document, string key)
    {
        if (document.GetValueOrDefault(key) is Dictionary<string, object?> part) return part;
        document[key] = part = [];
        return part;
    }

    public static void Rename(Dictionary<string, object?> document, string from, string to)
    {
        if (document.Remove(from, out var value)) document[to] = value;
    }
}
