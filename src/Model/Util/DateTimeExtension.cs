/*
 * Tests points in time and words their distance from DateTimeUtil.Now, while TimeSpanExtension
 * supplies the text for a span. The methods for past times each pass their own writer to Past,
 * which reads the clock and deals with times that lie ahead.
 */
using System;
using System.Globalization;
using Ardun.Util;
using Engine;

namespace Halvo.Util;

public static class DateTimeExtension
{
    /// <summary>Open from the start until the whole second of the end has passed.</summary>
    public static bool Between(this DateTime self, DateTime startAt, DateTime endAt) => startAt <= self && self < endAt.AddSeconds(1);

    /// <summary>
    /// Signed seconds: positive when self is the later one.
    /// </summary>
    public static float Diff(this DateTime self, DateTime a) => (float)(self - a).TotalSeconds;

    public static string RemainingTimeToString(this DateTime? expiresAt) => expiresAt?.RemainingTimeToString() ?? "";

    public static string RemainingTimeToString(this DateTime expiresAt) => (expiresAt - DateTimeUtil.Now).ToFormatString();

    public static string PastTimeToString(this DateTime createAt) => Past(createAt, span => span.ToFormatString() + "前");

    public static string PastTimeToShortString(this DateTime createAt) => Past(createAt, span => span.ToShortFormatString() + "前");

    /// <summary>
    /// No "前" is added here, because the last-login format already carries it.
    /// </summary>
    public static string PastTimeFromLastLoginToString(this DateTime lastAccessAt, bool withPrefix) =>
        Past(lastAccessAt, span => span.ToLastLoginFormatString(withPrefix));

    public static string ToStringInDay(this DateTime time) => time.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);

    public static string ToStringInHour(this DateTime time) => time.ToString("mm:ss.fff", CultureInfo.InvariantCulture);

    /// <summary>
    /// A time after Now is logged and gives "-" without calling write; a span of exactly zero is
    /// still written.
    /// </summary>
    static string Past(DateTime time, Func<TimeSpan, string> write)
    {
        var span = DateTimeUtil.Now - time;
        if (span >= TimeSpan.Zero) return write(span);
        Log.Warning("経過時間がサーバー時間の変更により不正な数値になっています");
        return "-";
    }
}
