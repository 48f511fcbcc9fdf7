/*
 * Decides which notices of a season are due and remembers for each kind the key it last spoke of.
 * Obtain takes the registered state or the saved one, replaces it when it belongs to another
 * season, and registers the result. The ShouldNotify methods test their conditions first and call
 * IsNew last, because IsNew records and saves the key as it answers. Ask them only when the notice
 * will really be shown: a second call with the same data says no.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the player has been told of a season. A question that answers yes remembers it at once: each notice comes once, watched to its end or not.</summary>
public sealed class FactionNotifyState : HalvoStateBase
{
    const string Key = "default";

    /// <summary>
    /// The names are the keys in told, so renaming a member loses its saved entry and its notice
    /// may come again.
    /// </summary>
    enum Notice { WeeklyRanking, PhaseEnd, SuppressionStart, SuppressionEnd, RecaptureStart, RecaptureEnd, SeasonEnd }

    public int seasonId { get; set; }

    /// <summary>The week, phase or season of which each notice has spoken last.</summary>
    public Dictionary<string, long> told { get; set; } = [];

    static SceneManager Scenes => ServiceLocator.Current.GetInstance<SceneManager>();

    /// <summary>A new season begins with a fresh record; weeks go on.</summary>
    public static FactionNotifyState Obtain(int seasonId)
    {
        var state = Find();
        // With no state at all the comparison is with null and counts as different, so a fresh one
        // is begun.
        if (state?.seasonId != seasonId) state = Begin(seasonId, state);
        Scenes.RegisterState(state);
        return state;
    }

    /// <summary>The player has been told something of this season: the one before is over for him.</summary>
    public static bool HasBegun(int seasonId) => Find()?.seasonId == seasonId;

    /// <summary>
    /// Neither registers nor saves the new state; Obtain does the first, and the first IsNew that
    /// answers yes does the second.
    /// </summary>
    public static FactionNotifyState Begin(int seasonId, FactionNotifyState? former)
    {
        var state = new FactionNotifyState { seasonId = seasonId };
        if (former?.told.TryGetValue(nameof(Notice.WeeklyRanking), out var week) == true) state.told[nameof(Notice.WeeklyRanking)] = week;
        return state;
    }

    public static DateTime GetLastMonday(DateTime now)
    {
        // Before the update hour the day before still counts: early on a Monday this steps to
        // Sunday and then back to the Monday a week earlier. The result stands at the update hour,
        // so its ticks stay the same for the whole ranking week.
        var day = now.Date.AddHours(PhaseData.RANKING_UPDATE_HOUR);
        if (now.Hour < PhaseData.RANKING_UPDATE_HOUR) day = day.AddDays(-1);
        while (day.DayOfWeek != DayOfWeek.Monday) day = day.AddDays(-1);
        return day;
    }

    /// <summary>
    /// Null when no phase has the number just below, as for the first one.
    /// </summary>
    public static PhaseData? GetPreviousPhase(PhaseData current, IEnumerable<PhaseData> phases) => phases.FirstOrDefault(phase => phase.phaseNumber + 1 == current.phaseNumber);

    /// <summary>Nobody has missed what was before his first visit.</summary>
    public void InitializeFirstSeason(DateTime now, PhaseData current, IReadOnlyList<PhaseData> phases)
    {
        // Here IsNew is called only for what it records; the answers are dropped. Both starts take
        // the current phase whatever its term, which is harmless because the questions below check
        // the term themselves.
        IsNew(Notice.WeeklyRanking, GetLastMonday(now).Ticks);
        foreach (var start in (ReadOnlySpan<Notice>)[Notice.SuppressionStart, Notice.RecaptureStart]) IsNew(start, current.id);
        if (GetPreviousPhase(current, phases) is { } previous)
            foreach (var end in (ReadOnlySpan<Notice>)[Notice.PhaseEnd, Notice.SuppressionEnd, Notice.RecaptureEnd]) IsNew(end, previous.id);
        if (current.termNumber == Season.TermNumber.OffSeason) IsNew(Notice.SeasonEnd, seasonId);
    }

    /// <summary>Last week's place may be known only later in the week.</summary>
    public bool ShouldNotifyWeeklyRanking(DateTime now, WeeklyScoreRankingData? rankingData) => rankingData != null && IsNew(Notice.WeeklyRanking, GetLastMonday(now).Ticks);

    public bool ShouldNotifyPhaseEnd(PhaseData current, IReadOnlyList<PhaseData> phases) =>
        GetPreviousPhase(current, phases) is { isClosedPhaseWar: true } previous && IsNew(Notice.PhaseEnd, previous.id);

    /// <summary>
    /// The key is the phase, so every new phase of this term is announced, not just the first.
    /// </summary>
    public bool ShouldNotifySuppressionStart(PhaseData current) => current.termNumber == Season.TermNumber.Suppression && IsNew(Notice.SuppressionStart, current.id);

    /// <summary>
    /// Until the battles are settled nothing is recorded, so the notice can still come on a later
    /// call.
    /// </summary>
    public bool ShouldNotifySuppressionEnd(PhaseData current, IReadOnlyList<PhaseData> phases) =>
        GetPreviousPhase(current, phases) is { isClosedPhaseWar: true, termNumber: not Season.TermNumber.Recapture } previous && IsNew(Notice.SuppressionEnd, previous.id);

    public bool ShouldNotifyRecaptureStart(PhaseData current) => current.termNumber == Season.TermNumber.Recapture && IsNew(Notice.RecaptureStart, current.id);

    public bool ShouldNotifyRecaptureEnd(PhaseData current, IReadOnlyList<PhaseData> phases) =>
        GetPreviousPhase(current, phases) is { isClosedPhaseWar: true, termNumber: not Season.TermNumber.Suppression } previous && IsNew(Notice.RecaptureEnd, previous.id);

    /// <summary>
    /// The key is the season, so this comes once in it. While the start of the next season is
    /// unknown the answer is no and stays open.
    /// </summary>
    public bool ShouldNotifySeasonEnd(SeasonData? nextSeason, PhaseData current, IReadOnlyList<PhaseData> phases) =>
        nextSeason?.startAt != null && current.termNumber == Season.TermNumber.OffSeason
        && GetPreviousPhase(current, phases) is { isClosedPhaseWar: true } && IsNew(Notice.SeasonEnd, seasonId);

    /// <summary>
    /// The registered state goes before the saved one, so the running game keeps working on a
    /// single object.
    /// </summary>
    static FactionNotifyState? Find() =>
        Scenes.IsStateRegistered<FactionNotifyState>() ? Scenes.GetState<FactionNotifyState>() : RestoreOrNull<FactionNotifyState>(Key, "抗争のお知らせの記録を読み込めませんでした");

    public override IResumable Resume() => this;

    public override void Dispose()
    {
    }

    /// <summary>
    /// Keys are compared for equality, not order. With 12 recorded, 12 answers no, while 13 answers
    /// yes and replaces it, and so would 11. Saving at once keeps the record even if the game stops
    /// during the notice.
    /// </summary>
    bool IsNew(Notice notice, long key)
    {
        var name = notice.ToString();
        if (told.TryGetValue(name, out var before) && before == key) return false;
        told[name] = key;
        Save();
        return true;
    }
}
