/*
 * Gives names to the numbers in skill effect texts. BattleSkillEffectData casts those numbers
 * directly, so renumbering a value changes what existing texts mean.
 */
namespace Halvo;

public static class BattleSkillEffectEnum
{
    public enum SkillState
    {
        SpineEvent = 101, ChargeStart = 201, ChargeEnd = 202, MoveStart = 301, MoveEnd = 302, InvokeStart = 401, ReturnStart = 501, ReturnEnd = 502,
        FirstImpact = 601, Impact = 602, Effect = 701, ApAbsorb = 702, HpAbsorption = 802, SelfDamage = 803, Endurance = 804, Critical = 805,
        DamageReduced = 806, AdditionalAttackImpact = 807, CounterTriggered = 808
    }

    public enum PositionType { Auto = 0, Bone = 1, Top = 2, Center = 3, Bottom = 4 }

    public enum LayerType { NearAbove = 1, NearUnder = 2, Ground = 3, AboveAll = 4, Auto = 5 }

    public enum TweenType { Default = 0, Horizontal = 1, Vertical = 2 }

    public enum RoleType { Invoker = 1, SelectedTarget = 2, OtherAllyTarget = 3, OtherEnemyTarget = 4, TargetRange = 5, AllTargetableEffectRange = 6 }

    /// <summary>
    /// Numbered differently from RoleType: TargetRange is 7 here but 5 there, so cast neither to
    /// the other.
    /// </summary>
    public enum RoleRangeType
    {
        Invoker = 1, SelectedTarget = 2, AttackAllTargets = 3, EffectAllyTargets = 4, EffectEnemyTargets = 5, EffectAllTargets = 6, TargetRange = 7, AllTargetableEffectRange = 8
    }

    /// <summary>
    /// Auto loops for a Horizontal or Vertical tween and plays once for Default.
    /// </summary>
    public enum LoopType { Auto = 0, LifeTime = 1, Once = 2 }

    public enum TriggerType { Unrestricted = 0, Moved = 1, NotMove = 2 }
}
