using System;
using System.Linq;
using System.Threading.Tasks;
using Engine;
using Halvo.Models.Data;
using Xunit;

namespace Server.Tests;

public class FactionCallTests
{
    /// <summary>In a war period.</summary>
    static readonly DateTime Tuesday = new(2030, 5, 14, 15, 5, 0);

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task Rubies_raise_spots_and_please_leaders(bool open)
    {
        using var player = await CheckedPlayer.Begin(open);
        player.House.Server.Developer.SetClock(Tuesday);
        var top = (await player.Post("faction/top_info")).As<FactionTopInfoResponse>();
        // The paper is out even before any war has ended.
        Assert.NotEmpty(top.newsList);
        var own = (await player.Client.Info()).user.factionId;
        var fought = top.phaseWarsForMapList.SelectMany(faction => faction.phaseWars).Select(war => war.spot.spotId).ToHashSet();
        var spot = top.seasonSpots.First(spot => spot.ownerFactionId == own && !fought.Contains(spot.spotId));

        var raised = (await player.Post("spot/enhance", ("season_spot_id", spot.id), ("ruby", 45))).As<SpotEnhanceResponse>();
        Assert.Equal((2, 4, 45, 55, 45), (raised.seasonSpot.level, raised.seasonSpot.flagCount, raised.seasonSpot.totalGotRuby, raised.rubySpotEnhanceRemainingCount, raised.userMeritPointRanking.meritPoint));
        // A spot takes only what its highest level asks for.
        raised = (await player.Post("spot/enhance", ("season_spot_id", spot.id), ("ruby", 50))).As<SpotEnhanceResponse>();
        Assert.Equal((3, 70, 430), (raised.seasonSpot.level, raised.seasonSpot.totalGotRuby, raised.rubyHavingAmount));
        async Task<int> Refusal(int id, int ruby) => (await player.Client.Post("spot/enhance", ("season_spot_id", id), ("ruby", ruby))).Error;
        Assert.Equal((15008, 1003, 1003), (await Refusal(spot.id, 1), await Refusal(spot.id, -5), await Refusal(999, 1)));
        Assert.Equal((15007, 15007), (await Refusal(fought.First(), 1), await Refusal(top.seasonSpots.First(other => other.ownerFactionId != own).id, 1)));

        Assert.Equal(0, (await player.Post("devote/info")).As<DevoteInfoResponse>().userNpcBonds.Single().totalDevoteRuby);
        async Task<int> Gifts() => (await player.Client.Get("user/gift/list", ("page", 0), ("sort_order", 1), ("sort_type", 1))).As<UserGiftListResponse>().pager.totalEntries;
        var gifts = await Gifts();
        var given = (await player.Post("devote", ("npc_id", 1), ("ruby", 100))).As<DevoteResponse>();
        Assert.Equal((100, 330, 170, gifts + 2), (given.userNpcBonds.Single().totalDevoteRuby, given.rubyHavingAmount, given.userMeritPointRanking.meritPoint, await Gifts()));
        if (open)
        {
            // The team's gauge is full: in half a minute scores rise for five.
            Assert.Equal(Devote.BondBoostStatus.Waiting, given.teamNpcBonds.Single().bondBoostStatus);
            player.Wait(31);
            Assert.All((await player.Post("faction/top_info")).As<FactionTopInfoResponse>().phaseWars, war => Assert.Equal(20, war.teamNpcBond!.scoreBonusRate));
            player.Wait(300);
        }
        Assert.All((await player.Post("devote/info")).As<DevoteInfoResponse>().teamNpcBonds, bond => Assert.Equal(Devote.BondBoostStatus.Prepare, bond.bondBoostStatus));
        Assert.Equal(1101, (await player.Client.Post("devote", ("npc_id", 1), ("ruby", 331))).Error);
        player.House.Server.Developer.SetClock(Halvo.Server.Stage.OffSeason);
        Assert.Equal((18001, 15007), ((await player.Client.Post("devote", ("npc_id", 1), ("ruby", 1))).Error, await Refusal(spot.id, 1)));
    }

    [Theory]
    [InlineData(5, 5.5)]
    // Too little is left of the war, or none is running.
    [InlineData(11, 30), InlineData(20, 30), InlineData(29.75, 30.25)]
    public async Task The_whole_boost_falls_into_a_war(double minute, double expected)
    {
        using var player = await CheckedPlayer.Begin(open: true);
        player.House.Server.Developer.SetClock(Tuesday.Date.AddHours(15).AddMinutes(minute));
        var start = (await player.Post("devote", ("npc_id", 1), ("ruby", 100))).As<DevoteResponse>().teamNpcBonds.Single().bondBoostStartAt!.Value;
        Assert.InRange((start - Tuesday.Date.AddHours(15)).TotalMinutes, expected - 0.1, expected + 0.1);
        player.Wait((int)(start - Tuesday.Date.AddHours(15).AddMinutes(minute)).TotalSeconds + 60);
        Assert.Equal(Devote.BondBoostStatus.OnBoost, (await player.Post("devote/info")).As<DevoteInfoResponse>().teamNpcBonds.Single().bondBoostStatus);
    }

