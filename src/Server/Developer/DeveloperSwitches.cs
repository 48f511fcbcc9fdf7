using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>Makes rare things happen on purpose. See docs/server.md.</summary>
public sealed class DeveloperSwitches
{
    readonly World world;
    readonly Gate gate;
    readonly Meetings meetings;

    internal DeveloperSwitches(World world, Gate gate)
    {
        this.world = world;
        this.gate = gate;
        meetings = new Meetings(world);
    }

    internal Tricks Tricks { get; } = new();

    /// <summary>The next answers of a path, given without "api/" ("*" for any), fail, wait or get lost. Several tricks of one path follow one another.</summary>
    public void Next(string path, Trick trick, int value = 0, int times = 1) => Tricks.Add(path, trick, value, times);

    /// <summary>From now on every request is carried out.</summary>
    public void ForgetTricks() => Tricks.Clear();

    /// <summary>Told the path of each call, without "api/", before it is carried out.</summary>
    public event Action<string>? Called
    {
        add => Tricks.Called += value;
        remove => Tricks.Called -= value;
    }

    /// <summary>Every call answers 503, and the notice can be fetched.</summary>
    public void Maintenance(bool on, string message = "", int minutes = 60) => Run(() =>
        world.Maintenance = on ? new MaintenanceNotice(message, world.Clock.Now, world.Clock.Now.AddMinutes(minutes)) : null);

    public void MoveClock(TimeSpan by) => Shift(clock => clock.Move(by));

    /// <param name="wallClock">Time of the server, UTC+9.</param>
    public void SetClock(DateTime wallClock) => Shift(clock => clock.MoveTo(wallClock));

    public void SetClock(Stage stage) => Shift(clock => clock.MoveTo(Stages.Next(stage, clock.Now)));

    /// <summary>Stops the clock, then moves it on with every call.</summary>
    public void StepClock(TimeSpan by)
    {
        Run(() => world.Clock.Step(by));
        Run(world.LobbyClock.Run);
    }

    public void RunClock() => Run(world.Clock.Run);

    /// <summary>The next rolls, each from 0 up to 1; after them the dice go on, from the seed if one is given.</summary>
    public void Dice(IEnumerable<double> values, int? seed = null) => Run(() => world.Dice.Load(values, seed));

    /// <summary>Pushes any event to everyone who is connected. Keys of the payload are numbers; it may hold maps and lists.</summary>
    public void Push(int space, int code, Dictionary<string, object?> payload) => Run(() =>
        world.Sockets.SendAll(new Push(space, code, PushMap.From(payload))));

    /// <summary>Closes every pushed channel with this code; 0 breaks it without a word.</summary>
    public void CloseSockets(int code) => Run(() => world.Sockets.CloseAll(code));

    /// <summary>Downloads: bytes a second (0: no limit), parts of names that stall or end in the middle.</summary>
    public void Content(int speed = 0, string stalled = "", string truncated = "") => Run(() =>
        (world.Delivery.Speed, world.Delivery.Stalled, world.Delivery.Truncated) = (speed, stalled, truncated));

    /// <summary>Clients that are older than these, such as "1.003000", must or may be updated.</summary>
    public void Versions(string required, string latest) => Run(() => (world.RequiredVersion, world.LatestVersion) = (required, latest));

    /// <summary>Clients are told of new data.</summary>
    public void BumpContent() => Run(() => world.Content.Bump++);

    /// <summary>To everyone who has an account, or to one.</summary>
    public void Give(Product product, long? userId = null) => ForPlayers(userId, player => new Bank(world, player, world.Clock.Now).Give(product, "開発者からの贈り物"));

    /// <summary>Fills the gear box to its last place.</summary>
    public void FillGear(long? userId = null) => ForPlayers(userId, player =>
    {
        var kind = world.Master.Gear.All.First(gear => !gear.isProtected).id;
        while (player.Gear.Count < world.Master.Constant("max_user_battle_item_amount")) Outfitter.Make(world, player, kind, 1, world.Clock.Now);
    });

    public void Progress(int step, long? userId = null) => ForPlayers(userId, player => player.TutorialProgress = step);

    public void Rank(User.ArenaRankCode code, int? number, int battleClass, long? userId = null) => ForPlayers(userId, player =>
    {
        player.Ranks.Arena = new ArenaStanding { Code = code, No = number };
        (player.Ranks.HighestCode, player.Ranks.HighestNo) = (code, number);
        (player.Ranks.BattleClass, player.Ranks.BattleClassScore) = (battleClass, RankView.LeastScore(battleClass));
    });

    /// <summary>As if the player had done something that missions count.</summary>
    public void Count(WorldCounter counter, int times, long? userId = null) => ForPlayers(userId, player => player.Record.Count(counter, times));

    /// <summary>Clears the main story up to and including this scenario.</summary>
    public void Story(int upTo, long? userId = null) => ForPlayers(userId, player =>
    {
        foreach (var scenario in world.Master.Document.gameStoryMasters.Where(row => row.id <= upTo).OrderBy(row => row.id))
            new Stories(world, player, world.Clock.Now).Clear(world.Master.Scenarios.Find(StoryKind.Game, scenario.id)!, second: true, third: true);
    });

    /// <summary>As if the heroes' own stories had been read as far as this awakening needs.</summary>
    public void AllowAwakening(int level, long? userId = null) => ForPlayers(userId, player =>
    {
        foreach (var fighter in player.Characters) fighter.UnlockedLimitBreakLevel = Math.Max(fighter.UnlockedLimitBreakLevel, level);
    });

