using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Somebody in a battle.</summary>
sealed partial class Combatant : IBattleCharacterState
{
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
}
