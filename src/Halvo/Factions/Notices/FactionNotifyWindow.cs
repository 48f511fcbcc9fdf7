using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Which notices are due, with what they tell of.</summary>
public sealed class FactionNotifyWindowParam(FactionTopInfoResponse response, PhaseData phase)
{
    public FactionTopInfoResponse factionTopInfoResponse { get; } = response;
    public PhaseData phaseData { get; } = phase;
    public bool shouldNotifyWeeklyRanking { get; init; }
    public bool shouldNotifyPhaseEnd { get; init; }
    public bool shouldNotifySuppressionStart { get; init; }
    public bool shouldNotifySuppressionEnd { get; init; }
    public bool shouldNotifyRecaptureStart { get; init; }
    public bool shouldNotifyRecaptureEnd { get; init; }
    public bool shouldNotifySeasonEnd { get; init; }

    /// <summary>The end of the season before, when the player comes only after it.</summary>
    public FactionNotifyWindowParam? formerSeason { get; init; }

    public bool shouldShowNotifyWindow => formerSeason != null || shouldNotifyWeeklyRanking || shouldNotifyPhaseEnd || shouldNotifySuppressionStart || shouldNotifySuppressionEnd
        || shouldNotifyRecaptureStart || shouldNotifyRecaptureEnd || shouldNotifySeasonEnd;

    /// <summary>Each season has its own record, so the former one is asked first.</summary>
    public static FactionNotifyWindowParam Ask(FactionTopInfoResponse info, PhaseData current, DateTime now)
    {
        FactionNotifyWindowParam? former = null;
        if (info.endedSeason is { } ended && !FactionNotifyState.HasBegun(info.season.id) && ended.phases.Find(phase => phase.id == ended.phaseId) is { } last)
            former = Ask(FactionNotifyState.Obtain(ended.season.id), ended, last, now);
        return Ask(FactionNotifyState.Obtain(info.season.id), info, current, now, former is { shouldShowNotifyWindow: true } ? former : null);
    }

    /// <summary>Asks the record, which remembers every yes.</summary>
    public static FactionNotifyWindowParam Ask(FactionNotifyState state, FactionTopInfoResponse info, PhaseData current, DateTime now, FactionNotifyWindowParam? formerSeason = null)
    {
        var phases = info.phases.OrderBy(static phase => phase.startAt).ToList();
        return new FactionNotifyWindowParam(info, current)
        {
            formerSeason = formerSeason,
            shouldNotifyWeeklyRanking = state.ShouldNotifyWeeklyRanking(now, info.weeklyScoreRankingOfLastWeek),
            shouldNotifyPhaseEnd = state.ShouldNotifyPhaseEnd(current, phases),
            shouldNotifyRecaptureStart = state.ShouldNotifyRecaptureStart(current),
            shouldNotifyRecaptureEnd = state.ShouldNotifyRecaptureEnd(current, phases),
            shouldNotifySuppressionStart = state.ShouldNotifySuppressionStart(current),
            shouldNotifySuppressionEnd = state.ShouldNotifySuppressionEnd(current, phases),
            shouldNotifySeasonEnd = state.ShouldNotifySeasonEnd(info.nextSeason, current, phases),
        };
    }
}

/// <summary>Over the faction's house: everything that happened in the war while the player was away, one show after another. It closes itself.</summary>
public sealed class FactionNotifyWindow : SceneRoot
{
    static readonly string[] sounds = ["se_phase_gage", "se_phase_win", "se_phase_lose", "se_drumroll", "se_drum_attack", "se_union_vs", "jingle_phase_lose"];

    [Layout] Image bgImage = null!;
    [Layout] FactionNotifyWeeklyRanking weeklyRanking = null!;
    [Layout] FactionNotifyPhaseEnd phaseEnd = null!;
    [Layout] FactionNotifyTermStart termStart = null!;
    [Layout] FactionNotifyTermEnd termEnd = null!;
    [Layout] FactionNotifySeasonEnd seasonEnd = null!;

