/*
 * Carries the text, place and timing of a flying word, and decides from a skill effect whether its
 * word should rise or sink. BattleFlyingText reads isUp to choose its starting side: true starts
 * below the resting place, false above it.
 */
using System;
using static Halvo.Models.Data.BattleCharacter.SkillEffectType;
using SkillEffectType = Halvo.Models.Data.BattleCharacter.SkillEffectType;

namespace Halvo;

/// <param name="offsetY">Where it rests.</param>
/// <param name="wait">Seconds for which it rests.</param>
public record BattleFlyingTextData(string text, float offsetY, float wait, bool isUp, float waitForReleaseNext) : BattleFlyingObjectData(waitForReleaseNext)
{
    /// <summary>What helps rises, what harms sinks.</summary>
    public static bool IsUpAnimation(SkillEffectType effectType)
    {
        // Effects have no default direction: a new SkillEffectType must be added to one of the
        // lists, or the call throws.
        switch (effectType)
        {
            // NeutralizeNegative counts as help, while NeutralizeAll and NeutralizePositive below
            // count as harm.
            case AttackBuff or PowerBuff or TechniqueBuff or DefenseBuff or CriticalRateBuff or MoveCoolTimeShorteningBuff or ChainGaugeRateBuff
                or AdditionalAttackBuff or ComboDamageBuff or ComboDurationBuff or DamageReductionBuff or RangeDamageReductionBuff or HealBuff
                or NeutralizeNegative or Counter or CounterTriggered or Covering or Covered or HealOverTime or HpAbsorb or Move:
                return true;
            case AttackDebuff or PowerDebuff or TechniqueDebuff or DefenseDebuff or MoveCoolTimeShorteningDebuff or HealDebuff or NeutralizeAll
                or NeutralizePositive or SelfDamage or MoveForbidden or MoveStopped or DamageOverTime or Burn or SealedSkill or AdditionalDamage:
                return false;
            // Logged as an error but still answered with false, so the caller goes on instead of
            // failing.
            case ApAbsorb:
                Debug.LogError("ApAbsorbはここにきません");
                return false;
            default:
                throw new ArgumentOutOfRangeException(nameof(effectType), effectType, null);
        }
    }
}
