using System;

namespace Halvo.Server;

/// <summary>Error reports and suggestions: the newest ones, and never more at once than allowed.</summary>
sealed class Reports(Database database)
{
    const int Kept = 500;

    /// <returns>False when there were too many; nothing is stored then.</returns>
    public bool Add(string kind, string text, DateTime now, int limit, TimeSpan period)
    {
        if (database.Get<long>("SELECT count(*) FROM report WHERE kind = $1 AND at > $2", kind, Stored.Date(now - period)) >= limit) return false;
        database.Run("INSERT INTO report (kind, at, text) VALUES ($1, $2, $3)", kind, Stored.Date(now), text);
        database.Run("DELETE FROM report WHERE id <= (SELECT max(id) FROM report) - $1", Kept);
        return true;
    }
}
