using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>All or nothing: what failed work has changed in memory is read again.</summary>
sealed class Transactions(Database database, IReadOnlyList<IDocuments> documents)
{
    readonly List<Action> after = [];

    /// <summary>For what lives outside the saved game: sessions and pushes must not run ahead of it.</summary>
    public void AfterCommit(Action action) => after.Add(action);

    /// <summary>Makes sure that what says it only looks has changed nothing: for tests, since it costs as much as storing.</summary>
    public bool ChecksLooks { get; set; }

    /// <param name="isLook">Documents are not compared with what is stored.</param>
    public T Run<T>(Func<T> work, bool isLook = false)
    {
        after.Clear();
        database.Run("BEGIN IMMEDIATE");
        T result;
        try
        {
            result = work();
            if (!isLook) foreach (var table in documents) table.Save();
            else if (ChecksLooks && documents.Any(table => table.HasChanged)) throw new InvalidOperationException("Something was changed by a call that only looks.");
            database.Run("COMMIT");
        }
        catch
        {
            foreach (var table in documents) table.Forget();
            // A full disk has ended it already.
            if (database.IsInTransaction) database.Run("ROLLBACK");
            throw;
        }
        foreach (var table in documents) table.Settle();
        foreach (var action in after) action();
        return result;
    }
}
