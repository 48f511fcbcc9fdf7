using Engine;
using Halvo.Models.Data;
using static Halvo.Models.Data.BattleCharacter.SkillEffectType;
using IconType = Halvo.Models.Data.Skill.IconType;

namespace Halvo;

public static partial class BattleSkillEffectIconAsset
{
    /// <summary>Null for what is over as soon as it has happened.</summary>
    public static Sprite? Find(BattleCharacter.SkillEffectType type) => Find(type switch
    {
        AttackBuff or PowerBuff => IconType.PowerBuff,
        TechniqueBuff => IconType.TechniqueBuff,
        DefenseBuff => IconType.DefenseBuff,
        CriticalRateBuff => IconType.CriticalRateBuff,
        MoveCoolTimeShorteningBuff or ChainGaugeRateBuff or AdditionalAttackBuff or ComboDamageBuff or ComboDurationBuff => IconType.OtherBuff,
        DamageReductionBuff or RangeDamageReductionBuff => IconType.DamageReduction,
        HealBuff => IconType.HealBuff,
        AttackDebuff or PowerDebuff => IconType.PowerDebuff,
        TechniqueDebuff => IconType.TechniqueDebuff,
        DefenseDebuff => IconType.DefenseDebuff,
        MoveCoolTimeShorteningDebuff => IconType.OtherDebuff,
        HealDebuff => IconType.HealDebuff,
        MoveForbidden or MoveStopped => IconType.SealedMoveStopped,
        Counter => IconType.Counter,
        Covering or Covered => IconType.Cover,
        DamageOverTime => IconType.Poison,
        HealOverTime => IconType.Regeneration,
        Burn => IconType.Burn,
        SealedSkill => IconType.SealedSkill,
        BattleCharacter.SkillEffectType.Move => IconType.Move,
        _ => IconType.None,
    });
}
