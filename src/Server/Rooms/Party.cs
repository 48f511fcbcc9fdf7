using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Server;

/// <summary>Who a member of a lobby is and whom he brings.</summary>
static class Party
{
    const int Choice = 8;

    /// <summary>The player whose characters fight.</summary>
    public static Player Owner(World world, LobbyMember member, DateTime now) =>
        member.Loan is { } loan ? loan.Owner(world.Master, Self(world, member))
        : member.HasRented ? Rentals.Lender(world.Master, now)
        : Self(world, member);

    static Player Self(World world, LobbyMember member) =>
        member.IsHuman ? world.Player(member.UserId) : BotPlayer.Of(world.Master, world.Master.Bots[(int)member.UserId]);

    public static List<Fighter> Fighters(LobbyMember member, Player owner) => member.CharacterIds.ConvertAll(id => owner.Characters.Find(fighter => fighter.Id == id)!);

    public static int JobOf(World world, LobbyMember member, DateTime now) => Job(world.Master, Owner(world, member, now), member.CharacterId);

    /// <summary>A computer player of about that strength who is not yet there. It takes a job that nobody has, if it can.</summary>
    public static LobbyMember? Bot(World world, int strength, int? factionId, IReadOnlyCollection<LobbyMember> present, IReadOnlyCollection<int> takenJobs, DateTime now, int? teamId = null)
    {
        if (world.AreBotsOff) return null;
        var bots = world.Master.Bots.All.Where(bot => (factionId ?? bot.factionId) == bot.factionId && !present.Any(member => member.UserId == bot.id))
            .OrderByDescending(bot => teamId != null && bot.teamId == teamId).ThenBy(bot => Math.Abs(bot.strength - strength)).Take(Choice).ToList();
        if (bots.Count == 0) return null;
        var owner = BotPlayer.Of(world.Master, world.Dice.Pick(bots));
        var member = new LobbyMember { UserId = owner.Id, CharacterIds = owner.Characters.ConvertAll(fighter => fighter.Id), JoinedAt = now, ChangedAt = now };
        member.CharacterId = Free(world.Master, owner, member, takenJobs) ?? member.CharacterIds[0];
        return member;
    }

    /// <returns>Null when each of them has a job that somebody else has, too.</returns>
    public static long? Free(Master master, Player owner, LobbyMember member, IReadOnlyCollection<int> takenJobs) =>
        member.CharacterIds.Where(id => !takenJobs.Contains(Job(master, owner, id))).Select(id => (long?)id).FirstOrDefault();

    static int Job(Master master, Player owner, long characterId) => master.Characters[owner.Characters.Find(fighter => fighter.Id == characterId)!.MasterId].jobId;
}