    /// <summary>A battle against computer players begins at once.</summary>
    public long Battle(long userId, bool isArena, ArenaRoom.PrivacyType privacy = ArenaRoom.PrivacyType.Public) => Run(() =>
    {
        var (player, now) = (world.Player(userId), world.Clock.Now);
        var party = player.Characters.Take(3).Select(fighter => fighter.Id).ToList();
        while (world.Lobbies.Of(userId) is { } former) world.Lobbies.All.Remove(former);
        var lobby = isArena ? ArenaHost.Make(world, player, privacy, now)
            : FactionHost.Make(world, player, Room.PrivacyType.Public, new Wars(world, now).Of(player.FactionId).FirstOrDefault()?.id ?? 0, now);
        lobby.Members.Add(new LobbyMember { UserId = userId, CharacterIds = party, CharacterId = party[0], JoinedAt = now, ChangedAt = now });
        lobby.OwnerId = userId;
        var others = new List<LobbyMember>();
        var enemy = world.Master.Document.factions.First(faction => faction.id != player.FactionId).id;
        while (others.Count < 5 && Party.Bot(world, 1, isArena ? null : others.Count < 2 ? player.FactionId : enemy, [.. lobby.Members, .. others], Beside(), now) is { } bot) others.Add(bot);
        lobby.Members.AddRange(isArena ? others : others.Take(2));
        LobbyHost.Of(world, lobby, now).Begin([.. lobby.Members.Take(1), .. others.Take(2)], [.. others.Skip(2)]);
        return lobby.BattleId!.Value;

        List<int> Beside() => (others.Count < 2 ? lobby.Members.Concat(others) : others.Skip(2)).Select(member => Party.JobOf(world, member, now)).ToList();
    });

    /// <summary>One battle for several programs. Each asks until it is told the number; 0 before.</summary>
    public long Meet(long userId, MeetingWish wish) => Run(() => meetings.Ask(userId, wish));

    /// <summary>The player's next quest is fought by these, and need not be open yet.</summary>
    public void Lend(long userId, Loan loan) => Run(() => world.Loans[userId] = loan);

    /// <summary>Changes the battle that a player is in; his client sees it with the next answer. False: it is over, which he may not know yet.</summary>
    /// <param name="hp">Percent that his opponents have left; bosses rage from half of it down.</param>
    /// <param name="gauge">Of his side's chain burst.</param>
    /// <param name="end">Ends a battle between players at once.</param>
    public bool Steer(long userId, int? hp = null, int? gauge = null, Battle.ResultType? end = null) => Run(() =>
    {
        var (player, now) = (world.Player(userId), world.Clock.Now);
        var bout = new Quests(world, player, now).Open ?? world.Battles.Find(player.OnlineBattle);
        if (bout is not { IsClosed: false }) return false;
        var side = bout.Combatants.Find(fighter => fighter.UserId == userId)!.Side;
        foreach (var opponent in bout.Combatants.Where(fighter => hp != null && fighter.Side != side && fighter.Status != BattleCharacter.Status.KnockedOut))
            opponent.Hp = Math.Clamp(opponent.MaxHp * hp!.Value / 100, 1, opponent.MaxHp);
        bout.Side(side).Gauge = Math.Clamp(gauge ?? bout.Side(side).Gauge, 0, world.Master.Constant("battle_chain_gauge_max"));
        if (end is { } result && bout.Online != null) new OnlineCourse(world, bout, now).Decide(side, result);
        return true;
    });

    /// <summary>How accounts made from now on begin.</summary>
    public void Start(bool open) => Run(() => world.OpenStart = open);

    /// <summary>A new code that moves the account to another device.</summary>
    public string TransferCode(long userId) => Run(() => world.Accounts.NewTransferCode(userId));

    /// <summary>The stored state of an account.</summary>
    public string Dump(long userId) => Run(() => Json.Write(world.Player(userId), indented: true));

    /// <summary>A fresh world: every account is gone.</summary>
    public void Reset() => Run(world.Reset);

    /// <summary>How quickly computer players act in rooms (0: at once), and whether they come at all.</summary>
    public void Bots(double pace = 1, bool off = false) => Run(() => (world.BotPace, world.AreBotsOff) = (pace, off));

    /// <summary>One computer player of every room leaves, or shows something to the others.</summary>
    public void BotActs(bool leaves) => Run(() =>
    {
        foreach (var lobby in world.Lobbies.All.ToArray())
            if (lobby.Members.Find(member => !member.IsHuman) is not { } bot) continue;
            else if (leaves) LobbyHost.Of(world, lobby, world.Clock.Now).Leave(bot);
            else if (!lobby.IsArena) new FactionHost(world, lobby, world.Clock.Now).ShowEmoticon(bot, 1);
    });

    /// <summary>Takes a player, human or not, out of his team.</summary>
    public void Leave(long userId) => Run(() => world.Society.Leave(userId));

    /// <summary>The saved game keeps the shift: its dates must not lie in the future after a restart.</summary>
    void Shift(Action<Clock> move) => Run(() =>
    {
        move(world.Clock);
        world.Meta.Set("clock_shift", (long)world.Clock.Shift.TotalSeconds);
    });

    void ForPlayers(long? userId, Action<Player> change) => Run(() =>
    {
        foreach (var id in userId is { } one ? [one] : world.Accounts.All())
        {
            change(world.Player(id));
            world.Stale.Add(id);
        }
    });

    internal void Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    /// <summary>Inside the gate, as one transaction.</summary>
    internal T Run<T>(Func<T> work) => Task.Run(() => gate.Run(work)).GetAwaiter().GetResult();
}
