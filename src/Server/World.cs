using System;
using System.Collections.Generic;
using System.Threading.Tasks;
using Ardun.Util;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Everything the calls work on. Touched only inside the gate.</summary>
sealed class World : IDisposable
{
    /// <summary>The client that this server is made for.</summary>
    const string ClientVersion = "1.002001";

    readonly Documents<long, Player> players;
    readonly Documents<string, Society> societies;
    readonly Documents<string, WarMap> maps;
    readonly Documents<string, WarHistory> histories;
    readonly Documents<string, Lobbies> lobbies;
    readonly IDocuments[] documents;

    /// <summary>Entries and rooms that could not do what was due.</summary>
    readonly HashSet<long> faulty = [];

    Task<Master> master;
    DateTime masterWeek;

    public World(ServerOptions options, SecretSettings secrets)
    {
        Options = options;
        OpenStart = options.OpenStart;
        Secrets = secrets;
        Database = SaveFile.Open(options.DataFolder, options.Log, out var kept);
        try
        {
            Meta = new Meta(Database);
            if (options.Begin is { } begin && Meta.Long("clock_shift") == 0) Meta.Set("clock_shift", (long)(begin - Clock.Now).TotalSeconds);
            Clock.SetShift(TimeSpan.FromSeconds(Meta.Long("clock_shift")));
            Dice = new Dice(options.Seed ?? Random.Shared.Next());
            Challenges = new Challenges(secrets);
            Accounts = new Accounts(Database, Meta);
            Entries = new Entries(Database, Meta);
            Ledger = new Ledger(Database);
            Reports = new Reports(Database);
            Content = new ContentShelf(this);
            players = new Documents<long, Player>(Database, "player");
            societies = new Documents<string, Society>(Database, "world", "society");
            maps = new Documents<string, WarMap>(Database, "world", "map");
            histories = new Documents<string, WarHistory>(Database, "world", "wars");
            lobbies = new Documents<string, Lobbies>(Database, "world", "lobbies");
            Battles = new Documents<long, Bout>(Database, "battle");
            documents = [players, societies, maps, histories, lobbies, Battles];
            Transactions = new Transactions(Database, documents);
            LobbyClock = new LobbyClock(this);
            OnlineBattles = new OnlineBattles(this);
            BeginBattle = match => OnlineBattles.Begin(match, Clock.Now);
            KeptGame = new Repair(this, documents).Run(kept);
            Entries.Clean(Clock.Now);
            // While the program goes on starting.
            master = ReadMaster();
        }
        catch
        {
            // Else the next attempt would find the game in use.
            Database.Dispose();
            throw;
        }
    }

    public ServerOptions Options { get; }
    public SecretSettings Secrets { get; }
    public Database Database { get; }

    /// <summary>What was put aside at the start because it could not be read.</summary>
    public KeptGame? KeptGame { get; }

    public Meta Meta { get; }
    public Clock Clock { get; } = new();
    public Dice Dice { get; }
    public Challenges Challenges { get; }
    public Guesses Guesses { get; } = new();
    public Sessions Sessions { get; } = new();
    public Transactions Transactions { get; }
    public Accounts Accounts { get; }
    public Entries Entries { get; }
    public Ledger Ledger { get; }
    public Reports Reports { get; }
    public Sockets Sockets { get; } = new();
    public ContentShelf Content { get; }

    /// <summary>Open battles, and closed ones whose result may still be asked for.</summary>
    public Documents<long, Bout> Battles { get; }

    public OnlineBattles OnlineBattles { get; }
    public Delivery Delivery { get; } = new();

    /// <summary>Where the server listens.</summary>
    public Uri Address { get; set; } = new("http://127.0.0.1/");

    /// <summary>New accounts begin after the tutorial.</summary>
    public bool OpenStart { get; set; }

    public MaintenanceNotice? Maintenance { get; set; }

    /// <summary>What clients are asked to be, as "1.002001".</summary>
    public string RequiredVersion { get; set; } = ClientVersion;

    public string LatestVersion { get; set; } = ClientVersion;

    /// <summary>The content, its dates those of the present week.</summary>
    public Master Master
    {
        get
        {
            if (masterWeek != Week) master = ReadMaster();
            return master.GetAwaiter().GetResult();
        }
    }

    DateTime Week => FactionCalendar.SeasonStart(Clock.Now).Date;

    /// <summary>Teams, and whatever else players share.</summary>
    public Society Society => societies.Find("society") ?? societies.Add("society", Society.Begin(Master));

    public WarMap WarMap => maps.Find("map") ?? maps.Add("map", new WarMap());

