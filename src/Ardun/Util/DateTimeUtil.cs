using System;
using System.Globalization;
using Engine;

namespace Ardun.Util;

/// <summary>The server's clock, learned from its answers; the device's own clock and time zone never decide anything.</summary>
public static class DateTimeUtil
{
    static TimeSpan timeDiff;
    static TimeSpan utcDiff;

    static DateTimeUtil() => EngineHost.Reset += () =>
    {
        timeDiff = default;
        utcDiff = default;
        DeviceClock = () => DateTime.UtcNow;
    };

    /// <summary>The device's UTC time; a program that steps its frames by hand steps this clock too.</summary>
    public static Func<DateTime> DeviceClock { get; set; } = () => DateTime.UtcNow;

    public static DateTime UtcNow => DeviceClock() + timeDiff;

    /// <summary>The server's wall-clock time.</summary>
    public static DateTime Now => UtcNow + utcDiff;

    public static void SetStandardTime(long epoch, TimeSpan utcDiff)
    {
        DateTimeUtil.utcDiff = utcDiff;
        SetStandardTime(DateTime.UnixEpoch.AddSeconds(epoch));
    }

    public static void SetStandardTime(DateTime datetime) => timeDiff = datetime - DeviceClock();

    /// <summary>A date as the device remembers it: its binary form, as text. Null when it cannot be read.</summary>
    public static DateTime? ReadBinary(string text)
    {
        if (!long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var date)) return null;
        try
        {
            return DateTime.FromBinary(date);
        }
        catch (ArgumentException)
        {
            return null;
        }
    }

    public static long ToEpochTime(DateTime datetime) => (datetime - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;
}
