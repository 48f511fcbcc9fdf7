using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;
using Xunit;

namespace Server.Tests;

public sealed class FestivalTests
{
    static readonly DateTime First = new(2026, 11, 30);

    sealed class Dates
    {
        public DateTime newsAt { get; set; } = ContentWeek.FestivalNews;
        public DateTime startAt { get; set; } = ContentWeek.FestivalStart;
        public DateTime endAt { get; set; } = ContentWeek.FestivalEnd;
        public DateTime inRound { get; set; } = ContentWeek.Round.AddDays(7);
    }

    static IEnumerable<DateTime> Weeks(int count) => Enumerable.Range(0, count).Select(week => First.AddDays(7 * week));

    /// <summary>What a player has been told of its end holds, however many weeks pass until then; then there are some days without.</summary>
    [Fact]
    public void FestivalsKeepTheirDatesAndLeaveAPauseBetweenThem()
    {
        var all = Weeks(24).Select(monday =>
        {
            var dates = new Dates();
            ContentWeek.Move(dates, monday);
            Assert.InRange(monday, dates.newsAt, dates.endAt);
            return dates;
        }).ToList();
        var festivals = all.DistinctBy(dates => dates.endAt).ToList();
        Assert.All(festivals, festival => Assert.Single(all.Where(dates => dates.endAt == festival.endAt).DistinctBy(dates => dates.startAt)));
        Assert.All(festivals.Zip(festivals.Skip(1)), static pair =>
        {
            Assert.Equal(TimeSpan.FromDays(21), pair.Second.endAt - pair.First.endAt);
            Assert.InRange(pair.Second.startAt - pair.First.endAt, TimeSpan.FromDays(4), TimeSpan.FromDays(5));
        });
        Assert.Equal(TimeSpan.FromDays(ContentWeek.RoundDays), all[^1].inRound - all[11].inRound);
    }

    [Fact]
    public void FourFestivalsTakeTurnsAndNoNewsComeFromTheFuture()
    {
        var names = Weeks(24).Select(monday =>
        {
            var document = new ClientDataJsonResponse { eventMasters = [new EventMasterData { id = 1, name = "" }] };
            var world = new WorldDocument
            {
                eventPages = [.. Enumerable.Range(0, 5).Select(static turn => new EventPageRules { eventMasterId = turn == 0 ? 2 : 1, turn = turn, name = turn == 0 ? "" : $"{turn}" })],
                news = [.. Enumerable.Range(0, 12).Select(static week => new NewsData { displayedAt = ContentWeek.Round.AddDays(7 * week) })],
            };
            ContentWeek.Move(world, monday);
            ContentWeek.SetTurn(document, world, monday);
            Assert.Equal(2, world.eventPages.Count);
            Assert.All(world.news, news => Assert.InRange(news.displayedAt, monday.AddDays(-77), monday));
            return document.eventMasters[0].name;
        }).ToList();
        Assert.Equal(4, names.Distinct().Count());
        Assert.Equal(names.Take(12), names.Skip(12));
        Assert.Equal(8, Enumerable.Range(1, 23).Count(week => names[week] != names[week - 1]) + 1);
    }

    /// <summary>The mark of a new story shows at each of them, also when the round begins again.</summary>
    [Fact]
    public void EachFestivalIsNewToWhoeverPlayedTheOneBefore()
    {
        for (var festival = 1; festival <= 8; festival++)
        {
            List<EventStoryEpisodeMasterData> rows = [.. Enumerable.Range(0, 4).Select(static turn => new EventStoryEpisodeMasterData { startAt = ContentWeek.Round.AddDays(21 * turn + 4) })];
            var monday = First.AddDays(21 * festival + 7);
            ContentWeek.Move(rows, monday);
            var turn = ContentWeek.WeekOfRound(monday) / 3;
            Assert.True(rows[turn].IsLaterThan(rows[(turn + 3) % 4], monday));
        }
    }
}
