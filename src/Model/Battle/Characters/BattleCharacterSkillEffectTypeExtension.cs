/*
 * Sorts status effects by type: whether they work over time, and which passive effect cancels
 * them. ToPassiveEffectType knows seven harmful types and throws for any other, HealDebuff
 * included, so callers must limit what they pass in.
 */
using System;

namespace Halvo.Models.Data;

public static class BattleCharacterSkillEffectTypeExtension
{
    /// <summary>
    /// True for healing as well as for damage, so it does not mean harm. HealOverTime passes this
    /// test, yet makes ToPassiveEffectType throw.
    /// </summary>
    public static bool GetIsOverTime(this BattleCharacter.SkillEffectType type) =>
        type is BattleCharacter.SkillEffectType.DamageOverTime or BattleCharacter.SkillEffectType.HealOverTime
            or BattleCharacter.SkillEffectType.Burn;

    /// <summary>The passive effect that nullifies a status effect.</summary>
    public static PassiveEffect.Type ToPassiveEffectType(this BattleCharacter.SkillEffectType effectType) => effectType switch
    {
        BattleCharacter.SkillEffectType.PowerDebuff => PassiveEffect.Type.NullifyPowerDebuff,
        BattleCharacter.SkillEffectType.TechniqueDebuff => PassiveEffect.Type.NullifyTechniqueDebuff,
        BattleCharacter.SkillEffectType.DefenseDebuff => PassiveEffect.Type.NullifyDefenseDebuff,
        BattleCharacter.SkillEffectType.MoveCoolTimeShorteningDebuff => PassiveEffect.Type.NullifyMoveCoolTimeShorteningDebuff,
        BattleCharacter.SkillEffectType.DamageOverTime => PassiveEffect.Type.NullifyDamageOverTime,
        BattleCharacter.SkillEffectType.MoveStopped => PassiveEffect.Type.NullifyMoveStopped,
        BattleCharacter.SkillEffectType.Burn => PassiveEffect.Type.NullifyBurn,
        _ => throw new NotImplementedException("渡された特殊効果は実装しておりません"),
    };
}
