using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>An arena room: as soon as six are there, three fight the other three.</summary>
sealed class ArenaHost(World world, Lobby lobby, DateTime now) : LobbyHost(world, lobby, now)
{
    const int PublicSeconds = 2, PrivateSeconds = 20, ChallengeStrength = 2;

    public static Lobby Make(World world, Player owner, ArenaRoom.PrivacyType privacy, DateTime now)
    {
        var lobby = new Lobby { Id = world.Meta.NextId(), IsArena = true, Privacy = (int)privacy, FactionId = owner.FactionId, CancelAt = now.AddSeconds(SearchSeconds) };
        world.Lobbies.All.Add(lobby);
        var host = new ArenaHost(world, lobby, now);
        // Friends have their time; then all free places are taken at once.
        for (var i = 1; i < lobby.Size; i++) host.Plan(LobbyStepKind.BotEnters, privacy == ArenaRoom.PrivacyType.Public ? i * PublicSeconds : PrivateSeconds);
        host.Plan(LobbyStepKind.GiveUp, SearchSeconds);
        return lobby;
    }

    public override void Do(LobbyStep step)
    {
        switch (step.Kind)
        {
            case LobbyStepKind.Enter: Tell(Entered(step.UserId, Now)); break;
            case LobbyStepKind.BotEnters: AddBot(); break;
            case LobbyStepKind.FindOpponents when Lobby.IsFull: Begin(Side(0), Side(1)); break;
            case LobbyStepKind.BotAnswersRematch: Decide(Lobby.Find(step.UserId)!); break;
            case LobbyStepKind.GiveUp: Dissolve(ArenaRoom.RoomDissolveType.MatchingTimeout); break;
            case LobbyStepKind.Close: Close(); break;
        }
    }

    public void Fill()
    {
        while (AddBot()) { }
    }

    public override void Leave(LobbyMember member)
    {
        base.Leave(member);
        if (Lobby.IsGathering) Plan(LobbyStepKind.BotEnters, PublicSeconds);
    }

    protected override void Changed()
    {
        if (Lobby.IsFull && Lobby.IsGathering) Plan(LobbyStepKind.FindOpponents, 1);
    }

    protected override Push Entered(long userId, DateTime at) => new Push(7, 1).Add(1, userId).Add(2, at).Add(3, Lobby.Id);
    protected override Push Left(long userId, DateTime at) => new Push(7, 2).Add(1, userId).Add(2, at);
    protected override Push Inherited(DateTime at) => new Push(7, 4).Add(1, at);

    protected override Lobby MakeNext()
    {
        if (ArenaCalendar.IsOver(Now)) throw new Refusal(Error.ArenaRoomClosed);
        var next = Make(World, World.Player(Lobby.Members.Find(member => member.IsHuman)!.UserId), (ArenaRoom.PrivacyType)Lobby.Privacy, Now);
        next.IsRematch = true;
        return next;
    }

    bool AddBot()
    {
        if (Lobby.IsFull || !Lobby.IsGathering) return false;
        var (owner, place) = (World.Player(Lobby.OwnerId), Lobby.Members.FindIndex(member => member.UserId == Lobby.OwnerId));
        var isOpponent = Lobby.Members.Count % 2 != place % 2;
        var strength = ArenaLadder.Strength(owner.Ranks.Arena) + (isOpponent && OnlineMaker.IsChallenge(owner) ? ChallengeStrength : 0);
        if (Party.Bot(World, strength, null, Lobby.Members, JobsBeside(Lobby.Members.Count % 2), Now) is not { } bot) return false;
        Admit(bot);
        return true;
    }

    /// <summary>Each hero has a job of his own: nobody stands beside somebody with his face.</summary>
    List<int> JobsBeside(int side) => Side(side).ConvertAll(member => Party.JobOf(World, member, Now));

    List<LobbyMember> Side(int side) => Lobby.Members.Where((_, i) => i % 2 == side).ToList();

    void Dissolve(ArenaRoom.RoomDissolveType reason)
    {
        Tell(new Push(7, 3).Add(1, Stamp()).Add(2, reason));
        World.Lobbies.All.Remove(Lobby);
    }
}
