using System;
using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>Players who ask to be taken into a private team.</summary>
sealed class JoinRequests(World world, DateTime now)
{
    const int Days = 7, BotSeconds = 30;

    public List<Entry<JoinRequest>> Of(TeamState team) =>
        world.Entries.List<JoinRequest>(team.Id, EntryKind.JoinRequest, now).FindAll(request => request.Value.CreatedAt <= now);

    /// <summary>A computer player will ask in a moment.</summary>
    public void Announce(TeamState team, long userId, int seconds) => world.Entries.Add(team.Id, EntryKind.JoinRequest,
        new JoinRequest { UserId = userId, CreatedAt = now.AddSeconds(seconds) }, expiresAt: now.AddDays(Days));

    /// <summary>A player asks one team at a time.</summary>
    public Entry<JoinRequest>? Sent(long userId) => world.Entries.All<JoinRequest>(EntryKind.JoinRequest, now).Find(request => request.Value.UserId == userId);

    /// <summary>A team that computer players lead answers by itself.</summary>
    public void Ask(TeamState team, long userId) => world.Entries.Add(team.Id, EntryKind.JoinRequest, new JoinRequest { UserId = userId, CreatedAt = now },
        team.LeaderId is < Accounts.FirstId ? now.AddSeconds(BotSeconds) : null, now.AddDays(Days));

    /// <summary>Who has found a team otherwise, or changed sides, is not to be taken away from there later.</summary>
    public void Withdraw(long userId)
    {
        if (Sent(userId) is { } request) world.Entries.Remove(request.Id);
    }

    /// <returns>False when the team is gone or full.</returns>
    public bool Accept(Entry<JoinRequest> request)
    {
        world.Entries.Remove(request.Id);
        if (world.Society.Find((int)request.Owner) is not { IsFull: false } team) return false;
        world.Society.Join(team, request.Value.UserId, now);
        world.Stale.Add(request.Value.UserId);
        return true;
    }
}
