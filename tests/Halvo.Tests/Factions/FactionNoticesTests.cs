/*
 * Checks when faction news is due: where a week begins, and which notices come up while a season
 * runs out and the next one starts. The second test makes half-hourly looks; for each it builds
 * the server's answer from FactionCalendar, obtains the state of that season and asks what is due.
 * The state carries over from look to look, so each piece of news is expected in just one of them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Server;
using Halvo.Tests.Widgets;
using Xunit;

namespace Halvo.Tests.Factions;

public sealed class FactionNoticesTests : WidgetTest
{
    /// <summary>
    /// 2026-01-05 is a Monday. One second before five still belongs to the week of 12-29, five
    /// sharp to the new one; on Tuesday at three the early hour no longer matters.
    /// </summary>
    [Theory]
    [InlineData("2026-01-05 04:59:59", "2025-12-29")]
    [InlineData("2026-01-05 05:00:00", "2026-01-05")]
    [InlineData("2026-01-11 23:00:00", "2026-01-05")]
    [InlineData("2026-01-06 03:00:00", "2026-01-05")]
    public void Weeks_begin_on_Monday_at_five(string now, string monday) =>
        Assert.Equal(DateTime.Parse(monday).AddHours(5), FactionNotifyState.GetLastMonday(DateTime.Parse(now)));

    /// <summary>Somebody looks in every half hour from Tuesday noon until the next season's Tuesday.</summary>
    [Fact]
    public void Everything_is_told_once_and_in_order()
    {
        var told = new List<string>();
        var start = new DateTime(2026, 1, 6, 12, 10, 0);
        for (var now = start; now < start.AddDays(7); now = now.AddMinutes(30))
        {
            var info = new FactionTopInfoResponse
            {
                season = FactionCalendar.Season(now), nextSeason = FactionCalendar.NextSeason(now), phases = FactionCalendar.Phases(now), weeklyScoreRankingOfLastWeek = new WeeklyScoreRankingData { rank = 3 },
            };
            var (state, phase) = (FactionNotifyState.Obtain(info.season.id), FactionCalendar.Phase(now));
            // The first look falls into the middle of a season, and nothing is told for what is
            // already running: the list begins on Wednesday.
            if (now == start) state.InitializeFirstSeason(now, phase, info.phases);
            var due = FactionNotifyWindowParam.Ask(state, info, phase, now);
            // Looks fall on 10 and 40 minutes past the hour, so what happens at midnight is told
            // at 00:10, and the week that begins on Monday at five is told at 05:10, written as
            // Mon 05.
            if (due.shouldShowNotifyWindow) told.Add($"{now:ddd HH}: " + string.Join(" ", Names(due)));
        }
        Assert.Equal(
            [
                "Wed 00: phase-end suppression-end suppression-start",
                "Thu 00: phase-end suppression-end recapture-start",
                "Fri 00: phase-end recapture-end recapture-start",
                "Sat 00: phase-end recapture-end recapture-start",
                "Sun 00: phase-end recapture-end recapture-start",
                "Mon 00: phase-end recapture-end season-end",
                "Mon 01: suppression-start",
                "Mon 05: week",
                "Tue 00: phase-end suppression-end suppression-start",
            ], told);
    }

    /// <summary>
    /// The order of the words within a line comes from this array; the order of the lines is that
    /// of the looks.
    /// </summary>
    static IEnumerable<string> Names(FactionNotifyWindowParam due) => new[]
    {
        (due.shouldNotifyWeeklyRanking, "week"), (due.shouldNotifyPhaseEnd, "phase-end"), (due.shouldNotifySuppressionEnd, "suppression-end"), (due.shouldNotifyRecaptureEnd, "recapture-end"),
        (due.shouldNotifySeasonEnd, "season-end"), (due.shouldNotifySuppressionStart, "suppression-start"), (due.shouldNotifyRecaptureStart, "recapture-start"),
    }.Where(static entry => entry.Item1).Select(static entry => entry.Item2);
}
