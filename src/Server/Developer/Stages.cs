using System;

namespace Halvo.Server;

static class Stages
{
    public static DateTime Next(Stage stage, DateTime now)
    {
        // The calendar is made of whole minutes but for two moments, which lie seconds beside one.
        var at = now.AddSeconds(60 - now.Second);
        while (!Is(stage, at)) at = at.AddMinutes(1);
        return stage == Stage.PhaseEnd ? at.AddSeconds(50) : at;
    }

    static bool Is(Stage stage, DateTime at) => stage switch
    {
        Stage.War => FactionCalendar.IsWarPeriod(at) && at.Minute % 30 == 0,
        Stage.Pause => !FactionCalendar.IsOffSeason(at) && at.Minute % 30 == 15,
        Stage.Vote => at is { Hour: 22, Minute: 50 },
        Stage.PhaseEnd => at is { Hour: 23, Minute: 59 },
        Stage.Recapture => at is { DayOfWeek: DayOfWeek.Thursday, Hour: 0, Minute: 0 },
        Stage.OffSeason => at is { DayOfWeek: DayOfWeek.Monday, Hour: 0, Minute: 0 },
        Stage.WeekStart => at is { DayOfWeek: DayOfWeek.Monday, Hour: 1, Minute: 0 },
        _ => ArenaCalendar.IsOver(at) && !ArenaCalendar.IsOver(at.AddMinutes(-1)),
    };
}
