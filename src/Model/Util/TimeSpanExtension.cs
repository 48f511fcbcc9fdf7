/*
 * Writes durations in Japanese units. Each switch tests the largest unit first, because Hours,
 * Minutes and Seconds hold only the remainder below the next unit; what is left out is cut off,
 * not rounded. Some methods return finished text, one takes the caller's formats, and ToValue and
 * ToUnitString give number and unit apart.
 */
using System;

namespace Halvo.Util;

/// <summary>Durations as the screens write them.</summary>
public static class TimeSpanExtension
{
    const string Day = "日";
    const string Hour = "時間";
    const string Minute = "分";
    const string Second = "秒";

    /// <summary>
    /// 1 day 5 hours gives "1日", 2 hours 5 minutes "2時間5分", and 59 seconds "0分".
    /// </summary>
    public static string ToFormatString(this TimeSpan span) => span switch
    {
        { Days: >= 1 } => $"{span.Days}{Day}",
        { Hours: > 0 } => $"{span.Hours}{Hour}{span.Minutes}{Minute}",
        _ => $"{span.Minutes}{Minute}",
    };

    /// <summary>
    /// Only one unit is written: 2 hours 59 minutes gives "2時間".
    /// </summary>
    public static string ToShortFormatString(this TimeSpan span) => span switch
    {
        { Days: >= 1 } => $"{span.Days}{Day}",
        { Hours: < 1 } => $"{span.Minutes}{Minute}",
        _ => $"{span.Hours}{Hour}",
    };

    /// <summary>
    /// Minutes are shown from 31 to 59; anything shorter is "ついさっき", which takes no prefix.
    /// </summary>
    public static string ToLastLoginFormatString(this TimeSpan span, bool withPrefix)
    {
        var prefix = withPrefix ? "最終プレイ：" : "";
        return span switch
        {
            { Days: >= 91 } => $"{prefix}だいぶ前",
            { Days: >= 1 } => $"{prefix}{span.Days}日前",
            { Hours: >= 1 } => $"{prefix}{span.Hours}時間前",
            { Minutes: >= 31 } => $"{prefix}{span.Minutes}分前",
            _ => "ついさっき",
        };
    }

    /// <summary>The largest unit that counts; number and unit each in their own format with one placeholder.</summary>
    public static string ToFormatString(this TimeSpan span, TimeSpanUtilFormat format, string numberFormat, string unitFormat)
    {
        if (!Enum.IsDefined(format)) throw new ArgumentException("Undefind FormatType");
        var withMinutes = format is TimeSpanUtilFormat.Day_HourMinutes_Minutes or TimeSpanUtilFormat.Day_HourMinutes_Minutes_Seconds;
        // Matters only below one minute: 45 seconds gives 45 with "秒", or otherwise 0 with "分".
        var withSeconds = format is TimeSpanUtilFormat.Day_Hour_Minutes_Seconds or TimeSpanUtilFormat.Day_HourMinutes_Minutes_Seconds;
        // A negative span has no positive part, so it reaches the last arm, where Math.Max keeps
        // the seconds at 0.
        return span switch
        {
            { Days: >= 1 } => Write(span.Days, Day),
            { Hours: >= 1 } => Write(span.Hours, Hour) + (withMinutes ? Write(span.Minutes, Minute) : ""),
            { Minutes: >= 1 } => Write(span.Minutes, Minute),
            _ => withSeconds ? Write(Math.Max(span.Seconds, 0), Second) : Write(0, Minute),
        };

        string Write(int number, string unit) => string.Format(numberFormat, number) + string.Format(unitFormat, unit);
    }

    /// <summary>The number that goes with <see cref="ToUnitString"/>.</summary>
    public static int ToValue(this TimeSpan span) => span switch
    {
        { Days: > 0 } => span.Days,
        { Hours: > 0 } => span.Hours,
        { Minutes: < 1 } => span.Seconds,
        _ => span.Minutes,
    };

    /// <summary>
    /// The arms must choose the same unit as ToValue: 90 seconds gives 1 there and "分" here.
    /// </summary>
    public static string ToUnitString(this TimeSpan span) => span switch
    {
        { Days: > 0 } => Day,
        { Hours: > 0 } => Hour,
        { Minutes: > 0 } => Minute,
        _ => Second,
    };
}