    FactionNotifyWindowParam _sceneParam = null!;

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        _sceneParam = (FactionNotifyWindowParam)sceneParam;
    }

    public override void StartScene()
    {
        base.StartScene();
        StartRoutine(PlayAll());
    }

    /// <summary>The player sees everything once.</summary>
    public override bool TryClose() => true;

    protected override IEnumerable<string> GetSoundNames() => sounds;

    protected override void Format()
    {
        base.Format();
        sceneManager.GetActiveScene<FactionTopScene>()?.OnDestroyNotifyWindow();
    }

    IEnumerator PlayAll()
    {
        yield return bgImage.FadeTo(0.6f, 12 * Const.spf);
        if (_sceneParam.formerSeason is { } former) yield return Play(former);
        yield return Play(_sceneParam);
        yield return bgImage.FadeTo(0, 6 * Const.spf);
        sceneManager.RemoveScene<FactionNotifyWindow>();
    }

    IEnumerator Play(FactionNotifyWindowParam due)
    {
        var info = due.factionTopInfoResponse;
        if (due.shouldNotifyWeeklyRanking) yield return Play(weeklyRanking, weeklyRanking.Play(info.weeklyScoreRankingOfLastWeek!.rank));

        var ended = FactionNotifyState.GetPreviousPhase(due.phaseData, info.phases);
        SeasonScheduleResponse? results = null;
        if (ended != null && (due.shouldNotifyPhaseEnd || due.shouldNotifySuppressionEnd || due.shouldNotifyRecaptureEnd))
        {
            var fetch = Services.Get<SeasonService>().Schedule(ended.id, ct);
            yield return fetch;
            if (fetch.Success) results = fetch.Result;
            else Debug.LogWarning("PreviousPhaseData Schedule Fail");
        }
        if (results != null)
        {
            var wars = OwnWars(results);
            if (due.shouldNotifyPhaseEnd && wars.Count > 0) yield return Play(phaseEnd, phaseEnd.Play(ended!.phaseNumber, wars));
            if ((due.shouldNotifySuppressionEnd || due.shouldNotifyRecaptureEnd) && results.fixedFactionRankings is { Count: >= FactionData.RANKING_COUNT } places)
                yield return Play(termEnd, termEnd.Play(ended!.termNumber, places));
        }
        if (due.shouldNotifySeasonEnd)
        {
            bgImage.Object.Active = false;
            generalHeader.Setup(nameof(FactionNotifySeasonEnd), GeneralHeader.DisplayType.Description).HideHeaderBackButton().HideHeaderTitle().HideHeaderIcon().ShowImmediately();
            generalBackButton.HideImmediately();
            yield return Play(seasonEnd, seasonEnd.Play(info));
            bgImage.Object.Active = true;
        }
        if (due.shouldNotifySuppressionStart || due.shouldNotifyRecaptureStart) yield return Play(termStart, termStart.Play(due.phaseData.termNumber));
    }

    /// <summary>A show that fails is over; the next one follows.</summary>
    Routine Play(BaseScript show, IEnumerator steps)
    {
        show.Object.Active = true;
        return StartRoutine(Steps());

        IEnumerator Steps()
        {
            try
            {
                yield return steps;
            }
            finally
            {
                if (!show.IsGone()) show.Object.Active = false;
            }
        }
    }

    /// <summary>None when one of them is undecided.</summary>
    static List<PhaseWarForScheduleData> OwnWars(SeasonScheduleResponse results)
    {
        var own = MyUserData.Instance!.user.factionId;
        var wars = results.phaseWars.Where(war => war.entries.Count >= 2 && war.entries.Exists(entry => entry.factionId == own)).ToList();
        if (!wars.Exists(static war => war is not { spot.spotData: not null, winFactionId: not null })) return wars;
        Debug.LogWarning("勝利ユニオンが決まっていないフェーズの終了演出をキャンセル");
        return [];
    }
}
