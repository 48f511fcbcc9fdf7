using System;

namespace Halvo.Server;

/// <summary>
/// What is stored changes its form from one schema to the next by a step each. All that a saved game needs happen in one
/// transaction: broken off, it is as it was before.
/// </summary>
static class SchemaSteps
{
    /// <summary>Before it nothing was kept from one version to the next.</summary>
    const int First = 2;

    /// <summary>In their order; a step that has been played with is never changed again.</summary>
    static readonly Action<StoredGame>[] Steps =
    [
        FestivalTerms.Run, // 2 to 3
    ];

    public static int Latest => First + Steps.Length;

    /// <summary>Whether there are steps from this schema to the latest.</summary>
    public static bool Lead(long schema) => schema >= First && schema < Latest;

    public static void Run(Database database, long schema)
    {
        database.Run("BEGIN IMMEDIATE");
        try
        {
            foreach (var step in Steps.AsSpan((int)schema - First)) step(new StoredGame(database));
            database.Run("UPDATE meta SET value = $1 WHERE name = 'schema'", Latest);
            database.Run("COMMIT");
        }
        catch
        {
            // A full disk has ended it already.
            if (database.IsInTransaction) database.Run("ROLLBACK");
            throw;
        }
    }
}
