using System;
using System.Threading;

namespace Halvo.Server;

/// <summary>Knows when the next thing happens by itself in a lobby, and lets it happen.</summary>
sealed class LobbyClock(World world)
{
    long next, seen;
    bool hasResumed;

    /// <summary>Asked often, and outside the gate. Also when the clock was set back: else everybody would wait until it is as late again.</summary>
    public bool IsDue => world.Clock.Now.Ticks is var now && (now >= Volatile.Read(ref next) || now < Volatile.Read(ref seen));

    public void Wake(DateTime at)
    {
        if (at.Ticks < Volatile.Read(ref next)) Volatile.Write(ref next, at.Ticks);
    }

    /// <summary>The steps of all lobbies up to now, each at its own time.</summary>
    public bool Run()
    {
        var (now, lobbies) = (world.Clock.Now, world.Lobbies);
        // After a start of the server, or when the clock was set back, they go on where they were.
        if (!hasResumed || now < lobbies.SeenAt)
        {
            world.OnlineBattles.Move(now - lobbies.SeenAt);
            lobbies.Move(now - lobbies.SeenAt);
        }
        if (now < lobbies.SeenAt)
        {
            world.Entries.Move(now - lobbies.SeenAt);
            world.Entries.BringBack<JoinRequest>(EntryKind.JoinRequest, now);
        }
        do
        {
            while (lobbies.NextStep is { } due && due.Step.At <= now) Do(due.Lobby, due.Step);
            world.OnlineBattles.Run(now);
        }
        while (lobbies.NextStep is { } next && next.Step.At <= now);
        lobbies.SeenAt = now;
        var (room, battle) = (lobbies.NextStep?.Step.At, world.OnlineBattles.NextStep);
        var first = room < battle || battle == null ? room : battle;
        world.Transactions.AfterCommit(() =>
        {
            hasResumed = true;
            Volatile.Write(ref next, first?.Ticks ?? long.MaxValue);
            Volatile.Write(ref seen, now.Ticks);
        });
        return true;
    }

    void Do(Lobby lobby, LobbyStep step)
    {
        lobby.Steps.Remove(step);
        // A room that cannot go on is closed; the others do.
        world.Try(lobby.Id, () => LobbyHost.Of(world, lobby, step.At).Do(step), $"{step} failed in room {lobby.Id}", () => world.Lobbies.All.Remove(lobby));
    }
}
