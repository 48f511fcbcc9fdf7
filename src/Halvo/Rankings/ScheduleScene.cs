using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The bills of a phase of the war, and those of the phases before and after it. The headquarters open it over themselves.</summary>
public sealed class ScheduleScene : SceneRoot
{
    [Layout] PopupCommonEffect popup = null!;
    [Layout] Image header = null!;
    [Layout] Image phaseCategoryIcon = null!;
    [Layout] Sprite attackSprite = null!;
    [Layout] Sprite defenceSprite = null!;
    [Layout] Text phaseCategory = null!;
    [Layout] Text phaseNumber = null!;
    [Layout] Text term = null!;
    [Layout] ButtonBase prevPhaseButton = null!;
    [Layout] ButtonBase nextPhaseButton = null!;
    [Layout] GenericButton seasonDetailButton = null!;
    [Layout] ScheduleList list = null!;

    FactionTopInfoResponse? info;
    PhaseData? currentPhase;

    /// <summary>Off-seasons have no wars.</summary>
    IEnumerable<PhaseData> Phases => (info?.phases ?? []).Where(phase => phase.termNumber != Season.TermNumber.OffSeason);

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        info = sceneParam as FactionTopInfoResponse;
    }

    public override void InitAsync(Action onComplete)
    {
        if (info != null)
        {
            base.InitAsync(onComplete);
            return;
        }
        Services.Get<FactionService>().TopInfo(ct).OnCompleted(call =>
        {
            if (call.Success) info = call.Result;
            base.InitAsync(onComplete);
        });
    }

    public override void StartScene()
    {
        base.StartScene();
        var current = Phases.FirstOrDefault(phase => phase.id == info!.phaseId);
        seasonDetailButton.SetInteractable(current != null);
        SetPhase(current ?? Phases.LastOrDefault());
    }

    public void Show() => popup.Open().OnEnd(list.ShowListItems);

    public void BackButton(Action? onBack) => popup.Close().OnComplete(() => onBack?.Invoke());

    protected override void Format()
    {
        info = null;
        list.ClearData();
        popup.Hide();
        base.Format();
    }

    PhaseData? Find(int distance) => Phases.FirstOrDefault(phase => phase.phaseNumber == currentPhase?.phaseNumber + distance);

    void SetPhase(PhaseData? phase)
    {
        if (phase == null) return;
        currentPhase = phase;
        phaseNumber.Value = phase.phaseNumber.ToString(CultureInfo.InvariantCulture);
        term.Value = string.Create(CultureInfo.InvariantCulture, $"期間:{phase.startAt:M/d HH:mm} ～ {phase.endAt:M/d HH:mm}");
        var isAttack = phase.termNumber == Season.TermNumber.Suppression;
        header.Color = isAttack ? Const.HalvoCian : Const.HalvoOrange;
        phaseCategoryIcon.Sprite = isAttack ? attackSprite : defenceSprite;
        phaseCategory.Value = isAttack ? "制圧" : "奪還";
        prevPhaseButton.SetInteractable(Find(-1) != null);
        nextPhaseButton.SetInteractable(Find(1) != null);
        list.ClearData();
        Services.Get<SeasonService>().Schedule(phase.id, ct).OnCompleted(call =>
        {
            if (!call.Success || currentPhase != phase) return;
            list.Setup(phase, call.Result.phaseWars);
            if (popup.isOpen) list.ShowListItems();
        });
    }

    [Layout] void OnClickPrevPhase() => SetPhase(Find(-1));

    [Layout] void OnClickNextPhase() => SetPhase(Find(1));

    [Layout] void OnClickSeasonDetail() => sceneManager.GetActiveScene<FactionTopScene>()?.ScheduleToSeasonDetail();
}
