using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>All or nothing: what failed work has changed in memory is read again.</summary>
sealed class Transactions(Database database, IReadOnlyList<IDocuments> documents)
{
    readonly List<Action> after = [];

    /// <summary>For what lives outside the saved game: sessions and pushes must not run ahead of it.</summary>
    public void AfterCommit(Action action) => after.Add(action);

    public T Run<T>(Func<T> work)
    {
        after.Clear();
        database.Run("BEGIN IMMEDIATE");
        T result;
        try
        {
            result = work();
            foreach (var table in documents) table.Save();
            database.Run("COMMIT");
        }
        catch
        {
            foreach (var table in documents) table.Forget();
            database.Run("ROLLBACK");
            throw;
        }
        foreach (var table in documents) table.Settle();
        foreach (var action in after) action();
        return result;
    }
}
