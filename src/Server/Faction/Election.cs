using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The executives of each faction choose the spots of others that they want to fight for on the next day.</summary>
sealed class Election(World world, PhaseData phase, DateTime now)
{
    public const int VotesADay = 3;
    const int MostBotVotes = 3;

    readonly List<SpotVote> votes = world.WarMap.Votes.FindAll(vote => vote.PhaseId == phase.id);

    DateTime End => phase.startAt.Date.AddHours(world.Master.Constant("spot_executive_vote_closing_hour"));

    public bool IsOpen => phase.canExecutiveVote && phase.termNumber != Season.TermNumber.OffSeason && phase.startAt <= now && now < End;

    /// <summary>Computer players vote through the day.</summary>
    public int Count(int factionId, int spotId)
    {
        var bots = new Random(phase.id * 7919 + factionId * 101 + spotId).Next(MostBotVotes + 1);
        var gone = Math.Clamp((now - phase.startAt) / (End - phase.startAt), 0, 1);
        return (int)(bots * gone) + votes.Count(vote => vote.FactionId == factionId && vote.SpotId == spotId);
    }

    public List<int> Voted(long userId) => votes.Where(vote => vote.UserId == userId).Select(vote => vote.SpotId).ToList();

    public void Vote(Player player, int spotId)
    {
        world.WarMap.Votes.RemoveAll(vote => vote.PhaseId < phase.id - 2);
        world.WarMap.Votes.Add(new SpotVote { PhaseId = phase.id, FactionId = player.FactionId, UserId = player.Id, SpotId = spotId });
    }
}
