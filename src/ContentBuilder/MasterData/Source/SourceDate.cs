using System;
using System.Globalization;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// Dates count from the Monday of the running week: "+2/18:00" is Wednesday evening, "-7" a week ago.
/// "ever" and "never" are the ends of time, "festival" and "festival-end" those of the running festival, which "festival-news" announces.
/// "week3+4/17:00" counts from the first Monday of a round of twelve weeks.
/// </summary>
public static class SourceDate
{
    public static DateTime Read(string text, SourceLine line)
    {
        switch (text)
        {
            case "ever": return ContentWeek.Ever;
            case "never": return ContentWeek.Never;
            case "festival-news": return ContentWeek.FestivalNews;
            case "festival": return ContentWeek.FestivalStart;
            case "festival-end": return ContentWeek.FestivalEnd;
        }
        if (text.StartsWith("week", StringComparison.Ordinal) && text.IndexOf('+') is > 4 and var plus)
            return ContentWeek.Round.AddDays(7 * (line.ToInt(text[4..plus]) - 1)) + (Read(text[plus..], line) - ContentWeek.Base);
        var parts = text.Split('/');
        if (parts[0].Length < 2 || parts[0][0] is not ('+' or '-'))
            throw line.Fault($"\"{text}\" is no date: \"+3\" or \"-7/18:00\" count days from Monday");
        var time = parts.Length > 1 ? TimeSpan.Parse(parts[1], CultureInfo.InvariantCulture) : TimeSpan.Zero;
        return ContentWeek.Base.AddDays(line.ToInt(parts[0])) + time;
    }
}
