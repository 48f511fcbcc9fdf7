namespace Halvo.Server;

/// <summary>Single values of the saved game.</summary>
sealed class Meta(Database database)
{
    public long Long(string name) => database.Get<long>("SELECT value FROM meta WHERE name = $1", name);

    public void Set(string name, long value) =>
        database.Run("INSERT INTO meta VALUES ($1, $2) ON CONFLICT (name) DO UPDATE SET value = excluded.value", name, value);

    /// <summary>Cards, gear, gifts, messages: every thing has an id that no other has.</summary>
    public long NextId() => database.Get<long>(
        "INSERT INTO meta VALUES ('last_id', 100001) ON CONFLICT (name) DO UPDATE SET value = value + 1 RETURNING value");
}
