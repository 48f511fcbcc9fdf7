using System;
using System.Globalization;

namespace Halvo.Server;

static class Stored
{
    const string Format = "yyyy-MM-dd HH:mm:ss";

    /// <summary>Dates are stored as text that sorts in their order, as they stand in answers.</summary>
    public static string Date(DateTime date) => date.ToString(Format, CultureInfo.InvariantCulture);

    public static DateTime Date(string text) => DateTime.ParseExact(text, Format, CultureInfo.InvariantCulture);
}
