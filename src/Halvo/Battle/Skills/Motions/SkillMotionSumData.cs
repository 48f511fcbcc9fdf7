/*
 * Adds up the HP or AP that one skill moves between a pair of characters. The base constructor
 * filters the effects by phase and pair and sums the amount that the derived class picks with its
 * delegate. The derived classes give that sum a name and say which state is shown and on whom.
 */
using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>An amount that passes between two characters: everything that one skill brings, added up.</summary>
public abstract class SkillMotionSumData : SkillMotionData, ISkillMotionEffectSpawnable
{
    /// <summary>
    /// The delegate runs inside this constructor, before the body of a derived one, so it must
    /// depend on the effect alone.
    /// </summary>
    protected SkillMotionSumData(SkillMotionPhase phase, SkillData skill, long performerCharacterId, long fromCharacterId, long toCharacterId,
        IntVector2 distance, bool isAllyBetween, List<SkillActionEffectData>? allEffects, Func<SkillActionEffectData, int?> amount)
        : base(phase, skill, fromCharacterId, toCharacterId, distance, isAllyBetween)
    {
        // Null effects count as none and leave the sum at 0.
        foreach (var effect in allEffects ?? [])
        {
            if (!effect.IsSatisfiedMotionPhase(phase, performerCharacterId, fromCharacterId, toCharacterId)) continue;
            // An effect without an amount adds nothing: 30, null and 20 make 50.
            sum += amount(effect) ?? 0;
            isCounter |= effect.counterSkillId != null;
        }
    }

    protected int sum { get; }

    public virtual IEnumerable<long> EnumerateCharacterIds() => [toCharacterId];

    public virtual BattleSkillEffectEnum.SkillState GetSkillState() => BattleSkillEffectEnum.SkillState.Effect;
}

/// <summary>
/// Keeps the inherited state and shows on the receiver only.
/// </summary>
public sealed class SkillMotionHealHpData(SkillData skill, long performerCharacterId, long fromCharacterId, long toCharacterId,
    List<SkillActionEffectData> allEffects, IntVector2 distance, bool isAllyBetween)
    : SkillMotionSumData(SkillMotionPhase.HealHp, skill, performerCharacterId, fromCharacterId, toCharacterId, distance, isAllyBetween, allEffects, effect => effect.healHp)
{
    public int healHp => sum;
}

/// <summary>The performer lives on what others lose. Without effects it only shows that the target does not allow it.</summary>
public sealed class SkillMotionHpAbsorbData : SkillMotionSumData
{
    /// <summary>
    /// Distance and allegiance are not passed in: the distance is zero and the pair counts as
    /// allied, even if it is not.
    /// </summary>
    public SkillMotionHpAbsorbData(SkillData skill, long performerCharacterId, long fromCharacterId, long toCharacterId,
        List<SkillActionEffectData>? allEffects, List<PassiveEffect.Type> passiveEffectTypes)
        : base(SkillMotionPhase.HpAbsorb, skill, performerCharacterId, fromCharacterId, toCharacterId, default, true, allEffects, effect => effect.healHp) =>
        KeepPassives(passiveEffectTypes, PassiveEffect.Type.NullifyHpAbsorb);

    /// <summary>
    /// Summed from healHp, thus what is gained, not the damage dealt.
    /// </summary>
    public int healHp => sum;

    public override BattleSkillEffectEnum.SkillState GetSkillState() => BattleSkillEffectEnum.SkillState.HpAbsorption;
}

public sealed class SkillMotionApAbsorbData(SkillData skill, long performerCharacterId, long fromCharacterId, long toCharacterId,
    IntVector2 distanceBetween, bool isAllyBetween, List<SkillActionEffectData> effects)
    : SkillMotionSumData(SkillMotionPhase.ApAbsorb, skill, performerCharacterId, fromCharacterId, toCharacterId, distanceBetween, isAllyBetween, effects, effect => effect.absorbApAmount)
{
    public int transferedApAmount => sum;

    /// <summary>
    /// Shows on both, the one who loses AP and the one who gains it, unlike the other sums.
    /// </summary>
    public override IEnumerable<long> EnumerateCharacterIds() => [fromCharacterId, toCharacterId];

    public override BattleSkillEffectEnum.SkillState GetSkillState() => BattleSkillEffectEnum.SkillState.ApAbsorb;
}
