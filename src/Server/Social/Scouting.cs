using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Teams invite players.</summary>
sealed class Scouting(World world, DateTime now)
{
    const int Days = 7, BotSeconds = 30;

    /// <summary>Invitations that a player has not answered.</summary>
    public List<Entry<ScoutOffer>> Offers(long userId) =>
        world.Entries.List<ScoutOffer>(userId, EntryKind.Scout, now).FindAll(offer => !offer.Value.IsRefused && world.Society.Find(offer.Value.TeamId) != null);

    public List<Entry<ScoutOffer>> SentBy(int teamId) =>
        world.Entries.All<ScoutOffer>(EntryKind.Scout, now).FindAll(offer => offer.Value.TeamId == teamId && !offer.Value.IsRefused);

    public bool HasRefused(long userId, int teamId) =>
        world.Entries.List<ScoutOffer>(userId, EntryKind.Scout, now).Exists(offer => offer.Value.TeamId == teamId && offer.Value.IsRefused);

    public void Invite(int teamId, long from, long to, int delaySeconds = BotSeconds) => world.Entries.Add(to, EntryKind.Scout,
        new ScoutOffer { TeamId = teamId, From = from }, to < Accounts.FirstId ? now.AddSeconds(delaySeconds) : null, now.AddDays(Days));

    /// <summary>Every fourth computer player wants to stay where it is.</summary>
    public void AnswerFor(Entry<ScoutOffer> offer)
    {
        if (offer.Owner % 4 != 0)
        {
            Accept(offer);
            return;
        }
        offer.Value.IsRefused = true;
        world.Entries.Save(offer with { DueAt = null });
    }

    public bool Accept(Entry<ScoutOffer> offer)
    {
        world.Entries.Remove(offer.Id);
        if (world.Society.Find(offer.Value.TeamId) is not { IsFull: false } team) return false;
        world.Society.Join(team, offer.Owner, now);
        new JoinRequests(world, now).Withdraw(offer.Owner);
        return true;
    }

    /// <summary>Whether one player may invite another into his team.</summary>
    public UserProfile.ScoutStatus Status(long userId, long other)
    {
        if (world.Society.TeamOf(userId) is not { } team || other == userId) return UserProfile.ScoutStatus.None;
        if (team.Members.Exists(member => member.UserId == other)) return UserProfile.ScoutStatus.MyTeamMember;
        if (!team.IsLed(userId) || new People(world, now).FactionOf(other) != team.FactionId) return UserProfile.ScoutStatus.None;
        return SentBy(team.Id).Exists(offer => offer.Owner == other) ? UserProfile.ScoutStatus.AlreadyScoutRequested : UserProfile.ScoutStatus.PossibleScout;
    }
}
