using System;

namespace Halvo.Server;

/// <summary>
/// The only source of the time. Runs with the system, moved by a shift, or stands still and is stepped by hand.
/// </summary>
sealed class Clock
{
    static readonly TimeSpan Zone = TimeSpan.FromHours(9);
    static readonly TimeSpan DayStart = TimeSpan.FromHours(5);

    /// <summary>Seasons are counted from 2024 on. A computer that believes in an earlier year begins there.</summary>
    static readonly DateTime Earliest = new(2024, 1, 8);
    static readonly TimeSpan Late = DateTime.UtcNow < Earliest ? Earliest - DateTime.UtcNow.Date : TimeSpan.Zero;

    DateTime? stopped;

    public TimeSpan Shift { get; private set; }

    /// <summary>By how much the clock was moved last: requests signed just before that are still good.</summary>
    public TimeSpan LastMove { get; private set; }

    public DateTime Utc => stopped ?? System + Shift;

    /// <summary>Wall-clock time of the server, whole seconds, as it stands in answers.</summary>
    public DateTime Now => WallClock(Utc);

    public long UnixSeconds => new DateTimeOffset(Utc, TimeSpan.Zero).ToUnixTimeSeconds();

    public static DateTime WallClock(DateTime utc)
    {
        var now = utc + Zone;
        return new DateTime(now.Year, now.Month, now.Day, now.Hour, now.Minute, now.Second);
    }

    static DateTime System => DateTime.UtcNow + Late;

    public void Move(TimeSpan by) => SetShift(Shift + by);

    public void MoveTo(DateTime wallClock) => Move(wallClock - Zone - Utc);

    public void SetShift(TimeSpan shift)
    {
        LastMove = shift - Shift;
        if (stopped is { } at) stopped = at + LastMove;
        Shift = shift;
    }

    /// <summary>Stops the clock at its first call and moves it on.</summary>
    public void Step(TimeSpan by)
    {
        stopped = Utc + by;
        LastMove = by;
    }

    public void Run()
    {
        if (stopped is not { } at) return;
        stopped = null;
        SetShift(at - System);
    }

    /// <summary>The calendar date of the game day, which begins at 05:00.</summary>
    public static DateTime GameDay(DateTime now) => (now - DayStart).Date;

    /// <summary>The Monday on which the game week began.</summary>
    public static DateTime GameWeek(DateTime now)
    {
        var day = GameDay(now);
        return day.AddDays(-(((int)day.DayOfWeek + 6) % 7));
    }
}
