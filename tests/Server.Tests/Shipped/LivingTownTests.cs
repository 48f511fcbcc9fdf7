using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
using Halvo.Models.Data;
using Halvo.Models.World;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

/// <summary>Whoever comes back finds something new: a round of twelve weeks, day by day.</summary>
public sealed class LivingTownTests
{
    [Fact]
    public async Task Every_week_brings_news_and_every_weekday_missions_worth_the_same()
    {
        using var house = new ServerHouse(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        var clock = house.Server.World.Clock;
        house.Server.Developer.MoveClock(clock.Now.Date.AddDays(1).AddHours(12) - clock.Now);
        var (read, sets) = (new HashSet<(DateTime, string)>(), new Dictionary<DayOfWeek, string>());
        var factions = house.Server.World.Master.Document.factions.Select(faction => faction.name).ToList();
        for (var (day, told) = (0, 0); day < 84; day++)
        {
            var daily = (await client.Post("user/mission/list")).As<UserMissionListResponse>().missions.FindAll(mission => mission.type == Mission.Type.Daily);
            Assert.Equal((6, 320), (daily.Count, daily.Sum(mission => mission.products.Where(gift => gift.productType == Product.Type.Stone).Sum(Bank.Quantity))));
            sets[clock.Now.DayOfWeek] = string.Join(',', daily.Select(mission => mission.title));

            var news = (await client.Get("news/list", ("category_type", 1), ("platform_type", 2))).As<NewsListResponse>().newsList;
            Assert.All(news, item => Assert.DoesNotContain("{", item.title + item.body));
            told += news.Count(item => read.Add((item.displayedAt, item.title)));
            if (day % 7 == 6)
            {
                Assert.True(told >= 2, $"{told} news in the week before {clock.Now}");
                // A town that began on a Sunday has fought no war before its first Monday.
                if (day > 7) Assert.Contains(news, item => item.displayedAt > clock.Now.AddDays(-7) && factions.TrueForAll(item.body.Contains));
                told = 0;
            }
            house.Server.Developer.MoveClock(TimeSpan.FromDays(1));
        }
        Assert.Equal(6, sets.Values.Distinct().Count());
    }

    /// <summary>A day in the chats, looked at every hour.</summary>
    [Fact]
    public async Task Nobody_repeats_what_still_stands_there_or_says_good_morning_at_night()
    {
        using var house = new ServerHouse(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        var (world, spoken) = (house.Server.World, 0);
        for (var hour = 0; hour < 24; hour++)
        {
            foreach (var (chat, kind) in new[] { ("faction_chat", WorldLineKind.FactionChat), ("team_chat", WorldLineKind.TeamChat), ("faction_executive_chat", WorldLineKind.ExecutiveChat) })
            {
                var posts = (await client.Get($"chat/{chat}/list")).As<ChatListCommonResponse>().chats;
                Assert.Equal(posts.Count, posts.Select(post => post.message).Distinct().Count());
                Assert.DoesNotContain(posts.Zip(posts.Skip(1)), pair => pair.First.senderId == pair.Second.senderId);
                Assert.All(posts, post =>
                {
                    var occasion = world.Master.World.lines.Find(line => line.kind == kind && line.text == post.message)!.occasion;
                    Assert.True(occasion is Occasion.Festival or Occasion.War or Occasion.AfterWar || occasion.IsAt(post.createdAt), $"{post.createdAt:HH:mm} {post.message}");
                });
                spoken += posts.Count;
            }
            house.Server.Developer.MoveClock(TimeSpan.FromHours(1));
        }
        Assert.True(spoken > 1000, $"a silent town: {spoken}");
    }

    [Fact]
    public async Task Short_news_of_the_war_bears_the_emblem_of_whom_it_is_about()
    {
        using var house = new ServerHouse(options => options with { OpenStart = true, ContentFolder = ShippedContent.Folder });
        using var client = await house.Player();
        house.Server.Developer.SetClock(Halvo.Server.Stage.War);
        var factions = house.Server.World.Master.Document.factions;
        var about = new HashSet<int?>();
        for (var i = 0; i < 12; i++)
        {
            foreach (var news in (await client.Get("faction/quick_announcement_list")).As<FactionQuickAnnouncementListResponse>().quickAnnouncements)
            {
                var named = factions.Where(faction => news.body.Contains(faction.name)).MinBy(faction => news.body.IndexOf(faction.name, StringComparison.Ordinal))!;
                Assert.True(named.id == news.factionId, $"{news.body} bears the emblem of {news.factionId}");
                about.Add(news.factionId);
            }
            house.Server.Developer.MoveClock(TimeSpan.FromSeconds(600));
        }
        Assert.True(about.Count > 1, "only one faction is ever told of");
    }
}
