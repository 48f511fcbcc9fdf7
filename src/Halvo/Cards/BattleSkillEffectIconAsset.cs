using System;
using System.Collections.Generic;
using Engine;
using Halvo.Models.Data;
using static Halvo.Models.Data.BattleCharacter.SkillEffectType;
using IconType = Halvo.Models.Data.Skill.IconType;

namespace Halvo;

/// <summary>The pictures of what works on a fighter, in "Battle/Status".</summary>
public static class BattleSkillEffectIconAsset
{
    static readonly Dictionary<Skill.IconType, string> paths = MakePaths();

    /// <summary>Null for no icon.</summary>
    public static Sprite? Find(Skill.IconType type) => paths.TryGetValue(type, out var path) ? Assets.Load<Sprite>(path) : null;

    static Dictionary<Skill.IconType, string> MakePaths()
    {
        var made = new Dictionary<Skill.IconType, string>();
        foreach (var type in Enum.GetValues<Skill.IconType>())
            if (type != Skill.IconType.None) made[type] = $"Battle/Status/{char.ToLowerInvariant($"{type}"[0])}{$"{type}"[1..]}";
        return made;
    }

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
