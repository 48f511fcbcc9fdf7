using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A room of the faction war: three players of different jobs get ready and look for three others.</summary>
sealed class FactionHost(World world, Lobby lobby, DateTime now) : LobbyHost(world, lobby, now)
{
    const int FindSeconds = 5, PublicSeconds = 2, PrivateSeconds = 15, Emoticons = 8, GreetingPercent = 30;

    protected override double DecisionSeconds => Math.Clamp((FactionCalendar.PeriodEnd(Now) - Now).TotalSeconds, 0, base.DecisionSeconds);

    public static Lobby Make(World world, Player owner, Room.PrivacyType privacy, int warId, DateTime now)
    {
        var lobby = new Lobby { Id = world.Meta.NextId(), Privacy = (int)privacy, FactionId = owner.FactionId, TeamId = world.Society.TeamOf(owner.Id)?.Id ?? 0, PhaseWarId = warId };
        world.Lobbies.All.Add(lobby);
        var host = new FactionHost(world, lobby, now);
        var wait = privacy == Room.PrivacyType.Public ? PublicSeconds : PrivateSeconds;
        for (var i = 1; i < lobby.Size; i++) host.Plan(LobbyStepKind.BotEnters, wait + (i - 1) * PublicSeconds);
        host.Plan(LobbyStepKind.Close, (FactionCalendar.PeriodEnd(now) - now).TotalSeconds);
        return lobby;
    }

    public override void Do(LobbyStep step)
    {
        var member = Lobby.Find(step.UserId);
        switch (step.Kind)
        {
            case LobbyStepKind.Enter: Tell(Entered(step.UserId, Now)); break;
            case LobbyStepKind.BotEnters: AddBot(); break;
            case LobbyStepKind.BotShowsEmoticon: ShowEmoticon(member!, 1 + World.Dice.Roll(Emoticons)); break;
            case LobbyStepKind.BotIsReady when member!.Status == Room.RoomUserStatus.Prepare: GetReady(member); break;
            case LobbyStepKind.BotFollows when Lobby.Status == Room.RoomStatus.MemberAllReady: SetStatus(member!, Room.RoomUserStatus.ReadyForMatching); break;
            case LobbyStepKind.BotChangesJob when Jobs(member!).Contains(Party.JobOf(World, member!, Now)): ChangeJob(member!); break;
            case LobbyStepKind.FindOpponents: FindOpponents(); break;
            case LobbyStepKind.GiveUp: GiveUp(Battle.BattleMatchingCancelType.Timeout); break;
            case LobbyStepKind.BotAnswersRematch: Decide(member!); break;
            case LobbyStepKind.Close when Lobby.Status is not (Room.RoomStatus.Matching or Room.RoomStatus.InBattle): Close(); break;
        }
    }

    public void SetStatus(LobbyMember member, Room.RoomUserStatus status)
    {
        member.Status = status;
        Tell(new Push(2, 4).Add(1, member.UserId).Add(2, Stamp(member)).Add(3, status), member);
        Changed();
        if (Lobby.Status != Room.RoomStatus.MemberAllReady || status != Room.RoomUserStatus.ReadyForMatching) return;
        if (Lobby.Members.TrueForAll(other => other.Status == Room.RoomUserStatus.ReadyForMatching)) Search();
        else if (member.IsHuman) foreach (var bot in Bots()) Plan(LobbyStepKind.BotFollows, 1, bot.UserId);
    }

    /// <summary>Whoever has the same job and can choose another one makes room.</summary>
    public DateTime SetCharacter(LobbyMember member, long characterId)
    {
        member.CharacterId = characterId;
        var at = Stamp(member);
        Tell(new Push(2, 3).Add(1, member.UserId).Add(2, at).Add(3, characterId), member);
        if (member.IsHuman) foreach (var bot in Bots()) Plan(LobbyStepKind.BotChangesJob, 1, bot.UserId);
        return at;
    }

    public DateTime MakePublic(LobbyMember owner)
    {
        (Lobby.Privacy, Lobby.Password) = ((int)Room.PrivacyType.Public, null);
        for (var i = Lobby.Members.Count; i < Lobby.Size; i++) Plan(LobbyStepKind.BotEnters, PublicSeconds * (1 + i - Lobby.Members.Count));
        var at = Stamp();
        Tell(new Push(2, 5).Add(1, at).Add(2, Room.PrivacyType.Public), owner);
        return at;
    }

    public void ShowEmoticon(LobbyMember member, int type) => Tell(new Push(2, 8).Add(1, member.UserId).Add(2, Now).Add(3, type), member);

    public override void Leave(LobbyMember member)
    {
        var wasSearching = Lobby.Status == Room.RoomStatus.Matching;
        base.Leave(member);
        if (Lobby.Status == Room.RoomStatus.Closed || !World.Lobbies.All.Contains(Lobby)) return;
        foreach (var other in Lobby.Members.Where(other => other.Status == Room.RoomUserStatus.ReadyForMatching)) other.Status = Room.RoomUserStatus.Ready;
        if (wasSearching) GiveUp(Battle.BattleMatchingCancelType.UserLeave);
        Lobby.Status = Room.RoomStatus.OpenForJoin;
        Plan(LobbyStepKind.BotEnters, 5);
    }

