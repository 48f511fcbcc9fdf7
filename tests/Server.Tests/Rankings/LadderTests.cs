using System;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class LadderTests
{
    /// <summary>Places as letter, step and stars; w and l are battles won and lost, c a won challenge.</summary>
    [Theory]
    [InlineData("E50", "w", "E40")]
    [InlineData("E50", "lll", "E50")]
    [InlineData("E30", "ww", "E20")]
    [InlineData("E10", "www", "D52")]
    [InlineData("D50", "l", "E11")]
    [InlineData("D41", "wlwl", "D41")]
    [InlineData("D40", "l", "D52")]
    [InlineData("D50", "c", "D52")]
    [InlineData("A14", "w", "S")]
    public async Task Arena(string before, string battles, string after)
    {
        using var house = new ServerHouse(options => options with { ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        var place = house.Server.Developer.Run(() =>
        {
            var (world, player) = (house.Server.World, house.Server.World.Player(1001));
            player.Ranks.Arena = new ArenaStanding { Code = Enum.Parse<User.ArenaRankCode>("Rank" + before[0]), No = before[1] - '0', Stars = before[2] - '0' };
            foreach (var battle in battles)
            {
                var ladder = new ArenaLadder(world, player, world.Clock.Now);
                if (battle == 'l') ladder.Lose();
                else ladder.Win(battle == 'c' ? 1 : 0);
            }
            var standing = player.Ranks.Arena;
            return $"{standing.Code.ToString()[^1]}{standing.No}{(standing.No == null ? "" : standing.Stars)}";
        });
        Assert.Equal(after, place);
        var mails = (await client.Get("user/mail/list", ("category_type", 2), ("filter_type", 1))).As<UserMailListResponse>().mailList;
        Assert.Equal(before[0] == after[0] || battles.Contains('l') ? 0 : 1, mails.Count(mail => mail.subject == "アリーナランク昇格"));
    }

    /// <summary>The list of the last season is the one by which rewards were given, and not this season's.</summary>
    [Fact]
    public async Task Arena_of_the_last_season()
    {
        using var house = new ServerHouse(options => options with { ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        async Task<(long, int, User.ArenaRankCode?)[]> Top(bool former) =>
            [.. (await client.Get("arena/ranking/top", ("ranking_season_type", former ? 2 : 1))).As<ArenaRankingResponse>().arenaRankingList.Select(row => (row.userId, row.score, row.arenaRank?.rankCode))];

        house.Server.Developer.SetClock(new DateTime(2030, 5, 15, 12, 0, 0));
        await client.Get("arena/top_info");
        house.Server.Developer.Run(() => house.Server.World.Player(1001).Ranks.Arena = new ArenaStanding { Code = User.ArenaRankCode.RankS, No = null, Score = 1500, Wins = 9 });
        var may = await Top(former: false);
        Assert.Equal((1001, 1500, User.ArenaRankCode.RankS), may[0]);

        house.Server.Developer.SetClock(new DateTime(2030, 6, 15, 12, 0, 0));
        await client.Get("arena/top_info");
        Assert.Equal(may, await Top(former: true));
        Assert.NotEqual(may.Skip(1), await Top(former: false));
    }

    /// <summary>His score has another place in each of the two seasons that have ended.</summary>
    [Fact]
    public async Task Whoever_was_away_for_a_whole_season_gets_the_reward_of_the_place_that_he_is_shown()
    {
        using var house = new ServerHouse(options => options with { ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 15, 12, 0, 0));
        await client.Get("arena/top_info");
        house.Server.Developer.Run(() => house.Server.World.Player(1001).Ranks.Arena = new ArenaStanding { Code = User.ArenaRankCode.RankS, No = null, Score = 1360, Wins = 9 });
        house.Server.Developer.SetClock(new DateTime(2030, 7, 15, 12, 0, 0));
        Assert.Equal(1, (await client.Get("arena/top_info")).As<ArenaTopInfoResponse>().fixedUserArenaRank?.rankOfRanking);
        var gifts = (await client.Get("user/gift/list")).As<UserGiftListResponse>().userGifts;
        Assert.Contains(gifts, gift => gift is { productType: Product.Type.Stone, productNumber: 1000 });
    }

    [Fact]
    public async Task Faction_war()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        var ranks = house.Server.Developer.Run(() =>
        {
            var (world, player) = (house.Server.World, house.Server.World.Player(1001));
            foreach (var result in new[] { Battle.ResultType.Lose, Battle.ResultType.Win, Battle.ResultType.Win, Battle.ResultType.Win, Battle.ResultType.Win, Battle.ResultType.Win, Battle.ResultType.Draw })
                new FactionLadder(world, player, world.Clock.Now).Move(result);
            return player.Ranks;
        });
        Assert.Equal((5, 105, 11), (ranks.SeasonWins, ranks.BattleClassScore, ranks.BattleClass));
    }
}
