using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>
/// Seasons, phases and war periods follow from the clock. A season is a week from Monday 01:00, a phase one day of it;
/// the hour before belongs to nobody. War periods begin at every full and half hour.
/// </summary>
static class FactionCalendar
{
    const int PeriodMinutes = 15, Days = 7;
    static readonly DateTime First = new(2024, 1, 1);
    static readonly TimeSpan Opening = TimeSpan.FromHours(1);

    public static DateTime SeasonStart(DateTime now)
    {
        var day = (now - Opening).Date;
        return day.AddDays(-(((int)day.DayOfWeek + 6) % Days)) + Opening;
    }

    public static SeasonData Season(DateTime now)
    {
        var start = SeasonStart(now);
        var id = (start.Date - First).Days / Days + 2;
        return new SeasonData { id = id, number = id, name = $"シーズン{id}", startAt = start };
    }

    /// <summary>Known only in the hour between two seasons.</summary>
    public static SeasonData? NextSeason(DateTime now) => IsOffSeason(now) ? Season(now.Date.AddHours(1)) : null;

    public static PhaseData Phase(DateTime now) => Phases(now).Find(phase => phase.startAt <= now && now <= phase.endAt)!;

    /// <summary>The phases of the season; from Sunday on also the first two days of the next, so that a next war period is always found.</summary>
    public static List<PhaseData> Phases(DateTime now)
    {
        var monday = SeasonStart(now).Date;
        var phases = Enumerable.Range(0, Days).Select(day => Day(monday.AddDays(day), day + 1, now)).ToList();
        if (now < monday.AddDays(Days - 1)) return phases;
        phases.Add(new PhaseData
        {
            id = phases[^1].id + 1,
            phaseNumber = Days + 1,
            termNumber = Models.Data.Season.TermNumber.OffSeason,
            startAt = monday.AddDays(Days),
            endAt = monday.AddDays(Days) + Opening - TimeSpan.FromSeconds(1),
            periodStartTimes = [],
        });
        phases.Add(Day(monday.AddDays(Days), Days + 2, now));
        phases.Add(Day(monday.AddDays(Days + 1), Days + 3, now));
        return phases;
    }

    /// <summary>The last second of a season.</summary>
    public static DateTime SeasonEnd(int id) => First.AddDays((id - 1) * Days) + Opening - TimeSpan.FromSeconds(1);

    /// <summary>The phase of the day before.</summary>
    public static int EndedPhase(DateTime now) => (now.Date - First).Days * 2 - 2;

    public static bool IsOffSeason(DateTime now) => now.DayOfWeek == DayOfWeek.Monday && now.TimeOfDay < Opening;

    public static bool IsWarPeriod(DateTime now) => !IsOffSeason(now) && now.Minute % 30 < PeriodMinutes;

    /// <summary>When the running war period is over.</summary>
    public static DateTime PeriodEnd(DateTime now) => now.Date.AddMinutes((int)now.TimeOfDay.TotalMinutes / 30 * 30 + PeriodMinutes);

    /// <summary>The start of the next war period, for reminders.</summary>
    public static DateTime NextPeriod(DateTime now)
    {
        var next = now.Date.AddMinutes(((int)now.TimeOfDay.TotalMinutes / 30 + 1) * 30);
        return IsOffSeason(next) ? next.Date + Opening : next;
    }

    static PhaseData Day(DateTime date, int number, DateTime now)
    {
        var (start, end) = (date.DayOfWeek == DayOfWeek.Monday ? date + Opening : date, date.AddDays(1).AddSeconds(-1));
        var periods = new List<DateTime>();
        for (var at = start; at < end; at = at.AddMinutes(30)) periods.Add(at);
        return new PhaseData
        {
            id = (date - First).Days * 2,
            phaseNumber = number,
            termNumber = date.DayOfWeek is DayOfWeek.Monday or DayOfWeek.Tuesday or DayOfWeek.Wednesday
                ? Models.Data.Season.TermNumber.Suppression
                : Models.Data.Season.TermNumber.Recapture,
            startAt = start,
            endAt = end,
            isClosedPhaseWar = end < now,
            canExecutiveVote = true,
            periodStartTimes = periods,
            periodMinutes = PeriodMinutes,
        };
    }
}
