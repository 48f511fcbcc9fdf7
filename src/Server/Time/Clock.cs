using System;

namespace Halvo.Server;

/// <summary>
/// The only source of the time. Runs with the system, moved by a shift, or stands still and is stepped by hand.
/// </summary>
sealed class Clock
{
    static readonly TimeSpan Zone = TimeSpan.FromHours(9);
    static readonly TimeSpan DayStart = TimeSpan.FromHours(5);

    /// <summary>Seasons are counted from 2024 on. A computer that believes in an earlier year has the same day of a later one.</summary>
    static readonly DateTime Earliest = new(2024, 1, 8);
    const int DaysOfFourYears = 1461;

    DateTime? stopped;

    public TimeSpan Shift { get; private set; }

    /// <summary>By how much the clock was moved last: requests signed just before that are still good.</summary>
    public TimeSpan LastMove { get; private set; }

    public DateTime Utc => Known(stopped ?? DateTime.UtcNow + Shift);

    /// <summary>Wall-clock time of the server, whole seconds, as it stands in answers.</summary>
    public DateTime Now => WallClock(Utc);

    /// <summary>As the computer believes, however long ago that is.</summary>
    public long OwnSeconds => new DateTimeOffset(stopped ?? DateTime.UtcNow + Shift, TimeSpan.Zero).ToUnixTimeSeconds();

    public long UnixSeconds => new DateTimeOffset(Utc, TimeSpan.Zero).ToUnixTimeSeconds();

    public static DateTime WallClock(DateTime utc)
    {
        var now = utc + Zone;
        return new DateTime(now.Year, now.Month, now.Day, now.Hour, now.Minute, now.Second);
    }

    static DateTime Known(DateTime utc) =>
        utc >= Earliest ? utc : utc.AddDays(Math.Ceiling((Earliest - utc).TotalDays / DaysOfFourYears) * DaysOfFourYears);

    public void Move(TimeSpan by) => SetShift(Shift + by);

    public void MoveTo(DateTime wallClock) => Move(wallClock - Zone - Utc);

    public void SetShift(TimeSpan shift)
    {
        var before = Utc;
        if (stopped is { } at) stopped = at + shift - Shift;
        Shift = shift;
        LastMove = Utc - before;
    }

    /// <summary>Stops the clock at its first call and moves it on.</summary>
    public void Step(TimeSpan by)
    {
        var before = Utc;
        stopped = before + by;
        LastMove = Utc - before;
    }

    public void Run()
    {
        if (stopped is not { } at) return;
        stopped = null;
        SetShift(at - DateTime.UtcNow);
    }

    /// <summary>The calendar date of the game day, which begins at 05:00.</summary>
    public static DateTime GameDay(DateTime now) => (now - DayStart).Date;

    /// <summary>The number of a date, for what is counted by days.</summary>
    public static int Number(DateTime date) => (int)(date.Date - DateTime.UnixEpoch).TotalDays;

    /// <summary>The Monday on which the game week began.</summary>
    public static DateTime GameWeek(DateTime now)
    {
        var day = GameDay(now);
        return day.AddDays(-(((int)day.DayOfWeek + 6) % 7));
    }
}
