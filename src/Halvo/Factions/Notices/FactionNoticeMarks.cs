using System;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Of which week, phase, term and season the player has been told. 0 stands for nothing to tell.</summary>
public readonly record struct FactionNoticeMarks(int week, int phase, int term, int season)
{
    const string Key = "hvo_faction_notice_";

    /// <summary>Weeks begin on Monday, with the day of the rankings.</summary>
    const int RankingHour = 5;

    public static FactionNoticeMarks Load() => new(Preferences.GetInt(Key + "week"), Preferences.GetInt(Key + "phase"), Preferences.GetInt(Key + "term"), Preferences.GetInt(Key + "season"));

    /// <param name="ended">The phase before the current one, if its battles are settled.</param>
    public static FactionNoticeMarks Of(int seasonId, Season.TermNumber term, PhaseData? ended, DateTime now)
    {
        var isOff = term == Season.TermNumber.OffSeason;
        return new(WeekOf(now), ended?.id ?? 0, isOff ? 0 : seasonId * 10 + (int)term, isOff ? seasonId : 0);
    }

    /// <summary>What is new against what was told before; the rest is 0.</summary>
    public FactionNoticeMarks Since(FactionNoticeMarks told) => new(New(week, told.week), New(phase, told.phase), New(term, told.term), New(season, told.season));

    public void Save()
    {
        Put("week", week);
        Put("phase", phase);
        Put("term", term);
        Put("season", season);
        Preferences.Save();
    }

    /// <summary>The day on which the week began, counted from year 1.</summary>
    public static int WeekOf(DateTime now)
    {
        var day = now.AddHours(-RankingHour).Date;
        return (int)(day.AddDays(-(((int)day.DayOfWeek + 6) % 7)).Ticks / TimeSpan.TicksPerDay);
    }

    static int New(int now, int told) => now == told ? 0 : now;

    static void Put(string name, int value)
    {
        if (value != 0) Preferences.Set(Key + name, value);
    }
}
