/*
 * Carries the damage that a skill does to its own user, taken from a single effect and fixed at
 * construction.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a skill costs its performer.</summary>
public sealed class SkillMotionSelfDamageData : SkillMotionData, ISkillMotionDamage, ISkillMotionEffectSpawnable
{
    /// <summary>
    /// Without a source in the effect the performer is used; distance is zero and the pair counts
    /// as allied.
    /// </summary>
    public SkillMotionSelfDamageData(SkillData skill, long performerCharacterId, SkillActionEffectData data)
        : base(SkillMotionPhase.SelfDamage, skill, data.fromBattleCharacterId ?? performerCharacterId, data.toBattleCharacterId, default, true) =>
        (totalDamage, isDamageReduced, isCounter) = (data.damage ?? 0, data.isDamageReduced == true, data.counterSkillId != null);

    public int totalDamage { get; }
    public bool isDamageReduced { get; }
    public bool isCritical => false;
    public bool isEndured => false;
    /// <summary>
    /// The damage falls in one piece, so there is no share to work out.
    /// </summary>
    public int damageCount => 1;

    public IEnumerable<long> EnumerateCharacterIds() => [fromCharacterId];

    public BattleSkillEffectEnum.SkillState GetSkillState() => BattleSkillEffectEnum.SkillState.SelfDamage;
}
