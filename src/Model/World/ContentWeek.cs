using System;
using System.Collections;
using System.Collections.Generic;
using System.Reflection;
using Halvo.Models.Data;

namespace Halvo.Models.World;

/// <summary>
/// Built documents are dated as if every week were the first one of 2024, so that nothing in them runs out:
/// whoever serves them moves all dates to the running week.
/// </summary>
public static class ContentWeek
{
    public static readonly DateTime Base = new(2024, 1, 1);

    /// <summary>"Always" begins and ends here; these two stay where they are.</summary>
    public static readonly DateTime Ever = new(2000, 1, 1);
    public static readonly DateTime Never = new(2099, 12, 31, 23, 59, 59);

    /// <summary>Stand for the first and the last moment of the running festival: it lasts three weeks, and the next one follows.</summary>
    public static readonly DateTime FestivalStart = new(2001, 1, 1);
    public static readonly DateTime FestivalEnd = new(2001, 1, 2);

    const int FestivalWeeks = 3;

    /// <summary>Stand for seasons in built rows; see <see cref="SetSeasons"/>.</summary>
    public const int ThisSeason = 0, PreviousSeason = -1;

    /// <summary>Puts in the seasons of rewards.</summary>
    public static void SetSeasons(ClientDataJsonResponse document, int factionSeason, int previousFactionSeason, int arenaSeason, int previousArenaSeason)
    {
        foreach (var row in document.seasonMeritPointRankingRewardSections)
            row.seasonId = row.seasonId == ThisSeason ? factionSeason : previousFactionSeason;
        foreach (var row in document.arenaRankRewardSections)
            row.arenaSeasonId = row.arenaSeasonId == ThisSeason ? arenaSeason : previousArenaSeason;
    }

    /// <param name="monday">The Monday of the week that the document is to be dated in.</param>
    public static void Move(object document, DateTime monday) => Move(document, monday.Date - Base, Festival(monday));

    /// <summary>The start of the festival that a week belongs to.</summary>
    public static DateTime Festival(DateTime monday)
    {
        // The week that everything is written for is the second one of its festival.
        var past = ((monday.Date - Base).Days / 7 + 1) % FestivalWeeks;
        return monday.Date.AddDays(-7 * past);
    }

    private static void Move(object? value, TimeSpan by, DateTime festival)
    {
        if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true })
            return;
        if (value is IEnumerable list)
        {
            foreach (var item in list)
                Move(item, by, festival);
            return;
        }
        foreach (var property in Properties(value.GetType()))
            if (property.GetValue(value) is DateTime date)
                property.SetValue(value, date == Ever || date == Never ? date
                    : date == FestivalStart ? festival
                    : date == FestivalEnd ? festival.AddDays(7 * FestivalWeeks).AddSeconds(-1)
                    : date + by);
            else if (property.PropertyType.IsClass)
                Move(property.GetValue(value), by, festival);
    }

    private static readonly Dictionary<Type, PropertyInfo[]> Known = [];

    private static PropertyInfo[] Properties(Type type) => Known.TryGetValue(type, out var known)
        ? known
        : Known[type] = Array.FindAll(type.GetProperties(BindingFlags.Instance | BindingFlags.Public),
            property => property.CanWrite && property.GetIndexParameters().Length == 0);
}
