using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A season of the arena is a calendar month; its battles end an hour before the month does.</summary>
static class ArenaCalendar
{
    public static int Id(DateTime now) => now.Year * 100 + now.Month;

    /// <param name="former">Of the season before.</param>
    public static int Id(DateTime now, bool former) => Id(former ? now.AddDays(-now.Day) : now);

    public static ArenaSeasonData Season(DateTime now)
    {
        var start = new DateTime(now.Year, now.Month, 1);
        return new ArenaSeasonData
        {
            id = Id(now),
            number = (now.Year - 2024) * 12 + now.Month,
            monthNumber = (sbyte)now.Month,
            startAt = start,
            battleEndAt = start.AddMonths(1).AddHours(-1).AddSeconds(-1),
        };
    }

    public static bool IsOver(DateTime now) => now > Season(now).battleEndAt;
}
