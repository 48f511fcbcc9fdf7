using System;
using System.Globalization;
using Halvo.Models.World;

namespace Halvo.ContentBuilder;

/// <summary>
/// Dates count from the Monday of the running week: "+2/18:00" is Wednesday evening, "-7" a week ago.
/// "ever" and "never" are the ends of time, "festival" and "festival-end" those of the running festival.
/// </summary>
public static class SourceDate
{
    public static DateTime Read(string text, SourceLine line)
    {
        switch (text)
        {
            case "ever": return ContentWeek.Ever;
            case "never": return ContentWeek.Never;
            case "festival": return ContentWeek.FestivalStart;
            case "festival-end": return ContentWeek.FestivalEnd;
        }
        var parts = text.Split('/');
        if (parts[0].Length < 2 || parts[0][0] is not ('+' or '-'))
            throw line.Fault($"\"{text}\" is no date: \"+3\" or \"-7/18:00\" count days from Monday");
        var time = parts.Length > 1 ? TimeSpan.Parse(parts[1], CultureInfo.InvariantCulture) : TimeSpan.Zero;
        return ContentWeek.Base.AddDays(line.ToInt(parts[0])) + time;
    }
}
