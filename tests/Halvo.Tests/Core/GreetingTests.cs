/*
 * Checks when an Occasion applies and how the next line of a character is drawn. The first test
 * moves the device clock hour by hour through a weekend, the second draws often enough to show
 * repeats. The draw remembers earlier picks between calls, so the order of calls matters.
 */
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
        // The 73 hours checked split into 12 on Friday, which count for neither, 48 on the weekend
        // and 13 on Monday, from 0 to 12 o'clock inclusive.
        Assert.Equal([(Occasion.Weekend, 48), (Occasion.Monday, 13)], days.CountBy(static day => day).Select(static day => (day.Key, day.Value)));
    }

    [Fact]
    public void Whoever_has_other_lines_says_most_of_them_before_one_comes_again()
    {
        var lines = Enumerable.Range(1, 6).Select(static id => new NpcWordsMasterData(7, $"{id}") { id = id, sceneName = "home" }).ToList();
        var said = Enumerable.Range(0, 60).Select(_ => NpcWordsMasterData.PickOther(lines).id).ToList();
        // Any five picks in a row differ, so with six lines each draw avoids the last four and has
        // two left to choose from.
        for (var i = 0; i + 5 <= said.Count; i++) Assert.Equal(5, said.Skip(i).Take(5).Distinct().Count());
        Assert.Equal(6, said.Distinct().Count());
        // A single line has to come back even right after it was said, as there is no other.
        Assert.Equal(lines[0], NpcWordsMasterData.PickOther([lines[0]]));
        Assert.Equal(lines[0], NpcWordsMasterData.PickOther([lines[0]]));
    }
}
