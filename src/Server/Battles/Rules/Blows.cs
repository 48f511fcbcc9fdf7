using System;
using Halvo.Models.Data;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>How strong hits and healing are. The dice are not asked here, so that a computer player can weigh what it would do.</summary>
static class Blows
{
    const int AdditionalValue = 40;

    public static double Hit(Combatant from, Combatant to, double value, Skill.ValueType by) =>
        value * from.Force(by) / 100 * from.Fury / 100 * 100 / (100 + to.Toughness) * from.DamageRatio
        * (100 - to.Reduction(Board.Distance(from.Cell, to.Cell) > 1)) / 100;

    /// <summary>What an ally adds who stands beside the one that is struck.</summary>
    public static double Additional(Combatant ally, Combatant to) => Hit(ally, to, AdditionalValue
        * (100 + ally.Raised(Effect.AdditionalAttackBuff, trait: PassiveEffect.Type.RaiseAdditionalAttackDamage)) / 100.0,
        ally.Power >= ally.Technique ? Skill.ValueType.Power : Skill.ValueType.Technique);

    public static int Heal(Combatant from, Combatant to, double value) => Math.Min(to.MaxHp - to.Hp,
        Round(value * from.Force(Skill.ValueType.Technique) / 100 * from.HealRatio * (100 + to.Raised(Effect.HealBuff, Effect.HealDebuff)) / 100));

    public static int Barrier(Combatant to, int percent) => Math.Min(to.MaxHp * percent / 100, to.MaxHp - to.Barrier);

    /// <summary>At least 1.</summary>
    public static int Round(double amount) => Math.Max(1, (int)Math.Round(amount, MidpointRounding.AwayFromZero));
}
