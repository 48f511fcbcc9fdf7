using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>Hits, and what answers and follows them.</summary>
sealed partial class Performance
{
    const int CriticalRate = 5, CriticalPower = 150, MostSupporters = 2;

    void Attack(Combatant victim, Combatant? covered)
    {
        var combo = side.ComboSteps == 0 ? 0 : side.ComboSteps * Referee.ComboRate + performer.Raised(Effect.ComboDamageBuff);
        var isCritical = referee.Dice.Chance(CriticalRate + performer.Raised(Effect.CriticalRateBuff, trait: PassiveEffect.Type.RaiseCriticalRate));
        var critical = isCritical ? CriticalPower + (performer.Has(PassiveEffect.Type.RaiseCriticalDamage)?.Amount ?? 0) : 100;
        var strength = Blows.Hit(performer, victim, card.Value ?? 0, card.ValueType) * (100 + combo) / 100 * critical / 100;
        var entry = Hit(performer, victim, strength, Skill.AttackType.Normal);
        entry.isCritical = isCritical;
        entry.comboDamageUpRate = combo > 0 ? combo : null;
        entry.coveredBattleCharacterId = covered?.Id;
        if (covered != null) Use(victim, victim.Under(Effect.Covering));
        else if (victim.IsActive) Displace(victim, entry);
        Suck(victim, entry);
    }

    SkillActionEffectData Hit(Combatant from, Combatant victim, double strength, Skill.AttackType type)
    {
        var isReduced = victim.Reduction(Board.Distance(from.Cell, victim.Cell) > 1) > 0;
        var wound = Wound.Hit(victim, Blows.Round(strength));
        var entry = Add(victim);
        entry.fromBattleCharacterId = from == performer ? null : from.Id;
        (entry.attackType, entry.damage, entry.isKnockedOut) = (type, wound.Damage, wound.IsKnockedOut);
        (entry.barrierBroke, entry.isEndured, entry.isDamageReduced) = (wound.BarrierBroke, wound.IsEndured, isReduced);
        if (victim.Side != from.Side) from.Tally.Damage += wound.Damage;
        if (wound.IsKnockedOut) Fall(victim, from);
        return entry;
    }

    /// <summary>Who covered the fallen one, or was covered by him, is free again and is told so.</summary>
    void Fall(Combatant victim, Combatant by)
    {
        var ties = victim.Conditions.Where(condition => condition.Partner != null).Select(condition => (Partner: bout.Find(condition.Partner!.Value)!, condition.Type)).ToList();
        referee.KnockOut(victim, by);
        foreach (var (partner, type) in ties.Where(tie => tie.Partner.IsActive))
        {
            var entry = Add(partner);
            entry.isNeutralized = true;
            entry.neutralizedSkillEffects = [new NeutralizedSkillEffectData { type = type == Effect.Covering ? Effect.Covered : Effect.Covering }];
        }
    }

    /// <summary>A push ends at the first cell that is not free; one that leads nowhere is not mentioned.</summary>
    void Displace(Combatant victim, SkillActionEffectData entry)
    {
        if (rules.effects.Find(effect => effect.kind is SkillRuleKind.Push or SkillRuleKind.Pull) is not { } shove) return;
        var isPush = shove.kind == SkillRuleKind.Push;
        var end = Shove.End(referee.Board, performer.Cell, victim.Cell, isPush ? Amount(shove) : -Amount(shove));
        if (end == victim.Cell) return;
        var isHeld = Resists(victim, isPush ? PassiveEffect.Type.NullifyKnockback : PassiveEffect.Type.NullifyDraw) || victim.Under(Effect.MoveForbidden) != null;
        if (!isHeld) victim.Stand(end);
        var destination = isHeld ? new SkillActionEffectMoveToData { nullified = true } : new SkillActionEffectMoveToData { x = end.x, y = end.y };
        if (isPush) entry.knockbackTo = destination;
        else entry.drawTo = destination;
    }

    void Suck(Combatant victim, SkillActionEffectData entry)
    {
        if (victim.Side == performer.Side || DrainRate == 0) return;
        if (Resists(victim, PassiveEffect.Type.NullifyHpAbsorb)) entry.nullifiedHpAbsorb = true;
        else sucked += entry.damage!.Value;
    }

    /// <summary>Who was struck, still stands and is within an arm's reach answers.</summary>
    void Counters()
    {
        foreach (var strike in strikes)
        {
            var victim = strike.Victim;
            if (!performer.IsActive || strike.IsCovered || !victim.IsActive || victim.Side == performer.Side || Board.Distance(victim.Cell, performer.Cell) != 1) continue;
            if (victim.Under(Effect.Counter) is not { } counter) continue;
            var entry = Hit(victim, performer, Blows.Hit(victim, performer, counter.Amount, Skill.ValueType.Power), Skill.AttackType.Counter);
            (entry.counterSkillId, entry.counterSkillValueType, entry.counterSkillValue) = (counter.SkillId, Skill.ValueType.Power, counter.Amount);
            Use(victim, counter);
        }
    }

    /// <summary>Allies beside a struck opponent join in.</summary>
    void AdditionalAttacks()
    {
        if (!performer.IsActive) return;
        var supporters = new HashSet<Combatant>();
        foreach (var strike in strikes.Where(strike => !strike.IsCovered && strike.Victim.Side != performer.Side))
            foreach (var ally in Beside(strike.At))
            {
                if (!strike.Victim.IsActive || !supporters.Contains(ally) && supporters.Count == MostSupporters) continue;
                supporters.Add(ally);
                ally.Tally.AdditionalAttacks++;
                Hit(ally, strike.Victim, Blows.Additional(ally, strike.Victim), Skill.AttackType.Additional);
            }
    }

    IEnumerable<Combatant> Beside(IntVector2 cell) => new[] { cell.x - 1, cell.x + 1 }.Select(x => referee.Board.At(new IntVector2(x, cell.y)))
        .OfType<Combatant>().Where(ally => ally.Side == performer.Side && ally != performer && !strikes.Exists(strike => strike.Victim == ally)).ToList();

    /// <summary>A passive effect that takes the happening away, and is used up by it.</summary>
    static bool Resists(Combatant bearer, PassiveEffect.Type type)
    {
        if (bearer.Has(type) is not { } trait) return false;
        if (trait.Count != null) trait.Count--;
        return true;
    }

    void Use(Combatant bearer, Condition? condition)
    {
        if (condition?.Uses is not { } uses) return;
        condition.Uses = uses - 1;
        if (uses <= 1) referee.Release(bearer, condition);
    }
}
