/*
 * Selects whether ToFormatString adds minutes to hours, and seconds below one minute.
 */
namespace Halvo.Util;

public enum TimeSpanUtilFormat
{
    Day_Hour_Minutes = 0,
    Day_Hour_Minutes_Seconds = 1,
    Day_HourMinutes_Minutes = 2,
    Day_HourMinutes_Minutes_Seconds = 3,
}
