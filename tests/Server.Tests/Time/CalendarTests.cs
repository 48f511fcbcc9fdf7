using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Server;
using Xunit;

namespace Server.Tests;

public class CalendarTests
{
    /// <summary>Five weeks in steps of ten minutes.</summary>
    [Fact]
    public void There_is_always_one_phase_and_a_next_war_period()
    {
        for (var now = new DateTime(2026, 12, 21); now < new DateTime(2027, 1, 25); now = now.AddMinutes(10))
        {
            var phases = FactionCalendar.Phases(now);
            var phase = phases.Single(phase => phase.startAt <= now && now <= phase.endAt);
            Assert.Equal(phase.id, FactionCalendar.Phase(now).id);
            Assert.Equal(phases.Select(other => other.phaseNumber).Order().Distinct(), phases.Select(other => other.phaseNumber));
            Assert.Equal(phases.Select(other => other.id).Order().Distinct(), phases.Select(other => other.id));

            var isOff = now.DayOfWeek == DayOfWeek.Monday && now.Hour == 0;
            Assert.Equal((isOff, isOff), (phase.termNumber == Season.TermNumber.OffSeason, FactionCalendar.NextSeason(now) != null));
            Assert.Equal(FactionCalendar.IsWarPeriod(now), phase.periodStartTimes.Exists(start => start <= now && now < start.AddMinutes(phase.periodMinutes)));
            var next = phases.SelectMany(other => other.periodStartTimes).First(start => start > now);
            Assert.InRange(next - now, TimeSpan.Zero, TimeSpan.FromMinutes(90));
            Assert.Equal(next, FactionCalendar.NextPeriod(now));
            // The client looks for tomorrow's first period in the phase that is open 24 hours from now.
            if (!isOff) Assert.Contains(phases, other => other.startAt <= now.AddDays(1) && now.AddDays(1) <= other.endAt);
        }
    }
}
