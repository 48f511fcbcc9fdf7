using System;
using System.Globalization;

namespace Halvo.Models.Data;

public static class ListDateText
{
    /// <summary>The time alone for the same day, as lists of news and mail show it.</summary>
    public static string ToListText(this DateTime date, DateTime now) =>
        date.ToString(date.Date == now.Date ? "HH:mm" : "yyyy/M/d HH:mm", CultureInfo.InvariantCulture);
}
