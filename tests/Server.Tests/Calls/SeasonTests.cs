using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

public class SeasonTests
{
    /// <summary>A quarter to one: the new season is about to begin.</summary>
    static readonly DateTime Monday = new(2030, 5, 13, 0, 45, 0);

    /// <summary>A player looks in every six hours and votes every day. What he sees follows from what he saw before.</summary>
    [Fact]
    public async Task A_season_runs_from_its_first_day_to_its_winner_and_begins_anew()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        async Task<FactionTopInfoResponse> Top() => (await player.Post("faction/top_info")).As<FactionTopInfoResponse>();
        house.Server.Developer.SetClock(Monday);
        var former = await Top();
        house.Server.Developer.SetClock(Monday.AddHours(1));
        var seen = await Top();
        Assert.Equal(former.season.id + 1, seen.season.id);
        var begin = Owners(seen);

        var (phases, taken, votes) = (new List<int>(), 0, 0);
        for (var now = Monday.AddHours(6); now < Monday.AddDays(7); now = now.AddHours(6))
        {
            house.Server.Developer.SetClock(now);
            var before = seen;
            seen = await Top();
            var phase = seen.phases.Find(phase => phase.id == seen.phaseId)!;
            Assert.Equal((former.season.id + 1, now.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)now.DayOfWeek), (seen.season.id, phase.phaseNumber));
            if (now.Hour == 12)
            {
                var list = (await player.Get("spot/list_for_executive_vote")).As<SpotListForExecutiveVoteResponse>();
                (await player.Post("spot/executive_vote", ("season_spot_id", list.seasonSpots[votes++ % list.seasonSpots.Count].id))).Fine();
            }
            if (before.phaseId == seen.phaseId)
            {
                Assert.Equal(Owners(before), Owners(seen));
                continue;
            }
            phases.Add(before.phaseId);
            var ended = (await player.Get("season/schedule", ("phase_id", before.phaseId))).As<SeasonScheduleResponse>();
            Assert.Equal(seen.factionRankings.Select(row => (row.factionId, row.totalFlagCount)), ended.fixedFactionRankings.Select(row => (row.factionId, row.totalFlagCount)));
            // Whoever holds another spot than before has won a war for it.
            foreach (var (spot, owner) in Owners(seen).Where(pair => Owners(before)[pair.Key] != pair.Value))
            {
                Assert.Contains(ended.phaseWars, war => war.spot!.spotId == spot && war.winFactionId == owner);
                taken++;
            }
        }
        Assert.Equal((6, 7), (phases.Distinct().Count(), votes));
        Assert.InRange(taken, 6, 60);
        Assert.All(seen.factionRankings, row => Assert.True(row.totalFlagCount > 0));

        house.Server.Developer.SetClock(Monday.AddDays(7));
        var end = await Top();
        Assert.Equal((seen.season.id, Season.TermNumber.OffSeason, seen.season.id + 1), (end.season.id, end.phases.Find(phase => phase.id == end.phaseId)!.termNumber, end.nextSeason?.id));
        var last = (await player.Get("season/schedule", ("phase_id", seen.phaseId))).As<SeasonScheduleResponse>();
        Assert.Equal(last.fixedFactionRankings[0].factionId, end.factionRankings.Single(row => row.rank == 1).factionId);

        house.Server.Developer.SetClock(Monday.AddDays(7).AddHours(1));
        var next = await Top();
        Assert.Equal((seen.season.id + 1, null), (next.season.id, next.nextSeason));
        Assert.Equal(begin, Owners(next));
    }

    /// <summary>Nobody is awake in the hour between two seasons.</summary>
    [Fact]
    public async Task Whoever_took_part_in_a_season_hears_of_its_end_in_the_week_after()
    {
        using var house = new ServerHouse();
        using var player = await house.Player();
        async Task<FactionTopInfoResponse> Top(int days)
        {
            house.Server.Developer.SetClock(Monday.AddDays(days).AddHours(12));
            return (await player.Post("faction/top_info")).As<FactionTopInfoResponse>();
        }
        var season = (await Top(1)).season.id;
        var id = (await player.Info()).user.id;
        house.Server.Developer.Run(() => house.Server.World.Player(id).Ranks.MeritPoint = 120);
        Assert.Null((await Top(2)).endedSeason);
        for (var day = 8; day < 14; day += 5)
        {
            var ended = (await Top(day)).endedSeason!;
            Assert.Equal((season, season + 1, 120, 5), (ended.season.id, ended.nextSeason!.id, ended.userMeritPointRanking!.meritPoint, ended.factionRankings.Count));
            Assert.Equal(Season.TermNumber.OffSeason, ended.phases.Find(phase => phase.id == ended.phaseId)!.termNumber);
        }
        Assert.Null((await Top(15)).endedSeason);
    }

    static Dictionary<int, int?> Owners(FactionTopInfoResponse top) => top.seasonSpots.ToDictionary(spot => spot.spotId, spot => spot.ownerFactionId);
}
