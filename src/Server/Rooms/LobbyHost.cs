using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Lets things happen in one lobby, at one moment, and tells the players who are there.</summary>
abstract class LobbyHost(World world, Lobby lobby, DateTime now)
{
    protected const int SearchSeconds = 60;

    const int BotAgreesPercent = 70;

    protected World World => world;
    protected Lobby Lobby => lobby;
    protected DateTime Now => now;

    public static LobbyHost Of(World world, Lobby lobby, DateTime now) => lobby.IsArena ? new ArenaHost(world, lobby, now) : new FactionHost(world, lobby, now);

    /// <summary>How long players may think about another fight.</summary>
    protected virtual double DecisionSeconds => 120;

    public abstract void Do(LobbyStep step);

    /// <summary>The place is kept at once; the player is told a second later.</summary>
    public void Enter(LobbyMember member)
    {
        (member.JoinedAt, member.ChangedAt) = (now.AddSeconds(1), now.AddSeconds(1));
        if (!lobby.Members.Exists(other => other.IsHuman)) lobby.OwnerId = member.UserId;
        lobby.Members.Add(member);
        Plan(LobbyStepKind.Enter, 1, member.UserId);
        Changed();
    }

    /// <summary>Nobody is told of his own leave: by then he may be in his next room.</summary>
    public virtual void Leave(LobbyMember member)
    {
        lobby.Members.Remove(member);
        lobby.Steps.RemoveAll(step => step.UserId == member.UserId);
        if (!lobby.Members.Exists(other => other.IsHuman))
        {
            world.Lobbies.All.Remove(lobby);
            return;
        }
        Tell(Left(member.UserId, Stamp()));
        if (lobby.OwnerId != member.UserId) return;
        var heir = lobby.Members.Where(other => other.IsHuman).MinBy(other => other.JoinedAt)!;
        lobby.OwnerId = heir.UserId;
        Send(heir, Inherited(Stamp()));
    }

    /// <summary>After members came or went.</summary>
    protected abstract void Changed();
    protected abstract Push Entered(long userId, DateTime at);
    protected abstract Push Left(long userId, DateTime at);
    protected abstract Push Inherited(DateTime at);

    /// <summary>Computer players are there at once, new ones and those who go on after a battle.</summary>
    protected virtual void Admit(LobbyMember bot)
    {
        (bot.JoinedAt, bot.ChangedAt) = (now, now);
        lobby.Members.Add(bot);
        Tell(Entered(bot.UserId, Stamp()));
        Changed();
    }

    protected void Plan(LobbyStepKind kind, double seconds, long userId = 0)
    {
        if (kind is LobbyStepKind.BotEnters or LobbyStepKind.BotIsReady or LobbyStepKind.BotFollows or LobbyStepKind.BotAnswersRematch) seconds *= world.BotPace;
        var at = now.AddSeconds(seconds);
        lobby.Steps.Add(new LobbyStep(kind, at, userId));
        world.LobbyClock.Wake(at);
    }

    /// <summary>Two changes of one member never have the same second, and none goes back.</summary>
    protected DateTime Stamp(LobbyMember? member = null)
    {
        var at = now > lobby.ChangedAt ? now : lobby.ChangedAt;
        if (member != null && member.ChangedAt >= at) at = member.ChangedAt.AddSeconds(1);
        if (member != null) member.ChangedAt = at;
        return lobby.ChangedAt = at;
    }

    protected void Tell(Push push, LobbyMember? except = null)
    {
        foreach (var member in lobby.Members.Where(member => member != except)) Send(member, push);
    }

    protected void Send(LobbyMember member, Push push)
    {
        if (member.IsHuman) world.Transactions.AfterCommit(() => world.Sockets.Send(member.UserId, push));
    }

    /// <returns>False when nobody can be fought with.</returns>
    public bool Begin(IReadOnlyList<LobbyMember> left, IReadOnlyList<LobbyMember> right) => Begin(new Match(lobby, left, right));

    public bool Begin(Match match)
    {
        if (world.BeginBattle?.Invoke(match) is not { } battleId) return false;
        (lobby.BattleId, lobby.Status) = (battleId, Room.RoomStatus.InBattle);
        lobby.Steps.Clear();
        foreach (var member in match.Right) member.IsOnRight = true;
        Tell(new Push(3, 2).Add(1, Stamp()).Add(2, battleId));
        return true;
    }

    // After a battle: who goes on together.

    /// <summary>The battle is over, and everybody on the players' side is asked.</summary>
    public void OfferRematch()
    {
        lobby.Status = Room.RoomStatus.Closed;
        lobby.Steps.Clear();
        Plan(LobbyStepKind.Close, DecisionSeconds);
        foreach (var member in lobby.Members)
        {
            member.Status = Room.RoomUserStatus.RematchSelect;
            if (!member.IsHuman && lobby.Members.Exists(other => other.IsHuman && lobby.AreAllies(member, other))) Plan(LobbyStepKind.BotAnswersRematch, 2 + world.Dice.Roll(4), member.UserId);
        }
    }

    /// <returns>The room of those who go on.</returns>
    public Lobby Accept(LobbyMember member)
    {
        var next = world.Lobbies.All.Find(other => other.Id == lobby.RematchId);
        if (next == null)
        {
            next = MakeNext();
            lobby.RematchId = next.Id;
        }
        if (next.Find(member.UserId) != null) return next;
        if (next.IsFull || !next.IsGathering) throw new Refusal(lobby.IsArena ? Error.ArenaRoomFull : Error.RoomFull);
        Answer(member, accepts: true);
        Of(world, next, now).Enter(Again(member));
        foreach (var bot in lobby.Members.Where(other => !other.IsHuman && other.Status == Room.RoomUserStatus.RematchAccepted).ToList()) MoveOn(bot, next);
        return next;
    }

    public void Refuse(LobbyMember member)
    {
        Answer(member, accepts: false);
        Leave(member);
    }

    protected abstract Lobby MakeNext();

    /// <summary>The others go home, and whoever still thinks about another fight sees it.</summary>
    protected void Close()
    {
        if (lobby.Status == Room.RoomStatus.Closed && lobby.RematchId == 0)
            foreach (var bot in lobby.Members.FindAll(static member => !member.IsHuman)) Leave(bot);
        world.Lobbies.All.Remove(lobby);
    }

    /// <summary>Once somebody has said yes, nobody lets him down.</summary>
    protected void Decide(LobbyMember bot)
    {
        var next = world.Lobbies.All.Find(other => other.Id == lobby.RematchId);
        if (next == null && !world.Dice.Chance(BotAgreesPercent))
        {
            Leave(bot);
            return;
        }
        Answer(bot, accepts: true);
        if (next != null) MoveOn(bot, next);
    }

    void MoveOn(LobbyMember bot, Lobby next)
    {
        if (next is { IsFull: false, IsGathering: true } && next.Find(bot.UserId) == null) Of(world, next, now).Admit(Again(bot));
    }

    static LobbyMember Again(LobbyMember member) =>
        new() { UserId = member.UserId, CharacterIds = member.CharacterIds, CharacterId = member.CharacterId, HasRented = member.HasRented };

    void Answer(LobbyMember member, bool accepts)
    {
        member.Status = accepts ? Room.RoomUserStatus.RematchAccepted : Room.RoomUserStatus.RematchCanceled;
        foreach (var ally in lobby.Members.Where(ally => ally != member && lobby.AreAllies(member, ally))) Send(ally, new Push(4, 8).Add(1, member.UserId).Add(2, accepts));
    }
}
