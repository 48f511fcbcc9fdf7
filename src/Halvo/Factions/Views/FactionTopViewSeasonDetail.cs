using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The season as a road: where it stands now, and what comes next. A tap on a phase tells of it.</summary>
public sealed class FactionTopViewSeasonDetail : FactionTopViewBase
{
    const float RoadWidth = 530;

    readonly List<SeasonDetailPhasesBarItem> _bars = [];

    [Layout] Text seasonTitle = null!;
    [Layout] Text phasesRange = null!;
    [Layout] Image currentPhaseBg = null!;
    [Layout] Text currentPhaseNumber = null!;
    [Layout] Text currentPhaseRange = null!;
    [Layout] SceneObject nextPhaseRoot = null!;
    [Layout] SceneObject lastPhaseText = null!;
    [Layout] Image nextPhaseBg = null!;
    [Layout] Text nextPhaseNumber = null!;
    [Layout] Text nextPhaseRange = null!;
    [Layout] SceneObject road = null!;
    [Layout] SeasonDetailPhasesBarItem phaseItem = null!;
    [Layout] Sprite[] bgSprites = [];

    /// <summary>After a failure it shows what it knew.</summary>
    public void Fetch(Action onComplete)
    {
        var fetch = Services.Get<SeasonService>().Info();
        fetch.OnCompleted(_ =>
        {
            if (fetch.Success) SetResponse(fetch.Result!);
            onComplete();
        });
    }

    public void SelectPhase(SeasonDetailPhasesBarItem item)
    {
        foreach (var bar in _bars) bar.SetSelected(bar == item);
        Write(item.phaseData, currentPhaseBg, currentPhaseNumber, currentPhaseRange);
    }

    /// <summary>Between two seasons the next one's road.</summary>
    void SetResponse(SeasonInfoResponse response)
    {
        var now = DateTimeUtil.Now;
        var isOff = currentPhaseData.termNumber == Season.TermNumber.OffSeason && response.nextSeasonPhases is { Count: > 0 };
        var (season, all) = isOff && response.nextSeason != null ? (response.nextSeason, response.nextSeasonPhases) : (response.season, response.phases);
        var seasonEnd = response.phases.Find(static phase => phase.termNumber == Season.TermNumber.OffSeason)?.startAt ?? DateTime.MaxValue;
        var phases = all.Where(phase => phase.termNumber != Season.TermNumber.OffSeason && (isOff || phase.startAt < seasonEnd)).OrderBy(static phase => phase.startAt).ToList();
        seasonTitle.Value = season.name;
        phasesRange.Value = phases.Count == 0 ? "" : Range(phases[0].startAt, phases[^1].endAt);
        foreach (var bar in _bars) bar.Object.Destroy();
        _bars.Clear();
        if (phases.Count == 0) return;
        var current = phases.Find(phase => phase.startAt <= now && now <= phase.endAt) ?? phases.Find(phase => phase.startAt > now) ?? phases[^1];
        var next = phases.Find(phase => phase.startAt > current.startAt);
        foreach (var (i, phase) in phases.Index())
        {
            var bar = SceneObject.Instantiate(phaseItem, road);
            bar.Rect.X = phases.Count < 2 ? 0 : RoadWidth * i / (phases.Count - 1) - RoadWidth / 2;
            bar.SetPhase(phase, phase == current, phase.endAt < now, SelectPhase);
            _bars.Add(bar);
        }
        SelectPhase(_bars[phases.IndexOf(current)]);
        nextPhaseRoot.Active = next != null;
        lastPhaseText.Active = next == null;
        if (next != null) Write(next, nextPhaseBg, nextPhaseNumber, nextPhaseRange);
    }

    void Write(PhaseData phase, Image ground, Text number, Text range)
    {
        ground.Sprite = bgSprites[phase.termNumber == Season.TermNumber.Recapture ? 1 : 0];
        number.Value = phase.phaseNumber.ToString(CultureInfo.InvariantCulture);
        range.Value = Range(phase.startAt, phase.endAt);
    }

    static string Range(DateTime from, DateTime to) =>
        from.Date == to.Date ? from.ToString("M/d", CultureInfo.InvariantCulture) : string.Format(CultureInfo.InvariantCulture, "{0:M/d}～{1:M/d}", from, to);

    [Layout] void OnClickSchedule() => factionTopScene.OpenSchedule();

    [Layout] void OnClickHelp() => sceneManager.ChangeScene<HelpTopScene>(new HelpTopScene.Param(MasterData.Constant.HELP_CATEGORY_ID_SEASON, HelpTopScene.FromSceneType.SeasonDetail, ""));
}

/// <summary>A phase on the road.</summary>
public sealed class SeasonDetailPhasesBarItem : BaseScript
{
    [Layout] Image image = null!;
    [Layout] SceneObject topArrow = null!;

    /// <summary>For each kind of phase: to come, now, over.</summary>
    [Layout] Sprite[] phaseIconSprites = [];

    Action<SeasonDetailPhasesBarItem>? _onClick;

    public PhaseData phaseData { get; private set; } = null!;

    public void SetPhase(PhaseData phase, bool isCurrent, bool isOver, Action<SeasonDetailPhasesBarItem> onClick)
    {
        (phaseData, _onClick) = (phase, onClick);
        image.Sprite = phaseIconSprites[(phase.termNumber == Season.TermNumber.Recapture ? 3 : 0) + (isCurrent ? 1 : isOver ? 2 : 0)];
    }

    public void SetSelected(bool isSelected) => topArrow.Active = isSelected;

    [Layout] void OnClick() => _onClick?.Invoke(this);
}
