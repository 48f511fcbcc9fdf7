using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What a skill would bring, without playing it.</summary>
sealed class Outlook(Referee referee)
{
    const double KnockOut = 60, Healing = 0.8, NewCondition = 40, Supporter = 15;

    /// <summary>From then on enemies only fight: two sides that heal more than they are hurt would never come to an end.</summary>
    const int LongFight = 30;

    /// <summary>So much more than expected a blow may do at most: critical, at the end of a combo.</summary>
    const double Most = 2.25;

    readonly List<Combatant> struck = [];

    /// <summary>Somebody else's opponent: no blow is worth it that might fell him.</summary>
    public Combatant? Spared { get; set; }

    public double Worth(Combatant who, HandCard card, SkillData skill, IntVector2 aim)
    {
        Reach.Struck(struck, referee.Bout, who, skill, aim);
        double worth = 0;
        foreach (var effect in referee.Rules(card).effects)
        {
            if (effect.onSelf || effect.kind == SkillRuleKind.Warning) worth += Worth(who, card, effect, who);
            else
                foreach (var target in struck) worth += Worth(who, card, effect, target);
        }
        return worth;
    }

    double Worth(Combatant who, HandCard card, SkillRuleEffect effect, Combatant target)
    {
        var isFriend = target.Side == who.Side;
        switch (effect.kind)
        {
            case SkillRuleKind.Attack:
                var damage = Blows.Hit(who, target, card.Value ?? 0, card.ValueType);
                if (target == Spared && target.Vigour - Most * damage - Support(who, target) <= 0) return double.NegativeInfinity;
                var harm = Math.Min(damage, target.Vigour) + (damage >= target.Vigour ? KnockOut : 0) + (isFriend ? 0 : Supporter * Supporters(who, target));
                return isFriend ? -harm : harm;
            case SkillRuleKind.Heal:
                return who.Enemy != null && referee.Bout.Turn > LongFight ? 0 : Healing * Blows.Heal(who, target, card.Value ?? 0);
            case SkillRuleKind.Barrier:
                return Healing / 2 * Blows.Barrier(target, Amount(card, effect));
            case SkillRuleKind.Status or SkillRuleKind.Counter or SkillRuleKind.Cover or SkillRuleKind.Seal:
                var type = effect.status ?? BattleCharacter.SkillEffectType.SealedSkill;
                return target.Under(type) != null ? 0 : Conditions.IsGood(type) == isFriend ? NewCondition : -NewCondition;
            case SkillRuleKind.Neutralize:
                var removable = 0;
                foreach (var condition in target.Conditions)
                    if (Conditions.Is(condition.Type, effect.status!.Value)) removable += Conditions.IsGood(condition.Type) == isFriend ? -1 : 1;
                return NewCondition * removable;
            case SkillRuleKind.Warning:
                return who.Enemy?.Warned == null && Threatens(who, effect.skillId!.Value) ? KnockOut + NewCondition : 0;
            // Welcome, but no reason to play a card.
            case SkillRuleKind.SelfDamage or SkillRuleKind.Push or SkillRuleKind.Pull or SkillRuleKind.Swap or SkillRuleKind.Move or SkillRuleKind.Drain or SkillRuleKind.AbsorbAp:
                return 0;
            default:
                throw new NotSupportedException($"Nobody knows what {effect.kind} is worth.");
        }
    }

    /// <summary>Nobody announces a blow where nobody stands; he goes nearer first.</summary>
    bool Threatens(Combatant who, int skillId)
    {
        var skill = referee.Master.Skills[skillId];
        return referee.Bout.Active(referee.Bout.Against(who.Side).Order).Any(foe => skill.IsInTargetableRange(foe.X, foe.Y, who.X, who.Y));
    }

    int Supporters(Combatant who, Combatant target) => (Beside(who, target, -1) != null ? 1 : 0) + (Beside(who, target, 1) != null ? 1 : 0);

    double Support(Combatant who, Combatant target) =>
        (Beside(who, target, -1) is { } left ? Blows.Additional(left, target) : 0) + (Beside(who, target, 1) is { } right ? Blows.Additional(right, target) : 0);

    Combatant? Beside(Combatant who, Combatant target, int step) =>
        referee.Board.At(new IntVector2(target.X + step, target.Y)) is { } ally && ally != who && ally.Side == who.Side ? ally : null;

    static int Amount(HandCard card, SkillRuleEffect effect) => effect.amounts[Math.Min(card.Level, effect.amounts.Count) - 1];
}
