using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Core;

public sealed class GreetingTests : HostTest
{
    /// <summary>From Friday noon to Monday noon there is always exactly one time of the day.</summary>
    [Fact]
    public void Every_hour_has_its_greeting()
    {
        var days = new List<Occasion>();
        for (var moment = new DateTime(2026, 1, 2, 12, 0, 0); moment < new DateTime(2026, 1, 5, 13, 0, 0); moment = moment.AddHours(1))
        {
            DateTimeUtil.DeviceClock = () => moment;
            Assert.Single(new[] { Occasion.Morning, Occasion.Day, Occasion.Evening, Occasion.Night }, static time => time.IsNow());
            foreach (var day in new[] { Occasion.Monday, Occasion.Weekend })
                if (day.IsNow()) days.Add(day);
        }
        Assert.Equal([(Occasion.Weekend, 48), (Occasion.Monday, 13)], days.CountBy(static day => day).Select(static day => (day.Key, day.Value)));
    }

    [Fact]
    public void Whoever_has_other_lines_says_all_of_them_before_he_begins_again()
    {
        var lines = Enumerable.Range(1, 4).Select(static id => new NpcWordsMasterData(7, $"{id}") { id = id, sceneName = "home" }).ToList();
        var said = Enumerable.Range(0, 12).Select(_ => NpcWordsMasterData.PickOther(lines).id).ToList();
        Assert.All(said.Chunk(4), static round => Assert.Equal(4, round.Distinct().Count()));
        Assert.DoesNotContain(said.Zip(said.Skip(1)), static pair => pair.First == pair.Second);
        Assert.Equal(lines[0], NpcWordsMasterData.PickOther([lines[0]]));
        Assert.Equal(lines[0], NpcWordsMasterData.PickOther([lines[0]]));
    }
}
