using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>The teams of all players, one document in the saved game.</summary>
sealed class Society
{
    public List<TeamState> Teams { get; set; } = [];

    public static Society Begin(Master master) => new()
    {
        Teams = master.World.teams.ConvertAll(team => Begin(team, master.World.bots.FindAll(bot => bot.teamId == team.id))),
    };

    public TeamState? Find(int id) => Teams.Find(team => team.Id == id);

    public TeamState? TeamOf(long userId) => Teams.Find(team => team.Members.Exists(member => member.UserId == userId));

    /// <summary>A player has one team at most: the one before is left.</summary>
    public void Join(TeamState team, long userId, DateTime now)
    {
        Leave(userId);
        team.Members.Add(new TeamMember { UserId = userId, JoinedAt = now });
    }

    public void Leave(long userId)
    {
        if (TeamOf(userId) is not { } team) return;
        team.Members.RemoveAll(member => member.UserId == userId);
        team.SubleaderIds.Remove(userId);
        if (team.LeaderId == userId) team.LeaderId = null;
        if (team.Members.Count == 0) Teams.Remove(team);
    }

    /// <summary>Teams of the faction with a free place, the fullest first.</summary>
    public IEnumerable<TeamState> Recommended(long userId, int factionId) => Teams
        .Where(team => team.FactionId == factionId && !team.IsFull && !team.Members.Exists(member => member.UserId == userId))
        .OrderByDescending(team => team.Members.Count).ThenBy(team => team.Id);

    /// <summary>He has not chosen it: he may move to another one at once.</summary>
    public void JoinPublicTeam(Player player, DateTime now)
    {
        if (Teams.Find(team => team.FactionId == player.FactionId && !team.IsPrivate && !team.IsFull) is { } team) Join(team, player.Id, now.AddDays(-1));
    }

    static TeamState Begin(BotTeam team, List<Bot> bots) => new()
    {
        Id = team.id,
        FactionId = team.factionId,
        Name = team.name,
        Comment = team.comment,
        IsPrivate = team.isPrivate,
        Code = $"{100_000 + team.id * 7919 % 900_000}",
        Symbol = team.symbol ?? new(),
        Requirement = team.requirement ?? new(),
        LeaderId = bots.FirstOrDefault()?.id,
        Members = bots.ConvertAll(bot => new TeamMember { UserId = bot.id, JoinedAt = ContentWeek.Base }),
    };
}
