using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading.Tasks;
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

    [Fact]
    public void A_new_game_begins_at_the_time_it_is_given_and_goes_on_from_there()
    {
        var begin = new DateTime(2026, 12, 31, 23, 50, 0);
        using var house = new ServerHouse(options => options with { Begin = begin });
        Assert.InRange(house.Server.World.Clock.Now, begin, begin.AddMinutes(5));
        house.Server.Developer.MoveClock(TimeSpan.FromDays(1));
        house.Restart();
        Assert.InRange(house.Server.World.Clock.Now, begin.AddDays(1), begin.AddDays(1).AddMinutes(5));
    }

    /// <summary>Somebody looks in every hour for a month.</summary>
    [Fact]
    public async Task A_month_settles_every_day_once()
    {
        using var house = new ServerHouse();
        using var client = await house.Player();
        house.Server.Developer.SetClock(new DateTime(2030, 5, 1, 0, 5, 0));
        await client.Info();
        var (bonuses, settled) = (new List<DateTime>(), new List<int>());
        for (var hour = 0; hour < 31 * 24; hour++)
        {
            house.Server.Developer.StepClock(TimeSpan.FromHours(1));
            var home = (await client.Post("mypage", ("last_used_character_ids", Array.Empty<long>()))).As<MypageResponse>();
            if (home.loginBonusList[0].loginBonusCumulativeList.Exists(day => day.status == LoginBonus.AcquireStatus.Acquisition)) bonuses.Add(house.Server.World.Clock.Now);
            settled.AddRange(house.Server.World.WarHistory.Phases.Select(phase => phase.Id).Except(settled).ToList());
        }
        Assert.Equal(bonuses.Select(Clock.GameDay).Distinct().Count(), bonuses.Count);
        Assert.Equal(32, bonuses.Count);
        // A day's phase has every second number.
        Assert.Equal(Enumerable.Range(0, settled.Count).Select(i => settled[0] + 2 * i), settled);
        Assert.InRange(settled.Count, 31, 33);
        Assert.All(house.Server.World.WarMap.Spots.Where(spot => spot.SpotId % 10 == 0), home => Assert.Equal(home.SpotId / 10, home.OwnerFactionId));
    }
}
