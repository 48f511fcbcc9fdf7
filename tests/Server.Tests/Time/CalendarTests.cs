using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class CalendarTests
{
    /// <summary>Five weeks in steps of ten minutes, asked with the rules of the client.</summary>
    [Fact]
    public void There_is_always_a_phase_and_a_next_war_period()
    {
        for (var now = new DateTime(2026, 12, 21); now < new DateTime(2027, 1, 25); now = now.AddMinutes(10))
        {
            var (phase, phases) = (FactionCalendar.Phase(now), FactionCalendar.Phases(now));
            Assert.Same(phases.Single(other => other.id == phase.id), phases.Single(other => other.IsOpen(now)));
            Assert.Equal(phases.Count, phases.Select(other => other.id).Distinct().Count());
            Assert.Equal(phase.termNumber == Season.TermNumber.OffSeason, FactionCalendar.IsOffSeason(now));
            Assert.Equal(FactionCalendar.IsOffSeason(now), FactionCalendar.NextSeason(now) != null);
            Assert.Equal(phase.IsOpenPeriod(now), FactionCalendar.IsWarPeriod(now));
            var next = phase.GetNextPeriodStartAt(phases, now);
            Assert.True(next >= now, $"{now}: {next}");
            if (phase.termNumber == Season.TermNumber.OffSeason) continue;
            Assert.True(next - now <= TimeSpan.FromMinutes(90), $"{now}: {next}");
            phase.GetEnhanceSpotPeriod(now);
            Assert.Equal(now.Hour < 23, phase.IsInFactionExecutiveVote(now));
        }
    }
}
