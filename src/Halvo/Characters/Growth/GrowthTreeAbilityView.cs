using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What the character can do by himself, and what a choice would add.</summary>
public sealed class GrowthTreeAbilityView : BaseScript, IUiComponent
{
    /// <summary>In the order of the kinds of growth.</summary>
    [Layout] List<GrowthTreeAbilityRow> rows = [];

    public void Setup(CharacterLargeData character)
    {
        int[] values = [character.baseHp, character.basePower, character.baseTechnique, character.baseDefense, character.maxEquipCost];
        for (var i = 0; i < rows.Count; i++) rows[i].Setup(values[i]);
    }

    public void SetGains(IEnumerable<GrowthTreeMasterData> steps)
    {
        var gains = new int[rows.Count + 1];
        foreach (var step in steps) gains[(int)step.growthType - 1] += step.value;
        for (var i = 0; i < rows.Count; i++) rows[i].SetAddValue(gains[i]);
    }

    /// <summary>A step has been learned.</summary>
    public void UnlockNode(GrowthTreeMasterData step)
    {
        if ((int)step.growthType <= rows.Count) rows[(int)step.growthType - 1].Take(step.value);
    }
}

public sealed class GrowthTreeAbilityRow : BaseScript, IUiComponent
{
    [Layout] Text value = null!;
    [Layout] Text addValue = null!;
    [Layout] SceneObject raised = null!;

    int now;
    int shown;
    int add;
    Tween? counting;

    public void Setup(int amount)
    {
        counting?.Kill();
        now = shown = amount;
        value.Value = $"{amount}";
        SetAddValue(0);
    }

    public void SetAddValue(int amount)
    {
        add = amount;
        raised.Active = amount > 0;
        addValue.Value = amount > 0 ? $"+{amount}" : "";
    }

    public void Take(int amount)
    {
        SetAddValue(add - amount);
        now += amount;
        // The next step may be learned before the number has arrived.
        counting?.Kill();
        counting = Tweens.To(() => shown, number => value.Value = $"{shown = number}", now, 0.3);
    }
}
