using System;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>Everything that is no hit.</summary>
sealed partial class Performance
{
    /// <summary>The damage that hit points can be drawn from.</summary>
    int sucked;

    int Amount(SkillRuleEffect effect) => effect.amounts is { Count: > 0 } amounts ? amounts[Math.Min(card.Level, amounts.Count) - 1] : 0;

    void Apply(SkillRuleEffect effect, Combatant to)
    {
        switch (effect.kind)
        {
            case SkillRuleKind.Heal: Heal(to); break;
            case SkillRuleKind.Barrier: Shield(to, Amount(effect)); break;
            case SkillRuleKind.Status or SkillRuleKind.Counter: Give(to, effect); break;
            case SkillRuleKind.Neutralize: Neutralize(to, effect.status!.Value); break;
            case SkillRuleKind.SelfDamage: Recoil(Amount(effect)); break;
            case SkillRuleKind.Swap: Swap(to); break;
            case SkillRuleKind.Move: Leap(); break;
            case SkillRuleKind.Cover: Cover(to, effect); break;
            case SkillRuleKind.AbsorbAp: Steal(to, Amount(effect)); break;
            case SkillRuleKind.Seal: Seal(to, effect); break;
            case SkillRuleKind.Warning: Warn(effect.skillId!.Value); break;
            // Parts of the blow itself.
            case SkillRuleKind.Attack or SkillRuleKind.Push or SkillRuleKind.Pull or SkillRuleKind.Drain: break;
            default: throw new NotSupportedException($"Nobody knows what {effect.kind} does.");
        }
    }

    void Heal(Combatant to)
    {
        var healed = Blows.Heal(performer, to, card.Value ?? 0);
        to.Hp += healed;
        performer.Tally.Healed += healed;
        Add(to).healHp = healed;
    }

    void Shield(Combatant to, int percent)
    {
        var gained = Blows.Barrier(to, percent);
        to.Barrier += gained;
        performer.Tally.Barrier += gained;
        Add(to).gotBarrierAmount = gained;
    }

    void Give(Combatant to, SkillRuleEffect effect) => Give(to, new Condition
    {
        Type = effect.status!.Value,
        Amount = Amount(effect),
        Turns = effect.turns,
        Uses = effect.uses,
        SkillId = effect.skillId,
    });

    void Give(Combatant to, Condition condition)
    {
        var entry = Add(to);
        entry.skillEffectType = condition.Type;
        if (Conditions.Guard(condition.Type) is { } guard && Resists(to, guard))
        {
            entry.nullified = true;
            return;
        }
        condition.IsFresh = bout.Order == Battle.OrderSequence.Second;
        var lies = to.Receive(condition);
        (entry.remainingTurn, entry.remainingCount) = (lies.Turns, lies.Uses);
        performer.Tally.Conditions++;
        Note(to, condition.Type);
    }

    void Neutralize(Combatant to, Effect which)
    {
        var removed = to.Conditions.Where(condition => Conditions.Is(condition.Type, which)).ToList();
        foreach (var condition in removed) referee.Release(to, condition);
        var entry = Add(to);
        entry.skillEffectType = which;
        entry.isNeutralized = true;
        entry.neutralizedSkillEffects = removed.ConvertAll(condition => new NeutralizedSkillEffectData { type = condition.Type });
        record.releasedEffectDescriptions.AddRange(BoutTexts.Ends(referee.Master, removed.ConvertAll(condition => (to, condition.Type))));
    }

    void Recoil(int percent)
    {
        var entry = Add(performer);
        entry.attackType = Skill.AttackType.Self;
        entry.damage = Wound.Bear(performer, percent);
    }

    void Swap(Combatant with)
    {
        var isHeld = Resists(with, PassiveEffect.Type.NullifySwapPosition);
        var entry = Add(with);
        entry.isPositionSwapped = !isHeld;
        if (isHeld) entry.nullified = true;
        if (isHeld) return;
        var cell = with.Cell;
        with.Stand(performer.Cell);
        performer.Stand(cell);
    }

    void Leap()
    {
        performer.Stand(aim);
        var entry = Add(performer);
        entry.skillEffectType = Effect.Move;
        entry.moveTo = new SkillActionEffectMoveToData { x = aim.x, y = aim.y };
    }

    void Cover(Combatant target, SkillRuleEffect effect)
    {
        Condition Link(Effect type, Combatant partner) => new()
        {
            Type = type, Turns = effect.turns, Uses = effect.uses, Partner = partner.Id, IsFresh = bout.Order == Battle.OrderSequence.Second,
        };
        performer.Conditions.Add(Link(Effect.Covering, target));
        target.Conditions.Add(Link(Effect.Covered, performer));
        var entry = Add(performer);
        entry.skillEffectType = Effect.Covering;
        entry.coveredBattleCharacterId = target.Id;
        (entry.remainingTurn, entry.remainingCount) = (effect.turns, effect.uses);
        performer.Tally.Conditions++;
        Note(performer, Effect.Covering);
    }

    /// <summary>Percent of the damage that comes back as hit points.</summary>
    int DrainRate => (rules.effects.Find(effect => effect.kind == SkillRuleKind.Drain) is { } drain ? Amount(drain) : 0) + (performer.Has(PassiveEffect.Type.HpAbsorb)?.Amount ?? 0);

    void Drain()
    {
        if (sucked == 0) return;
        var healed = Math.Min(performer.MaxHp - performer.Hp, sucked * DrainRate / 100);
        performer.Hp += healed;
        var entry = Add(performer);
        (entry.skillEffectType, entry.healHp) = (Effect.HpAbsorb, healed);
        if (performer.Has(PassiveEffect.Type.HpAbsorb) != null) entry.isHealHpByPassiveEffect = true;
    }

    void Steal(Combatant from, int points)
    {
        var room = referee.Master.Constant(side.HasBurst ? "max_ap_in_chain_burst" : "max_ap") - performer.Ap;
        var taken = Math.Max(0, Math.Min(points, Math.Min(from.Ap, room)));
        if (taken == 0) return;
        from.Ap -= taken;
        performer.Ap += taken;
        var entry = Add(from);
        entry.fromBattleCharacterId = performer.Id;
        (entry.skillEffectType, entry.absorbApAmount) = (Effect.ApAbsorb, taken);
    }

    void Seal(Combatant to, SkillRuleEffect effect)
    {
        var cards = to.Cards.Where(card => !card.IsExclusive && card.Sealed == 0 && Hand.Holds(to, card)).ToList();
        for (var left = Amount(effect); left > 0 && cards.Count > 0; left--)
        {
            var sealedCard = referee.Dice.Pick(cards);
            sealedCard.Sealed = effect.turns ?? 1;
            cards.Remove(sealedCard);
        }
        Give(to, new Condition { Type = Effect.SealedSkill, Turns = effect.turns });
    }

    void Warn(int skillId)
    {
        performer.Enemy!.Warned = skillId;
        var entry = Add(performer);
        (entry.warningSkillId, entry.warningSkillLevel) = (skillId, card.Level);
    }
}
