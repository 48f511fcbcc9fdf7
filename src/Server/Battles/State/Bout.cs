using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>One battle with everything that is needed to go on with it. A turn is the order of the first side, then that of the second.</summary>
sealed class Bout
{
    public long Id { get; set; }

    public Battle.BattleStatus Status { get; set; } = Battle.BattleStatus.InBattle;

    public int StageId { get; set; }

    public int Turn { get; set; } = 1;

    public Battle.OrderSequence Order { get; set; } = Battle.OrderSequence.First;

    /// <summary>Moves, skills and bursts are counted together, from 1 through the whole battle.</summary>
    public long LastAction { get; set; }

    /// <summary>The last action before the running order.</summary>
    public long OrderStart { get; set; }

    public BoutSide First { get; set; } = new() { Order = Battle.OrderSequence.First };

    public BoutSide Second { get; set; } = new() { Order = Battle.OrderSequence.Second };

    public List<Combatant> Combatants { get; set; } = [];

    /// <summary>For developers: it has no last turn.</summary>
    public bool IsEndless { get; set; }

    public QuestRun? Quest { get; set; }

    public OnlineRun? Online { get; set; }

    public bool IsClosed => Status == Battle.BattleStatus.Closed;

    public BoutSide Running => Side(Order);

    public BoutSide Side(Battle.OrderSequence order) => order == Battle.OrderSequence.First ? First : Second;

    public BoutSide Against(Battle.OrderSequence order) => order == Battle.OrderSequence.First ? Second : First;

    /// <summary>For developers: nobody falls any more.</summary>
    public void GoOnForEver()
    {
        IsEndless = true;
        foreach (var combatant in Combatants)
        {
            combatant.Traits.RemoveAll(static trait => trait.Type == PassiveEffect.Type.Endure);
            combatant.Traits.Add(new Trait { Type = PassiveEffect.Type.Endure, Amount = 1, Count = int.MaxValue });
        }
    }

    public IEnumerable<Combatant> Active(Battle.OrderSequence side)
    {
        foreach (var combatant in Combatants)
            if (combatant.IsActive && combatant.Side == side) yield return combatant;
    }

    public bool HasActive(Battle.OrderSequence side) => Combatants.Exists(combatant => combatant.IsActive && combatant.Side == side);

    public Combatant? Find(long id) => Combatants.Find(combatant => combatant.Id == id);

    /// <summary>
    /// What the next action builds on. Nothing at the beginning of an order: who comes back in the middle of a battle must not
    /// wait for what was shown long ago.
    /// </summary>
    public List<long> Preceding() => LastAction > OrderStart ? [LastAction] : [];

    /// <summary>The actions of the running order.</summary>
    public List<long> OrderActions()
    {
        var numbers = new List<long>();
        for (var number = OrderStart + 1; number <= LastAction; number++) numbers.Add(number);
        return numbers;
    }
}
