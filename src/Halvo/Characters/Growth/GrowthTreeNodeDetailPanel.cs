using System;
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The tailor's order for a chosen step: what it costs, and what is missing.</summary>
public abstract class GrowthTreeNodeDetailPanel : BaseScript
{
    [Layout] PopupCommonEffect popupEffect = null!;
    [Layout] protected Text title = null!;
    [Layout] protected Text text = null!;
    [Layout] RequireSoulList needSoulScrollList = null!;
    [Layout] PlateButton unlockButton = null!;

    public bool isUnlockable => unlockButton.Object.Active && unlockButton.isInteractable;

    protected CharacterLargeData Character { get; private set; } = null!;

    protected int RequireLimitBreakLevel { get; private set; }

    protected GrowthTreeNodeParam Step { get; private set; } = null!;

    public void SetupNode(GrowthTreeNodeParam step, CharacterLargeData character)
    {
        (Step, Character) = (step, character);
        var steps = step.isUnlocked ? [step] : step.LockedChain.ToList();
        RequireLimitBreakLevel = steps.Max(static one => one.data.requiredLimitBreakLevel);
        var cost = character.limitBreakLevel < RequireLimitBreakLevel && !step.isUnlocked
            ? GrowthCost.OfLimitBreak(character, RequireLimitBreakLevel) : new GrowthCost(steps.SelectMany(static one => one.data.requiredSouls));
        needSoulScrollList.Show(cost);
        unlockButton.Object.Active = !step.isUnlocked;
        unlockButton.SetInteractable(cost.isEnough && Math.Max(character.limitBreakLevel, character.unlockedLimitBreakLevel) >= RequireLimitBreakLevel);
        text.Value = step.isUnlocked ? "既に開放済みです" : cost.isEnough ? GetUnlockText() : "ソウルが不足しています";
        title.Value = GetTitle();
        UpdateLabel();
    }

    public void Open()
    {
        Object.Active = true;
        popupEffect.Open();
    }

    public void Close()
    {
        if (popupEffect.isOpen) popupEffect.Close().OnComplete(Hide);
    }

    public void Hide() => Object.Active = false;

    protected virtual string GetTitle() => "キャラの強化";

    protected virtual string GetUnlockText() => "ソウルを使用してキャラを強化します";

    protected virtual void UpdateLabel() { }
}

public sealed class GrowthTreeNodeDetailLockedPanel : GrowthTreeNodeDetailPanel;
