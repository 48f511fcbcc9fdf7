using System;
using Ardun.Util;

namespace Halvo.Server;

/// <summary>Everything the calls work on. Touched only inside the gate.</summary>
sealed class World : IDisposable
{
    public World(ServerOptions options, SecretSettings secrets)
    {
        Options = options;
        Secrets = secrets;
        Database = SaveFile.Open(options.DataFolder, options.Log);
        Meta = new Meta(Database);
        Clock.SetShift(TimeSpan.FromSeconds(Meta.Long("clock_shift")));
        Dice = new Dice(options.Seed ?? Random.Shared.Next());
        Challenges = new Challenges(secrets);
        Accounts = new Accounts(Database);
        Reports = new Reports(Database);
        Content = new ContentShelf(this);
    }

    public ServerOptions Options { get; }
    public SecretSettings Secrets { get; }
    public Database Database { get; }
    public Meta Meta { get; }
    public Clock Clock { get; } = new();
    public Dice Dice { get; }
    public Challenges Challenges { get; }
    public Sessions Sessions { get; } = new();
    public Accounts Accounts { get; }
    public Reports Reports { get; }
    public Sockets Sockets { get; } = new();
    public ContentShelf Content { get; }

    /// <summary>Where the server listens.</summary>
    public Uri Address { get; set; } = new("http://127.0.0.1/");

    public MaintenanceNotice? Maintenance { get; set; }

    /// <summary>What became due since the last request happens now.</summary>
    public void Advance(DateTime now)
    {
    }

    /// <summary>All or nothing: documents changed by failed work are read again.</summary>
    public T Transaction<T>(Func<T> work)
    {
        Database.Run("BEGIN IMMEDIATE");
        try
        {
            var result = work();
            Database.Run("COMMIT");
            return result;
        }
        catch
        {
            Database.Run("ROLLBACK");
            throw;
        }
    }

    public void Dispose() => Database.Dispose();
}
