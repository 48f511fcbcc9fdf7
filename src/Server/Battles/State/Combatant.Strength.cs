using System;
using Halvo.Models.Data;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>Somebody's values under everything that lies on them.</summary>
sealed partial class Combatant
{
    const int StopMilliseconds = 5000, HighestReduction = 80, LowestPace = 1000;

    public int Vigour => Hp + Barrier;

    public Condition? Under(Effect type) => Conditions.Find(condition => condition.Type == type);

    public Trait? Has(PassiveEffect.Type type) => Traits.Find(trait => trait.Type == type && trait.Count != 0);

    public int Raised(Effect up, Effect? down = null, PassiveEffect.Type? trait = null) =>
        (Under(up)?.Amount ?? 0) - (down is { } type ? Under(type)?.Amount ?? 0 : 0) + (trait is { } own ? Has(own)?.Amount ?? 0 : 0);

    /// <summary>Percent on every hit that it deals.</summary>
    public int Fury => 100 + Raised(Effect.AttackBuff, Effect.AttackDebuff) + (Enemy is { IsRaging: true } ? 20 : 0)
        + (Hp * 2 > MaxHp ? Has(PassiveEffect.Type.DrugUse)?.Amount ?? 0 : 0);

    public double Force(Skill.ValueType by) => by == Skill.ValueType.Power
        ? Power * (100 + Raised(Effect.PowerBuff, Effect.PowerDebuff)) / 100.0
        : Technique * (100 + Raised(Effect.TechniqueBuff, Effect.TechniqueDebuff)) / 100.0;

    public double Toughness => Math.Max(0, Defense * (100 + Raised(Effect.DefenseBuff, Effect.DefenseDebuff)) / 100.0);

    /// <summary>Percent that a hit loses.</summary>
    public int Reduction(bool isRanged) => Math.Clamp(
        Raised(Effect.DamageReductionBuff, trait: PassiveEffect.Type.RaiseDamageReduce) + (isRanged ? Raised(Effect.RangeDamageReductionBuff) : 0), 0, HighestReduction);

    /// <summary>Milliseconds from one move to the next.</summary>
    public int PaceNow => Math.Max(LowestPace, Pace * (100 - Raised(
        Effect.MoveCoolTimeShorteningBuff, Effect.MoveCoolTimeShorteningDebuff, PassiveEffect.Type.RaiseShortingMoveCoolTime)) / 100);

    /// <summary>Milliseconds that it stands still when an order begins.</summary>
    public int Stop => Under(Effect.MoveStopped) != null ? StopMilliseconds : 0;

    /// <summary>Whether its legs are ready in that second of the order.</summary>
    public bool CanMove(double second) => Under(Effect.MoveForbidden) == null
        && (LastMoved is { } last ? (second - last) * 1000 >= PaceNow : second * 1000 >= Stop);

    /// <summary>One entry of a kind: the longer one stays.</summary>
    /// <returns>What lies on it now.</returns>
    public Condition Receive(Condition given)
    {
        var old = Under(given.Type);
        if (old != null && Length(old) > Length(given)) return old;
        Conditions.Remove(old!);
        Conditions.Add(given);
        return given;
    }

    static int Length(Condition condition) => (condition.Turns ?? 99) * 100 + condition.Amount;

}
