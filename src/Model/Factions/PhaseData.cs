using System;
using System.Collections.Generic;
using Halvo.Util;

namespace Halvo.Models.Data;

public class PhaseData : Identifiable, Term
{
    public int id { get; set; }
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public Season.TermNumber termNumber { get; set; }
    public int phaseNumber { get; set; }
    public bool isClosedPhaseWar { get; set; }
    public bool canExecutiveVote { get; set; }
    public List<DateTime> periodStartTimes { get; set; }
    public int periodMinutes { get; set; }

    // Which windows of the faction war are open. Every answer is worked out anew for the moment that is asked about.

    /// <summary>Whether players can give rubies to the leaders.</summary>
    public enum DevoteSpotPeriod { InPeriod = 0, OutPeriod = 1 }

    /// <summary>Whether players can give rubies to spots.</summary>
    public enum EnhanceSpotPeriod { InPeriod = 0, OutPeriod = 1 }

    /// <summary>Rankings are made up at this hour.</summary>
    public const int RANKING_UPDATE_HOUR = 5;

    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);

    public bool IsPhaseLastDay(DateTime now) => now.Date == endAt.Date;

    public bool InPeriodTime(DateTime now, DateTime startTime) => startTime <= now && now < startTime.AddMinutes(periodMinutes);

    /// <summary>A war period is running.</summary>
    public bool IsOpenPeriod(DateTime now) => FindOpenPeriod(now) is not null;

    public List<DateTime> GetPeriodStartTimes(DateTime now) => termNumber == Season.TermNumber.OffSeason ? [] : periodStartTimes ?? [];

    /// <summary>The next war period, also that of the phase a day later.</summary>
    public DateTime? GetNextPeriodStartAt(IReadOnlyList<PhaseData> phases, DateTime now)
    {
        foreach (var start in GetPeriodStartTimes(now))
            if (start >= now)
                return start;
        var tomorrow = now.AddDays(1);
        return GetOpenPhaseData(phases, tomorrow)?.GetPeriodStartTimes(tomorrow) is [var first, ..] ? first : null;
    }

    public static PhaseData? GetOpenPhaseData(IReadOnlyList<PhaseData> phases, DateTime dateTime)
    {
        // Asked in every frame: an enumerator would be garbage.
        for (var i = 0; i < phases.Count; i++)
            if (phases[i].IsOpen(dateTime))
                return phases[i];
        return null;
    }

    public DateTime? GetLastWarPeriodStartAt(DateTime now)
    {
        if (termNumber == Season.TermNumber.OffSeason)
            return null;
        return GetPeriodStartTimes(now) is [.., var last] ? last : throw new InvalidOperationException("オフシーズン以外にWarPeriodTimeが空");
    }

    public DateTime? GetLastWarPeriodEndAt(DateTime now) => EndOf(GetLastWarPeriodStartAt(now));

    public DateTime? GetCurrentWarPeriodEndAt(DateTime now) => EndOf(FindOpenPeriod(now));

    /// <summary>Closed off season and between the last war period and the end of the phase.</summary>
    public EnhanceSpotPeriod GetEnhanceSpotPeriod(DateTime now) =>
        GetLastWarPeriodEndAt(now) is { } lastEnd && (now <= lastEnd || now >= endAt.AddSeconds(1)) ? EnhanceSpotPeriod.InPeriod : EnhanceSpotPeriod.OutPeriod;

    /// <summary>As for spots, but also closed while a war period runs.</summary>
    public DevoteSpotPeriod GetDevoteSpotPeriod(DateTime now) =>
        GetEnhanceSpotPeriod(now) == EnhanceSpotPeriod.InPeriod && !IsOpenPeriod(now) ? DevoteSpotPeriod.InPeriod : DevoteSpotPeriod.OutPeriod;

    /// <summary>The executives vote on a phase's last day.</summary>
    public DateTime? GetFactionExecutiveVoteEndAt(DateTime now) =>
        canExecutiveVote && IsOpen(now) && IsPhaseLastDay(now) && GetLastWarPeriodStartAt(now) is not null
            ? now.Date.AddHours(MasterData.Constant.SPOT_EXECUTIVE_VOTE_CLOSING_HOUR).AddSeconds(-1)
            : null;

    public bool IsInFactionExecutiveVote(DateTime now) => GetFactionExecutiveVoteEndAt(now) is { } voteEnd && now.Between(startAt, voteEnd);

    public static PhaseData CreateDummy(int id, Season.TermNumber termNumber, DateTime startAt, DateTime endAt) =>
        new() { id = id, phaseNumber = id, termNumber = termNumber, startAt = startAt, endAt = endAt };

    private DateTime? FindOpenPeriod(DateTime now)
    {
        if (!IsOpen(now))
            return null;
        foreach (var start in GetPeriodStartTimes(now))
            if (InPeriodTime(now, start))
                return start;
        return null;
    }

    private DateTime? EndOf(DateTime? start) => start?.AddMinutes(periodMinutes).AddSeconds(-1);
}
