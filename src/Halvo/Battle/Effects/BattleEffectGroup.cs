using System.Collections.Generic;

namespace Halvo;

/// <summary>Effects that end together. Those that are still on their way when it ends are given back as soon as they come.</summary>
public sealed class BattleEffectGroup
{
    readonly List<BattleEffectLoan> loans = [];

    public bool IsOver { get; private set; }

    public IEnumerable<BattleEffectBase> Effects
    {
        get
        {
            foreach (var loan in loans)
                if (!loan.IsOver) yield return loan.Effect;
        }
    }

    /// <summary>False if it comes too late.</summary>
    public bool Take(BattleEffectBase effect)
    {
        if (IsOver) effect.Return();
        else loans.Add(new BattleEffectLoan(effect));
        return !IsOver;
    }

    public void End()
    {
        IsOver = true;
        foreach (var loan in loans) loan.Return();
        loans.Clear();
    }
}
