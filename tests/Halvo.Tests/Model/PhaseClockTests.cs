using System;
using System.Collections.Generic;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Model;

public sealed class PhaseClockTests
{
    static readonly DateTime day = new(2024, 5, 1);

    static readonly PhaseData phase = new()
    {
        startAt = day.AddHours(5),
        endAt = day.AddHours(29).AddSeconds(-1),
        termNumber = Season.TermNumber.Suppression,
        periodStartTimes = [day.AddHours(12), day.AddHours(20)],
        periodMinutes = 30,
    };

    /// <summary>What is open, from each moment on at which that changes.</summary>
    static readonly string[] timetable =
    [
        "04:30:00.0 spots leaders",
        "05:00:00.0 phase spots leaders",
        "12:00:00.0 phase war spots until 12:29:59",
        "12:30:00.0 phase spots leaders",
        "20:00:00.0 phase war spots until 20:29:59",
        "20:29:59.5 phase war until 20:29:59",
        "20:30:00.0 phase",
        "05:00:00.0 spots leaders",
    ];

    [Fact]
    public void WindowsOpenAndCloseToTheHalfSecond()
    {
        var changes = new List<string>();
        var before = "";
        for (var now = day.AddHours(4.5); now < day.AddHours(29.5); now = now.AddSeconds(0.5))
        {
            if (Open(now) is var open && open == before) continue;
            changes.Add($"{now:HH:mm:ss.f}{open}");
            before = open;
        }
        Assert.Equal(timetable, changes);
    }

    static string Open(DateTime now) => string.Concat(
        phase.IsOpen(now) ? " phase" : "",
        phase.IsOpenPeriod(now) ? " war" : "",
        phase.GetEnhanceSpotPeriod(now) == PhaseData.EnhanceSpotPeriod.InPeriod ? " spots" : "",
        phase.GetDevoteSpotPeriod(now) == PhaseData.DevoteSpotPeriod.InPeriod ? " leaders" : "",
        phase.GetCurrentWarPeriodEndAt(now) is { } end ? $" until {end:HH:mm:ss}" : "");
}
