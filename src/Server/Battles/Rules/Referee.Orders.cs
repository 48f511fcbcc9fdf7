using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>What happens between two orders.</summary>
sealed partial class Referee
{
    /// <summary>Effects over time work on the side whose order ends; with the second order the turn is over for everything that lasts by turns.</summary>
    public OrderCleanupInfoData EndOrder()
    {
        var info = new OrderCleanupInfoData { damageOverTimeEffects = [], healOverTimeEffects = [], releasedEffectDescriptions = [] };
        foreach (var combatant in bout.Active(bout.Order))
        {
            if (combatant.Under(Effect.DamageOverTime) is { } poison && Wound.Bear(combatant, poison.Amount) is > 0 and var damage)
                info.damageOverTimeEffects.Add(new DamageOverTimeEffectData(combatant.Id, damage));
            if (Regenerate(combatant) is > 0 and var healed) info.healOverTimeEffects.Add(new HealOverTimeEffectData(combatant.Id, healed));
            combatant.Ap = Math.Min(combatant.Ap, master.Constant("max_ap"));
        }
        var ended = new List<(Combatant, Effect)>();
        if (bout.Order == Battle.OrderSequence.Second) foreach (var combatant in bout.Combatants) PassTurn(combatant, ended);
        info.releasedEffectDescriptions.AddRange(BoutTexts.Ends(master, ended));
        var side = bout.Running;
        (side.HasBurst, side.ComboUntil, side.ComboSteps, side.ComboHits) = (false, null, 0, 0);
        return info;
    }

    public void BeginOrder(int turn, Battle.OrderSequence order)
    {
        (bout.Turn, bout.Order, bout.OrderStart) = (turn, order, bout.LastAction);
        foreach (var combatant in bout.Combatants) combatant.LastMoved = null;
        if (turn == 1) return;
        foreach (var combatant in bout.Active(order))
        {
            combatant.Ap = Math.Min(combatant.Ap + master.Constant("ap_recovery_base_amount"), master.Constant("max_ap"));
            foreach (var card in combatant.Cards) card.Wait = Math.Max(0, card.Wait - 1);
        }
    }

    /// <summary>The waves of a quest may lie on different boards.</summary>
    public void ChangeStage(int stageId)
    {
        bout.StageId = stageId;
        Board = new Board(bout, master.Stages[stageId]);
    }

    static int Regenerate(Combatant combatant)
    {
        var percent = combatant.Raised(Effect.HealOverTime, trait: PassiveEffect.Type.HealOverTime);
        var healed = Math.Min(combatant.MaxHp * percent / 100, combatant.MaxHp - combatant.Hp);
        combatant.Hp += healed;
        return healed;
    }

    void PassTurn(Combatant combatant, List<(Combatant, Effect)> ended)
    {
        foreach (var condition in combatant.Conditions.ToList())
        {
            if (condition.IsFresh) condition.IsFresh = false;
            else if (--condition.Turns <= 0)
            {
                Release(combatant, condition);
                ended.Add((combatant, condition.Type));
            }
            else if (condition.Type == Effect.SealedSkill) foreach (var card in combatant.Cards) card.Sealed = Math.Min(card.Sealed, condition.Turns!.Value);
        }
    }
}