    public WarHistory WarHistory => histories.Find("wars") ?? histories.Add("wars", new WarHistory());

    public Lobbies Lobbies => lobbies.Find("lobbies") ?? lobbies.Add("lobbies", new Lobbies { SeenAt = Clock.Now });

    public LobbyClock LobbyClock { get; }

    /// <summary>How quickly computer players come and decide in rooms: 1 as always, 0 at once.</summary>
    public double BotPace { get; set; } = 1;

    /// <summary>What developers lend to players for their next quest.</summary>
    public Dictionary<long, Loan> Loans { get; } = [];

    /// <summary>They stay away from rooms.</summary>
    public bool AreBotsOff { get; set; }

    /// <summary>Makes the battle that a lobby has come together for and tells its id; null when there is none to be had.</summary>
    public Func<Match, long?>? BeginBattle { get; set; }

    public Player? FindPlayer(long id) => players.Find(id);
    public Player Player(long id) => players.Find(id) ?? throw new InvalidOperationException($"Account {id} has no player.");
    public void AddPlayer(Player player) => players.Add(player.Id, player);

    /// <summary>Players whose state changed without their doing: their client is told with its next answer.</summary>
    public HashSet<long> Stale { get; } = [];

    /// <summary>
    /// Something has become due, or a player has not been looked after. Everything on the calendar begins and ends with a minute;
    /// besides, only what a player does moves his missions on.
    /// </summary>
    public bool IsBehind(long? visitor, DateTime now) => LobbyClock.IsDue || Entries.HasDue(now)
        || (visitor is { } id && players.Find(id) is { } player && !(IsSameMinute(now, player.LastAccessedAt) && player.Record.IsSeen));

    /// <summary>What became due since the last request happens now, in its order.</summary>
    public bool Advance(long? visitor, DateTime now)
    {
        // Also when nothing is due there: it notes how late it is, and so finds out when the clock is set back.
        LobbyClock.Run();
        foreach (var (id, kind) in Entries.Due(now))
            Try(id, () => Due.Settle(this, id, kind, now), $"{kind} {id} failed when it was due", () => Entries.Remove(id));
        if (visitor is { } guest && players.Find(guest) is { } player) Visit(player, now);
        return true;
    }

    /// <summary>A player is here: what begins with the day, or is completed by now, is noted before he is answered.</summary>
    void Visit(Player player, DateTime now)
    {
        Settlement.CatchUp(this, now);
        SeasonChange.CatchUp(this, player, now);
        var isNewDay = Clock.GameDay(now) != Clock.GameDay(player.LastAccessedAt) || player.Record.Total(WorldCounter.Login) == 0;
        player.LastAccessedAt = now;
        // Nobody stays tired until a day that was a mistake.
        foreach (var fighter in player.Characters)
            if (fighter.TiredAt > now) fighter.TiredAt = now;
        new Missions(this, player, now).Refresh();
        // After the new day's missions have begun: they count it.
        if (isNewDay) player.Record.Count(WorldCounter.Login);
        new Ordeals(this, player, now).Refresh();
        player.Record.IsSeen = true;
    }

    /// <summary>Lets an entry or a room do what is due, or puts it away when that has failed before.</summary>
    public void Try(long id, Action act, string what, Action putAway)
    {
        if (faulty.Contains(id)) putAway();
        else DueFault.Try(act, what, () => faulty.Add(id));
    }

    /// <summary>One transaction. What is due in it and cannot happen is given up, and everything else happens as if it had never been.</summary>
    public T Run<T>(Func<T> work)
    {
        while (true)
            try
            {
                return Transactions.Run(work);
            }
            catch (DueFault fault)
            {
                Options.Log($"{fault.Message}: {fault.InnerException}");
                fault.GiveUp();
            }
    }

    static bool IsSameMinute(DateTime one, DateTime other) => one.Ticks / TimeSpan.TicksPerMinute == other.Ticks / TimeSpan.TicksPerMinute;

    Task<Master> ReadMaster()
    {
        var week = masterWeek = Week;
        return Task.Run(() => Library.Read(Options.ContentFolder, week));
    }

    public void Reset()
    {
        foreach (var id in Accounts.All())
        {
            Sessions.End(id);
            Sockets.Close(id);
        }
        foreach (var table in new[] { "account", "player", "world", "entry", "room", "battle", "answer", "store_order", "stone", "report" }) Database.Run($"DELETE FROM {table}");
        foreach (var table in documents) table.Clear();
        Accounts.Forget();
    }

    public void Dispose() => Database.Dispose();
}
