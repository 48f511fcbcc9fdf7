using System;
using System.Linq;
using Halvo.Models.World;
using Xunit;

namespace Server.Tests;

public sealed class FestivalTests
{
    sealed class Dates
    {
        public DateTime startAt { get; set; } = ContentWeek.FestivalStart;
        public DateTime endAt { get; set; } = ContentWeek.FestivalEnd;
    }

    /// <summary>What a player has been told of its end holds, however many weeks pass until then.</summary>
    [Fact]
    public void TheEndStaysWhereItIsAndTheNextFestivalFollows()
    {
        var weeks = Enumerable.Range(0, 12).Select(week => new DateTime(2026, 11, 30).AddDays(7 * week)).Select(monday =>
        {
            var dates = new Dates();
            ContentWeek.Move(dates, monday);
            Assert.InRange(monday, dates.startAt, dates.endAt.AddDays(-6));
            return dates;
        }).ToList();
        var ends = weeks.Select(dates => dates.endAt).Distinct().ToList();
        Assert.All(ends.Zip(ends.Skip(1)), static pair => Assert.Equal(TimeSpan.FromDays(21), pair.Second - pair.First));
    }
}