    [Fact]
    public async Task Votes_choose_the_next_spot_and_a_day_is_settled_once()
    {
        using var player = await CheckedPlayer.Begin();
        player.House.Server.Developer.SetClock(Tuesday);
        var own = (await player.Client.Info()).user.factionId;
        var list = (await player.Get("spot/list_for_executive_vote")).As<SpotListForExecutiveVoteResponse>();
        Assert.All(list.seasonSpots, spot => Assert.NotEqual(own, spot.ownerFactionId));
        var wanted = list.seasonSpots.Where(spot => !spot.isPossibilityOfInvalidVotes).MaxBy(spot => spot.numberOfVotes)!;
        await player.Post("spot/executive_vote", ("season_spot_id", wanted.id));
        Assert.Equal(1101, (await player.Client.Post("spot/executive_vote", ("season_spot_id", wanted.id))).Error);
        var seen = (await player.Post("spot/info_for_chat", ("spot_id", wanted.spotId))).As<SpotInfoForChatResponse>();
        Assert.Equal((wanted.numberOfVotes + 1, true, 2), (seen.seasonSpot.numberOfVotes, seen.isFactionExecutiveVoted, seen.factionExecutiveVoteRemainingCount));
        player.House.Server.Developer.SetClock(Tuesday.Date.AddHours(23));
        Assert.Equal(1101, (await player.Client.Get("spot/list_for_executive_vote")).Error);
        // Four more executives are of the same mind: nobody else has as many votes.
        player.House.Server.Developer.Run(() =>
        {
            var votes = player.House.Server.World.WarMap.Votes;
            votes.AddRange(Enumerable.Repeat(votes[0], 4));
            return votes.Count;
        });

        async Task<FactionTopInfoResponse> Top() => (await player.Post("faction/top_info")).As<FactionTopInfoResponse>();
        async Task<SeasonScheduleResponse> Schedule(int phase) => (await player.Get("season/schedule", ("phase_id", phase))).As<SeasonScheduleResponse>();
        var before = await Top();
        Assert.All((await Schedule(before.phaseId)).phaseWars, war => Assert.Null(war.winFactionId));
        player.House.Server.Developer.SetClock(Tuesday.AddDays(1));
        var (after, ended) = (await Top(), await Schedule(before.phaseId));
        Assert.Equal((10, 5), (ended.phaseWars.Count, ended.fixedFactionRankings.Count));
        var taken = ended.phaseWars.Where(war => war.winFactionId != war.defenseFactionId).ToLookup(war => war.spot!.spotId, war => war.winFactionId);
        Assert.NotEmpty(taken);
        foreach (var (old, spot) in before.seasonSpots.Zip(after.seasonSpots))
            Assert.Contains(spot.ownerFactionId, taken.Contains(spot.spotId) && spot.spotId % 10 != 0 ? taken[spot.spotId] : [old.ownerFactionId]);
        Assert.Equal(Json.Write(after.seasonSpots), Json.Write((await Top()).seasonSpots));
        Assert.Contains(after.phaseWars, war => war.spot.spotId == wanted.spotId);

        foreach (var path in new[] { "faction/quick_announcement_list", "season/info", "arena/top_info" }) await player.Get(path);
        Assert.Equal(3, (await player.Get("arena/rental_character_info")).As<ArenaRentalCharacterInfoResponse>().rentalCharacterInfoList.Count);
        await player.Get("spot/info", ("spot_id", wanted.spotId));
        await player.Post("faction/transfer_top_info");
        await player.Post("faction/transfer_execute", ("target_faction_id", own % 5 + 1));
        var moved = await player.Client.Info();
        Assert.Equal((own % 5 + 1, null), (moved.user.factionId, moved.team));
    }

    [Fact]
    public async Task Rewards_of_a_place_come_once_when_its_season_ends()
    {
        using var player = await CheckedPlayer.Begin();
        var (developer, world) = (player.House.Server.Developer, player.House.Server.World);
        developer.SetClock(Tuesday);
        var me = (await player.Client.Info()).user.id;
        async Task<int> Gifts() => (await player.Client.Get("user/gift/list", ("page", 0), ("sort_order", 1), ("sort_type", 1))).As<UserGiftListResponse>().pager.totalEntries;
        await player.Post("devote", ("npc_id", 1), ("ruby", 10));
        developer.Run(() => world.Player(me).Ranks.WeekScore = 1_000_000);
        var before = await Gifts();
        developer.SetClock(Tuesday.AddDays(7));
        Assert.Equal(before + 2, await Gifts());
        Assert.Equal(before + 2, await Gifts());
        Assert.Equal(1, (await player.Post("faction/top_info")).As<FactionTopInfoResponse>().weeklyScoreRankingOfLastWeek!.rank);
        Assert.Equal((0, 0), (world.Player(me).Ranks.MeritPoint, world.Player(me).Ranks.WeekScore));
    }
}
