using System;

namespace Ardun.Util;

public static class DateTimeExtension
{
    /// <summary>Unix seconds.</summary>
    public static long ToEpochTime(this DateTime datetime) => DateTimeUtil.ToEpochTime(datetime);
}
