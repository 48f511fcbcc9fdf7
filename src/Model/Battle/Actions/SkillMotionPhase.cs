using System;

namespace Halvo.Models.Data;

/// <summary>When an effect is played during a skill's performance.</summary>
[Flags]
public enum SkillMotionPhase
{
    Unknown = 0, NormalAttack = 1, NormalEffect = 2, MovePosition = 4, SelfDamage = 8, Barrier = 16, HealHp = 32, HpAbsorb = 64,
    AdditionalAttack = 128, ApAbsorb = 256,
    EffectSpawnable = NormalEffect | Barrier | HealHp | ApAbsorb,
    Impactable = EffectSpawnable | NormalAttack | SelfDamage
}

/// <summary>In which part of a skill a passive effect shows.</summary>
public enum SkillPassivePhase { Unknown = 0, Skill = 1, AdditionalAttack = 2, Counter = 3 }
