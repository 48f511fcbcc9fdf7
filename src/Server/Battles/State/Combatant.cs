using System;
using System.Collections.Generic;
using Halvo.Models.Data;
using Effect = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo.Server;

/// <summary>Somebody in a battle.</summary>
sealed class Combatant : IBattleCharacterState
{
    const int StopMilliseconds = 5000, HighestReduction = 80, LowestPace = 1000;

    public long Id { get; set; }

    public Battle.OrderSequence Side { get; set; }

    public BattleCharacter.Status Status { get; set; } = BattleCharacter.Status.Active;

    public string Name { get; set; } = "";

    /// <summary>Nobody plays an enemy of a quest.</summary>
    public long? UserId { get; set; }

    public bool IsBot { get; set; }

    /// <summary>Of a computer player, 1 to 10.</summary>
    public int Strength { get; set; }

    /// <summary>The computer plays for the player.</summary>
    public bool IsAutomatic { get; set; }

    public bool IsLeader { get; set; }

    /// <summary>The kind of character, or of quest enemy.</summary>
    public long MasterId { get; set; }

    public int MaxHp { get; set; }

    public int Hp { get; set; }

    public int Ap { get; set; }

    public int Barrier { get; set; }

    public int Power { get; set; }

    public int Technique { get; set; }

    public int Defense { get; set; }

    /// <summary>Corrections of the kind.</summary>
    public float DamageRatio { get; set; } = 1;

    public float HealRatio { get; set; } = 1;

    public int X { get; set; }

    public int Y { get; set; }

    public int MovingRangeId { get; set; }

    /// <summary>Milliseconds from one move to the next, as the kind has it.</summary>
    public int Pace { get; set; }

    /// <summary>The second of the running order.</summary>
    public int? LastMoved { get; set; }

    public List<Condition> Conditions { get; set; } = [];

    public List<Trait> Traits { get; set; } = [];

    public List<HandCard> Cards { get; set; } = [];

    public DateTime? KnockedOutAt { get; set; }

    /// <summary>The player's pin: a person or a cell.</summary>
    public long? TalkTarget { get; set; }

    public int? TalkX { get; set; }

    public int? TalkY { get; set; }

    public bool WantsBurst { get; set; }

    public Tally Tally { get; set; } = new();

    public EnemyPart? Enemy { get; set; }

    public PlayerPart? Player { get; set; }

    public bool IsActive => Status == BattleCharacter.Status.Active;

    public IntVector2 Cell => new(X, Y);

    public void Stand(IntVector2 cell) => (X, Y) = (cell.x, cell.y);

    int IBattleCharacterState.ap => Ap;

    IntVector2 IBattleCharacterState.position => Cell;

    long IBattleCharacterState.id => Id;

    Battle.OrderSequence IBattleCharacterState.orderSequence => Side;

    BattleCharacter.Status IBattleCharacterState.status => Status;

    List<BattleCharacterSkillEffectData> IBattleCharacterState.skillEffects => Conditions.ConvertAll(BoutView.Condition);

    bool IBattleCharacterState.AnySkillEffects(params ReadOnlySpan<BattleCharacter.SkillEffectType> types)
    {
        foreach (var condition in Conditions)
            if (types.Contains(condition.Type)) return true;
        return false;
    }

    // Somebody's values under everything that lies on them.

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
