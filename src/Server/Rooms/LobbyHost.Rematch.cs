using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>After a battle: who goes on together.</summary>
abstract partial class LobbyHost
{
    const int DecisionSeconds = 120, BotAgreesPercent = 70;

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

    protected void Decide(LobbyMember bot)
    {
        if (!world.Dice.Chance(BotAgreesPercent))
        {
            Leave(bot);
            return;
        }
        Answer(bot, accepts: true);
        if (world.Lobbies.All.Find(other => other.Id == lobby.RematchId) is { } next) MoveOn(bot, next);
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
