using System;
using System.Linq;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class ArenaSeasonRewardsTests
{
    [Fact]
    public void The_running_month_and_the_one_before_have_rewards_on_every_day()
    {
        var begin = new DateTime(2026, 11, 30);
        for (var monday = begin; monday < begin.AddYears(1); monday = monday.AddDays(7))
        {
            var document = Library.Read(ShippedContent.Folder, monday).Document;
            foreach (var day in Enumerable.Range(0, 7).Select(day => monday.AddDays(day)))
                foreach (var season in new[] { ArenaCalendar.Id(day), ArenaCalendar.Id(day.AddMonths(-1)) })
                {
                    var sections = document.arenaRankRewardSections.FindAll(row => row.arenaSeasonId == season);
                    Assert.True(sections.Count > 0 && sections.TrueForAll(section => document.arenaRankRewardSectionProducts.Exists(row => row.sectionId == section.id)), $"{day:d}: season {season}");
                    Assert.Distinct(sections.Select(static section => (section.rankCode, section.lowestRank)));
                }
        }
    }
}
