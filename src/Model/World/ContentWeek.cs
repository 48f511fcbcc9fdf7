using System;
using System.Collections;
using System.Collections.Concurrent;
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

    /// <summary>
    /// Stand for the festival of these three weeks: announced on their first Monday, open from Friday evening to the last Sunday. So there
    /// are days between two of them.
    /// </summary>
    public static readonly DateTime FestivalNews = new(2001, 1, 1);
    public static readonly DateTime FestivalStart = new(2001, 1, 2);
    public static readonly DateTime FestivalEnd = new(2001, 1, 3);

    /// <summary>Four festivals take turns; when all have been, everything that is dated by such a round comes again. Built dates count from here.</summary>
    public static readonly DateTime Round = new(2010, 1, 4);

    public const int RoundDays = 7 * RoundWeeks;

    const int FestivalWeeks = 3, Festivals = 4, RoundWeeks = FestivalWeeks * Festivals;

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
    public static void Move(object document, DateTime monday) =>
        Move(document, monday.Date - Base, Festival(monday), monday.Date.AddDays(-7 * WeekOfRound(monday)));

    /// <summary>The festival that a week belongs to opens then.</summary>
    public static DateTime FestivalOpening(DateTime monday) => Festival(monday).AddDays(4).AddHours(17);

    /// <summary>The first Monday of the festival that a week belongs to.</summary>
    static DateTime Festival(DateTime monday) => monday.Date.AddDays(-7 * (WeekOfRound(monday) % FestivalWeeks));

    /// <summary>The event of the festival gets the name and the page of the one whose turn it is, and news are never from the future.</summary>
    public static void SetTurn(ClientDataJsonResponse document, WorldDocument world, DateTime monday)
    {
        var turn = WeekOfRound(monday) / FestivalWeeks + 1;
        world.eventPages.RemoveAll(page => page.turn != 0 && page.turn != turn);
        foreach (var page in world.eventPages)
            if (!string.IsNullOrEmpty(page.name) && document.eventMasters.Find(row => row.id == page.eventMasterId) is { } held) held.name = page.name;
        foreach (var news in world.news)
            if (news.displayedAt >= monday.AddDays(7)) news.displayedAt = news.displayedAt.AddDays(-RoundDays);
    }

    /// <summary>From 0; the week that everything is written for is the second one of the first festival.</summary>
    public static int WeekOfRound(DateTime monday) => ((monday.Date - Base).Days / 7 + 1) % RoundWeeks;

    private static void Move(object? value, TimeSpan by, DateTime festival, DateTime round)
    {
        if (value is null or string || value.GetType() is { IsPrimitive: true } or { IsEnum: true })
            return;
        if (value is IEnumerable list)
        {
            foreach (var item in list)
                Move(item, by, festival, round);
            return;
        }
        foreach (var property in Properties(value.GetType()))
            if (property.GetValue(value) is DateTime date)
                property.SetValue(value, date == Ever || date == Never ? date
                    : date == FestivalNews ? festival
                    : date == FestivalStart ? FestivalOpening(festival)
                    : date == FestivalEnd ? festival.AddDays(7 * FestivalWeeks).AddSeconds(-1)
                    : date.Year == Round.Year ? round + (date - Round)
                    : date + by);
            else if (property.PropertyType.IsClass)
                Move(property.GetValue(value), by, festival, round);
    }

    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> Known = new();

    private static PropertyInfo[] Properties(Type type) => Known.GetOrAdd(type, static owner =>
        Array.FindAll(owner.GetProperties(BindingFlags.Instance | BindingFlags.Public), static property => property.CanWrite && property.GetIndexParameters().Length == 0));
}
