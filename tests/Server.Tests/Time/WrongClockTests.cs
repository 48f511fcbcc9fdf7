using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>Clocks are wrong, and are set right again. Festivals end, and come again.</summary>
public sealed class WrongClockTests : IDisposable
{
    /// <summary>A Wednesday in the second week of a festival.</summary>
    static readonly DateTime Today = new(2026, 12, 30, 12, 0, 0);

    readonly ServerHouse house = new(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });

    World World => house.Server.World;

    public void Dispose() => house.Dispose();

    async Task<PlainClient> Begin()
    {
        house.Server.Developer.SetClock(Today);
        return await house.Player();
    }

    static async Task<List<LoginBonusData>> Home(PlainClient client) =>
        (await client.Post("mypage", ("last_used_character_ids", Array.Empty<long>()))).As<MypageResponse>().loginBonusList;

    static async Task<bool> HasBonus(PlainClient client) =>
        (await Home(client)).Single(series => series.type == LoginBonus.Type.Normal).loginBonusCumulativeList.Exists(day => day.status == LoginBonus.AcquireStatus.Acquisition);

    [Fact]
    public async Task Every_day_has_its_login_bonus_once_in_whatever_order_the_days_come()
    {
        using var client = await Begin();
        var rewarded = new List<int>();
        foreach (var day in new[] { 0, 1, 0, 30, 1, 2, 0, 3, 30, 31, -1 })
        {
            house.Server.Developer.SetClock(Today.AddDays(day));
            if (await HasBonus(client)) rewarded.Add(day);
        }
        Assert.Equal([0, 1, 30, 2, 3, 31, -1], rewarded);
    }

    /// <summary>The missions of a day are there on that day, and pay once, though the clock was ahead or behind meanwhile.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(1)]
    [InlineData(-2)]
    public async Task A_clock_that_was_wrong_costs_no_missions_and_pays_none_twice(int days)
    {
        using var client = await Begin();
        var daily = await Daily();
        Assert.NotEmpty(daily);
        house.Server.Developer.SetClock(Today.AddDays(days));
        await Daily();
        house.Server.Developer.SetClock(Today.AddMinutes(5));
        Assert.Equal(daily, await Daily());

        foreach (var mission in daily) house.Server.Developer.Count(World.Master.Missions[mission].counter, World.Master.Missions[mission].mission.value);
        (await client.Post("user/mission/multi_receive_reward")).Fine();
        var left = await Daily();
        Assert.Empty(left.Intersect(daily));
        house.Server.Developer.SetClock(Today.AddDays(days));
        await Daily();
        house.Server.Developer.SetClock(Today.AddMinutes(10));
        Assert.Equal(left, await Daily());
        house.Server.Developer.SetClock(Today.AddDays(1));
        Assert.Equal(daily.Count, (await Daily()).Count);

        async Task<List<int>> Daily() => (await client.Post("user/mission/list")).As<UserMissionListResponse>().missions
            .Where(mission => mission.type == Mission.Type.Daily).Select(mission => mission.id).Order().ToList();
    }

    [Fact]
    public async Task A_festival_that_comes_again_brings_everything_again()
    {
        using var client = await Begin();
        var (master, developer, me) = (World.Master, house.Server.Developer, (await client.Info()).user.id);
        var collection = master.Collections.All.First(row => row.startAt != ContentWeek.Ever);
        var incentive = master.Incentives.All.First(row => row.collectionId == collection.id && row.exchangeLimitedCount >= 1);
        var pack = master.MarketItems.All.Single(item => item.isCampaign && item.startAt != ContentWeek.Ever);
        var night = master.Document.eventStoryEpisodeMasters.Single(row => row.difficultyType == Story.DifficultyType.Expert);
        var first = master.Document.eventStoryMasters.First(row => row.eventStoryEpisodeMasterId == night.id);
        Task<PlainClient.Answer> Exchange() => client.Post("user/collection/exchange", ("collection_incentive_id", incentive.id), ("exchange_count", incentive.exchangeLimitedCount));
        int Remaining() => developer.Run(() => World.Player(me).Record.Used(Limits.Campaign(pack.id), Halvo.Server.Term.Start(World.Master.MarketItems[pack.id])));
        bool Clear() => developer.Run(() => new Stories(World, World.Player(me), World.Clock.Now).Clear(World.Master.Scenarios.Find(StoryKind.Event, first.id)!, second: false, third: false).First);

        await Home(client);
        for (var festival = 0; festival < 3; festival++)
        {
            developer.SetClock(Today.AddDays(21 * festival + 1));
            developer.Give(new Prize(Product.Type.Item, collection.itemId, incentive.requiredAmount * incentive.exchangeLimitedCount * 2));
            Assert.Equal(1, Stamps(await Home(client)));
            developer.SetClock(Today.AddDays(21 * festival + 2));
            Assert.Equal(2, Stamps(await Home(client)));
            (await Exchange()).Fine();
            Assert.Equal(1101, (await Exchange()).Error);
            Assert.Equal(0, Remaining());
            (await client.Post("market/purchase_googleplay", client.Receipt($"order-{festival}", pack.productIdentifier))).Fine();
            Assert.Equal(1, Remaining());
            Assert.Equal((true, false), (Clear(), Clear()));
        }

        static int Stamps(List<LoginBonusData> home) => home.Single(series => series.type == LoginBonus.Type.Event).loginBonusCumulativeList.Count(day => day.status != LoginBonus.AcquireStatus.Unacquired);
    }

    [Fact]
    public async Task Every_festival_begins_with_a_story_of_its_own_until_the_first_one_comes_again()
    {
        using var client = await Begin();
        var me = (await client.Info()).user.id;
        var openings = new List<int>();
        for (var festival = 0; festival < 5; festival++)
        {
            house.Server.Developer.SetClock(Today.AddDays(21 * festival));
            await Home(client);
            house.Server.Developer.Run(() =>
            {
                var stories = new Stories(World, World.Player(me), World.Clock.Now);
                var episodes = stories.EventEpisodes().OrderBy(row => row.episodeNumber).ToList();
                Assert.Equal([1, 2, 3, 4, 5], episodes.Select(row => row.episodeNumber));
                var opening = stories.LastUnlocked(StoryKind.Event, episodes[0].id)!;
                Assert.True(stories.Clear(opening, second: false, third: false).First);
                openings.Add(opening.Row.adventureScriptId!.Value);
                return true;
            });
        }
        Assert.Equal(4, openings.Distinct().Count());
        Assert.Equal(openings[0], openings[4]);
    }

    /// <summary>What waits for somebody is there again when the clock is right, however often the game was started and played meanwhile.</summary>
    [Fact]
    public async Task A_clock_that_is_ahead_at_several_starts_throws_nothing_away()
    {
        using var client = await Begin();
        var me = (await client.Info()).user.id;
        var waiting = Waiting();
        Assert.DoesNotContain(0, waiting);
        house.Server.Developer.SetClock(Today.AddYears(1));
        for (var start = 0; start < 3; start++)
        {
            house.Restart();
            house.Server.Developer.Run(World.LobbyClock.Run);
        }
        house.Server.Developer.SetClock(Today.AddMinutes(5));
        Assert.Equal(waiting, Waiting());

        int[] Waiting() => house.Server.Developer.Run(() => new[] { EntryKind.Gift, EntryKind.FriendRequest }.Select(kind => World.Entries.Count(me, kind, World.Clock.Now)).ToArray());
    }

    /// <summary>While the clock is ahead others talk, wish, give and are asked for something. They go on when it is right, not when it is as late again.</summary>
    [Fact]
    public async Task Nobody_waits_for_a_day_that_was_a_mistake()
    {
        using var client = await Begin();
        var developer = house.Server.Developer;
        const int Stranger = 59;
        developer.SetClock(Today.AddYears(1));
        var mistaken = await Newest();
        (await client.Post("friend/request", ("target_user_id", Stranger))).Fine();
        developer.Leave((await client.Info()).user.id);
        (await client.Post("team/create", ("team_name", "早とちり"), ("is_private", true))).Fine();
        developer.SetClock(Today.AddMinutes(5));
        await Newest();
        developer.SetClock(Today.AddMinutes(30));
        var right = await Newest();
        Assert.All(mistaken.Zip(right), pair => Assert.True(pair.First < pair.Second, string.Join(" ", mistaken.Concat(right))));
        Assert.Contains((await client.Get("friend/list")).As<FriendListResponse>().friends, friend => friend.user.id == Stranger);
        var askers = await client.Get("team/join_request/list", ("page", null), ("sort_order", 2), ("sort_column", 2));
        Assert.Equal(3, askers.As<TeamJoinRequestListResponse>().teamJoinRequests.Count);
        Assert.All(await Posts(), post => Assert.InRange(post.createdAt, Today.AddDays(-1), Today.AddMinutes(30)));

        async Task<List<ChatData>> Posts() => (await client.Get("chat/faction_chat/list")).As<ChatListCommonResponse>().chats;
        async Task<long[]> Newest() => [(await Posts())[0].id, (await client.Get("user/collection/wish/list")).As<UserCollectionWishListResponse>().wishList[0].id, Rubies()];
        int Rubies() => developer.Run(() => new Bonds(World, World.Clock.Now).Of(World.Society.Teams[0]).Sum(bond => bond.totalDevoteRuby));
    }

    /// <summary>An empty battery takes a clock back to the year in which the machine was made.</summary>
    [Theory]
    [InlineData(1970)]
    [InlineData(2015)]
    [InlineData(2023)]
    public async Task A_clock_from_long_ago_keeps_nobody_out(int year)
    {
        using var client = await Begin();
        house.Server.Developer.SetClock(new DateTime(year, 6, 1, 12, 0, 0));
        await Home(client);
        (await client.Post("faction/top_info")).Fine();
        Assert.Equal((6, 1, 12), (World.Clock.Now.Month, World.Clock.Now.Day, World.Clock.Now.Hour));
        house.Server.Developer.SetClock(Today.AddDays(1));
        Assert.True(await HasBonus(client));
    }
}
