using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>When an effect is performed, for whom, and which passive effects show with it.</summary>
public partial class SkillActionEffectData
{
    private List<PassiveEffect.Type>? _passiveEffectTypes;

    public SkillMotionPhase CalculateMotionPhase() => this switch
    {
        { attackType: Skill.AttackType.Normal or Skill.AttackType.Counter } => SkillMotionPhase.NormalAttack,
        { attackType: Skill.AttackType.Additional } => SkillMotionPhase.AdditionalAttack,
        { attackType: Skill.AttackType.Self } => SkillMotionPhase.SelfDamage,
        { healHp: not null, skillEffectType: BattleCharacter.SkillEffectType.HpAbsorb } => SkillMotionPhase.HpAbsorb,
        { healHp: not null } => SkillMotionPhase.HealHp,
        { gotBarrierAmount: not null } => SkillMotionPhase.Barrier,
        { isPositionSwapped: true } or { skillEffectType: BattleCharacter.SkillEffectType.Move } => SkillMotionPhase.MovePosition,
        { absorbApAmount: not null } => SkillMotionPhase.ApAbsorb,
        { skillEffectType: not null } or { isNeutralized: not null } => SkillMotionPhase.NormalEffect,
        _ => SkillMotionPhase.Unknown,
    };

    /// <summary>Without a source of its own the effect comes from the performer.</summary>
    public bool IsSatisfied(long performerCharacterId, long fromCharacterId, long toCharacterId) =>
        fromCharacterId == (fromBattleCharacterId ?? performerCharacterId) && toCharacterId == toBattleCharacterId;

    public bool IsSatisfiedMotionPhase(SkillMotionPhase phase, long performerCharacterId, long fromCharacterId, long toCharacterId) =>
        phase == CalculateMotionPhase() && IsSatisfied(performerCharacterId, fromCharacterId, toCharacterId);

    public SkillPassivePhase CalcuatePassivePhase() => attackType == Skill.AttackType.Additional ? SkillPassivePhase.AdditionalAttack
        : counterSkillId is not null ? SkillPassivePhase.Counter
        : SkillPassivePhase.Skill;

    public bool IsSatisfiedPassiveEffect(SkillPassivePhase phase, long performerCharacterId, long fromCharacterId, long toCharacterId) =>
        phase == CalcuatePassivePhase() && IsSatisfied(performerCharacterId, fromCharacterId, toCharacterId);

    public List<PassiveEffect.Type> GetPassiveEffectTypes()
    {
        if (_passiveEffectTypes is not null)
            return _passiveEffectTypes;
        var types = new List<PassiveEffect.Type>();
        if (nullified == true && skillEffectType is { } type)
            types.Add(type.ToPassiveEffectType());
        else if (nullified == true && isPositionSwapped == false)
            types.Add(PassiveEffect.Type.NullifySwapPosition);
        if (nullifiedHpAbsorb == true)
            types.Add(PassiveEffect.Type.NullifyHpAbsorb);
        if (isHealHpByPassiveEffect == true)
            types.Add(PassiveEffect.Type.HpAbsorb);
        if (isEndured == true)
            types.Add(PassiveEffect.Type.Endure);
        if (knockbackTo is { nullified: true })
            types.Add(PassiveEffect.Type.NullifyKnockback);
        if (drawTo is { nullified: true })
            types.Add(PassiveEffect.Type.NullifyDraw);
        return _passiveEffectTypes = types;
    }
}