    public List<int> Jobs(LobbyMember except) => Lobby.Members.Where(member => member != except).Select(member => Party.JobOf(World, member, Now)).ToList();

    protected override Push Entered(long userId, DateTime at) => new Push(2, 1).Add(1, userId).Add(2, at).Add(3, Lobby.Id);
    protected override Push Left(long userId, DateTime at) => new Push(2, 2).Add(1, userId).Add(2, at);
    protected override Push Inherited(DateTime at) => new Push(2, 6).Add(1, at);

    protected override void Admit(LobbyMember bot)
    {
        base.Admit(bot);
        Plan(LobbyStepKind.BotIsReady, 1 + World.Dice.Roll(3), bot.UserId);
    }

    protected override void Changed()
    {
        if (!Lobby.IsGathering) return;
        var areReady = Lobby.IsFull && Lobby.Members.TrueForAll(member => member.Status != Room.RoomUserStatus.Prepare);
        if (areReady && Lobby.Status != Room.RoomStatus.MemberAllReady) Tell(new Push(2, 9).Add(1, Stamp()));
        if (!areReady && Lobby.Status == Room.RoomStatus.MemberAllReady)
            foreach (var other in Lobby.Members.Where(other => other.Status == Room.RoomUserStatus.ReadyForMatching)) other.Status = Room.RoomUserStatus.Ready;
        Lobby.Status = areReady ? Room.RoomStatus.MemberAllReady : Lobby.IsFull ? Room.RoomStatus.WaitingForReady : Room.RoomStatus.OpenForJoin;
    }

    protected override Lobby MakeNext()
    {
        if (!FactionCalendar.IsWarPeriod(Now)) throw new Refusal(Error.PeriodOver);
        var next = Make(World, World.Player(Lobby.Members.Find(member => member.IsHuman)!.UserId), Room.PrivacyType.RoomMemberOnly, Lobby.PhaseWarId, Now);
        (next.IsRematch, next.WantedUntil) = (true, Now.AddSeconds(SearchSeconds));
        return next;
    }

    IEnumerable<LobbyMember> Bots() => Lobby.Members.Where(member => !member.IsHuman);

    void AddBot()
    {
        if (Lobby.IsFull || !Lobby.IsGathering) return;
        var strength = 13 - World.Player(Lobby.OwnerId).Ranks.BattleClass;
        if (Party.Bot(World, strength, Lobby.FactionId, Lobby.Members, Jobs(except: null!), Now, Lobby.TeamId) is not { } bot) return;
        Admit(bot);
        if (World.Dice.Chance(GreetingPercent)) Plan(LobbyStepKind.BotShowsEmoticon, 1, bot.UserId);
    }

    void GetReady(LobbyMember bot)
    {
        if (Jobs(bot).Contains(Party.JobOf(World, bot, Now))) ChangeJob(bot);
        SetStatus(bot, Room.RoomUserStatus.Ready);
    }

    void ChangeJob(LobbyMember bot)
    {
        if (Party.Free(World.Master, Party.Owner(World, bot, Now), bot, Jobs(bot)) is { } free) SetCharacter(bot, free);
    }

    void Search()
    {
        (Lobby.Status, Lobby.CancelAt) = (Room.RoomStatus.Matching, Now.AddSeconds(SearchSeconds));
        Tell(new Push(3, 1).Add(1, Stamp()).Add(2, Lobby.CancelAt));
        Plan(LobbyStepKind.FindOpponents, FindSeconds);
        Plan(LobbyStepKind.GiveUp, SearchSeconds);
    }

    void FindOpponents()
    {
        var war = new Wars(World, Now).Today.Find(war => war.id == Lobby.PhaseWarId);
        var strength = 13 - World.Player(Lobby.OwnerId).Ranks.BattleClass;
        var opponents = new List<LobbyMember>();
        while (opponents.Count < Lobby.Size && Party.Bot(World, strength, war?.entries.Find(entry => entry.factionId != Lobby.FactionId)?.factionId, [.. Lobby.Members, .. opponents],
                   opponents.ConvertAll(member => Party.JobOf(World, member, Now)), Now) is { } bot) opponents.Add(bot);
        if (opponents.Count == Lobby.Size) Begin(Lobby.Members, opponents);
    }

    void GiveUp(Battle.BattleMatchingCancelType reason)
    {
        Lobby.Steps.RemoveAll(step => step.Kind is LobbyStepKind.FindOpponents or LobbyStepKind.GiveUp);
        (Lobby.Status, Lobby.CancelAt) = (Room.RoomStatus.WaitingForReady, null);
        Tell(new Push(3, 3).Add(1, Stamp()).Add(2, reason));
        foreach (var member in Lobby.Members) member.Status = Room.RoomUserStatus.Prepare;
        foreach (var bot in Bots()) Plan(LobbyStepKind.BotIsReady, 2 + World.Dice.Roll(2), bot.UserId);
    }
}
