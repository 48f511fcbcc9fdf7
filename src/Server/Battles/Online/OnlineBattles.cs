using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>All battles between players that go on now. What is due in them happens with the lobbies' clock.</summary>
sealed class OnlineBattles(World world)
{
    /// <summary>Battles that could not go on and are over, and whether not even their end was possible.</summary>
    readonly Dictionary<long, bool> faulty = [];

    List<long>? open;

    /// <summary>Asked of the saved game once, after a start.</summary>
    List<long> Open => open ??= world.Database.List("SELECT id FROM battle WHERE json_extract(state, '$.Online.ClosedAt') IS NULL AND json_extract(state, '$.Online') IS NOT NULL", row => row.GetInt64(0));

    public DateTime? NextStep => Running.SelectMany(bout => bout.Online!.Steps).Select(step => (DateTime?)step.At).Min();

    IEnumerable<Bout> Running => Open.Select(world.Battles.Find).OfType<Bout>().Where(bout => bout is { IsClosed: false, Online: not null });

    public long Begin(Match match, DateTime now)
    {
        var bout = new OnlineMaker(world, now).Make(match);
        world.Battles.Add(bout.Id, bout);
        Open.Add(bout.Id);
        foreach (var player in bout.Combatants.Where(fighter => !fighter.IsBot).Select(fighter => fighter.UserId!.Value).Distinct().Select(world.Player))
        {
            // The one before is of no use any more.
            if (world.Battles.Find(player.OnlineBattle) is { IsClosed: true })
            {
                world.Battles.Remove(player.OnlineBattle);
                Open.Remove(player.OnlineBattle);
            }
            player.OnlineBattle = bout.Id;
        }
        new OnlineCourse(world, bout, now).Begin();
        return bout.Id;
    }

    /// <summary>The battle that the player is in, or was in last.</summary>
    public static Bout Find(Request request, string name = "battle_id")
    {
        var bout = request.World.Battles.Find(request.Input.Long(name));
        return bout is { Online: not null } && bout.Combatants.Exists(fighter => fighter.UserId == request.AccountId) ? bout : throw Refusal.Malformed();
    }

    public void Move(TimeSpan by)
    {
        foreach (var bout in Running) bout.Online!.Move(by);
    }

    public void Run(DateTime now)
    {
        foreach (var (id, cannotEnd) in faulty)
            if (world.Battles.Find(id) is not { IsClosed: false } bout) continue;
            else if (cannotEnd) Forget(bout);
            else Try(bout, () => new OnlineCourse(world, bout, now).Abandon());
        while (Running.SelectMany(bout => bout.Online!.Steps, (bout, step) => (Bout: bout, Step: step)).Where(due => due.Step.At <= now).OrderBy(due => due.Step.At).FirstOrDefault() is { Step: { } step, Bout: { } bout })
        {
            bout.Online!.Steps.Remove(step);
            Try(bout, () => new OnlineCourse(world, bout, step.At).Do(step));
        }
    }

    void Try(Bout bout, Action act) => DueFault.Try(act, $"Battle {bout.Id} could not go on and ends in a draw", () => faulty[bout.Id] = faulty.ContainsKey(bout.Id));

    /// <summary>As if it had never been. Whoever is still in it is told that it is lost.</summary>
    void Forget(Bout bout)
    {
        if (world.Lobbies.OfBattle(bout.Id) is { } lobby) world.Lobbies.All.Remove(lobby);
        world.Battles.Remove(bout.Id);
    }
}
