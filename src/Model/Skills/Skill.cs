/*
 * Collects the numbered kinds that describe skills: whom they aim at, what they do, when they can
 * be used and how they are shown. It holds no logic; TargetableRangeData.Create, for one, reads
 * TargetType to shape a range.
 */
namespace Halvo.Models.Data;

public static class Skill
{
    public enum Type { UnitAttack = 1, MultipleAttack = 2, SpecialAttack = 3, Heal = 4, Support = 5 }

    /// <summary>
    /// AllExceptSelf, AllAlliesExceptSelf and AllOpponents make TargetableRangeData.Create clear
    /// the middle cell; AllyExceptSelf does not.
    /// </summary>
    public enum TargetType
    {
        Ally = 1, AllyExceptSelf = 2, Opponent = 3, All = 4, AllExceptSelf = 5, AllAllies = 6, AllAlliesExceptSelf = 7,
        AllOpponents = 8, Self = 9, Counter = 10, Square = 11
    }

    /// <summary>
    /// Related kinds share a hundred, such as HealHp 201 and Barrier 202.
    /// </summary>
    public enum EffectType
    {
        Attack = 101, HealHp = 201, Barrier = 202, Buff = 301, Debuff = 401, Neutralize = 501, SelfDamage = 601,
        ForbidMove = 701, StopMove = 702, SwapPosition = 801, Counter = 901, Cover = 1001, DamageOverTime = 1101,
        HealOverTime = 1102, Burn = 1103, AttackWarning = 1201, SealSkill = 1301, Move = 1401
    }

    public enum UsableType { Character = 1, Job = 2, Common = 3, Counter = 4 }

    public enum MainColorType { RedTone = 1, GreenTone = 2, BlueTone = 3, PurpleTone = 4 }

    public enum CardAnimationType { Aura = 1, Fire = 2, Halo = 3, Spiral = 4 }

    /// <summary>
    /// Not interchangeable with BattleSkillEffectEnum.TriggerType, where 1 is Moved and NotMove is
    /// 2.
    /// </summary>
    public enum TriggerType { None = 0, NotMovedYet = 1 }

    public enum TriggerEffectType { None = 0, Available = 1 }

    public enum TriggerCardEffectType { None = 0, Aura = 1 }

    /// <summary>
    /// None is 1 here, not 0 as in the trigger enums, so an unset field matches no name.
    /// </summary>
    public enum ValueType { None = 1, Power = 2, Technique = 3, Heal = 4 }

    public enum AvailableType { Available = 1, Unavailable = 2, Sealing = 3, UnavailableByTrigger = 4 }

    public enum AttackType { Normal = 1, Counter = 2, Additional = 3, Self = 4 }

    public enum DamageUpByRemainingHpThresholdType { FirstThreshold = 1, SecondThreshold = 2 }

    public enum RangeType { SelfOnly = 1, DependOnTarget = 2, DependOnRange = 3 }

    /// <summary>
    /// Numbers go in tens by subject. Where a buff and debuff pair has release icons, these lie 2
    /// higher: DefenseBuff 10, ReleaseDefenseBuff 12. For single icons the release is 1 higher, as
    /// with Counter 70 and ReleaseCounter 71.
    /// </summary>
    public enum IconType
    {
        None = 0, DefenseBuff = 10, DefenseDebuff = 11, ReleaseDefenseBuff = 12, ReleaseDefenseDebuff = 13, PowerBuff = 20,
        PowerDebuff = 21, ReleasePowerBuff = 22, ReleasePowerDebuff = 23, TechniqueBuff = 30, TechniqueDebuff = 31,
        ReleaseTechniqueBuff = 32, ReleaseTechniqueDebuff = 33, HealBuff = 40, HealDebuff = 41, ReleaseHealBuff = 42,
        ReleaseHealDebuff = 43, CriticalRateBuff = 50, CriticalRateDebuff = 51, ReleaseCriticalRateBuff = 52,
        ReleaseCriticalRateDebuff = 53, OtherBuff = 60, OtherDebuff = 61, Counter = 70, ReleaseCounter = 71, Cover = 80,
        ReleaseCover = 81, HealFromOtherBuff = 90, DamageReduction = 100, ReleaseDamageReduction = 101, Patience = 110,
        Knockback = 120, SwapPosition = 130, Poison = 140, ReleasePoison = 141, Drain = 150, RobAttackPoint = 160,
        AdditionalAttack = 170, Regeneration = 180, ReleaseRegeneration = 181, ReleaseBuff = 190, ReleaseDebuff = 191,
        SealedSkill = 200, ReleaseSealedSkill = 201, SealedMoveStopped = 210, ReleaseSealedMoveStopped = 211, SelfDamage = 220,
        Move = 230, Burn = 240, ReleaseBurn = 241
    }
}
