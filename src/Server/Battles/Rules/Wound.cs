using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a hit did. The barrier goes first, then the hit points.</summary>
readonly record struct Wound(int Damage, bool BarrierBroke, bool IsKnockedOut, bool IsEndured)
{
    public static Wound Hit(Combatant target, int damage)
    {
        var broke = target.Barrier > 0 && damage >= target.Barrier;
        var isDeadly = damage >= target.Vigour;
        var endures = isDeadly && target.Has(PassiveEffect.Type.Endure) is { } trait && trait.Count-- > 0;
        Lose(target, damage);
        if (endures) target.Hp = 1;
        return new Wound(damage, broke, isDeadly && !endures, endures);
    }

    /// <summary>For what never knocks out: poison, burns, recoil.</summary>
    /// <returns>The damage that was left of it.</returns>
    public static int Bear(Combatant target, int percent)
    {
        var damage = Math.Min(target.MaxHp * percent / 100, target.Vigour - 1);
        Lose(target, damage);
        return damage;
    }

    static void Lose(Combatant target, int damage)
    {
        var held = Math.Min(target.Barrier, damage);
        target.Barrier -= held;
        target.Hp = Math.Max(0, target.Hp - (damage - held));
    }
}
