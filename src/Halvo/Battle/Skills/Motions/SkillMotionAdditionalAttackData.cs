/*
 * Works out from one effect what the performance of a follow-up strike needs: the damage, who
 * takes it and for whom, and which motion he plays. The values are fixed in the constructor, where
 * a missing amount or flag is read as 0 or false; the cover properties and GetDamageMotionKey only
 * combine them.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A friend of the performer, standing beside the target, strikes too.</summary>
public sealed class SkillMotionAdditionalAttackData : SkillMotionData, ISkillMotionDamage
{
    public SkillMotionAdditionalAttackData(SkillData skill, SkillActionEffectData effect, List<SkillActionEffectData> allEffects,
        IntVector2 distance, bool isAllyBetween, bool isAttackToLeft, List<PassiveEffect.Type> passiveEffectTypes)
        : base(SkillMotionPhase.AdditionalAttack, skill, effect.fromBattleCharacterId ?? 0, effect.toBattleCharacterId, distance, isAllyBetween)
    {
        (totalDamage, isKnockedOut, isEndured) = (effect.damage ?? 0, effect.isKnockedOut == true, effect.isEndured == true);
        (isDamageReduced, coveredBattleCharacterId, this.isAttackToLeft) = (effect.isDamageReduced == true, effect.coveredBattleCharacterId, isAttackToLeft);
        // Looks through allEffects, because the critical hit belongs to the performer's own effect
        // and not to this one.
        hasCriticalAtNormalAttack = allEffects.Any(other => other is { attackType: Skill.AttackType.Normal, isCritical: true } && other.toBattleCharacterId == toCharacterId);
        // Of the passives only Endure can show here; the rest are dropped.
        KeepPassives(passiveEffectTypes, PassiveEffect.Type.Endure);
    }

    public int totalDamage { get; }
    public bool isEndured { get; }
    public bool isDamageReduced { get; }
    public bool isCritical => false;
    public int damageCount => 1;

    /// <summary>The performer's own hit on the same target was critical.</summary>
    public bool hasCriticalAtNormalAttack { get; }

    public long? coveredBattleCharacterId { get; }

    /// <summary>On the screen, not on the board.</summary>
    public bool isAttackToLeft { get; }

    public bool isCover => coveredBattleCharacterId != null;

    public bool isCoverOrDamageReduced => isCover || isDamageReduced;

    public bool isCoverOrDamageReducedOrEndured => isCoverOrDamageReduced || isEndured;

    /// <summary>
    /// Reduced damage comes before direction: a covered hit from behind still gives damage_reduce.
    /// </summary>
    public string GetDamageMotionKey(bool isDamageFromBack) =>
        isCoverOrDamageReducedOrEndured ? "damage_reduce" : isDamageFromBack ? "damage_back" : "additional_attack_damage";

    public override IEnumerable<long> RelatedCharacterIds()
    {
        foreach (var id in base.RelatedCharacterIds()) yield return id;
        // The one who was covered is not struck, but has to hear of it as well.
        if (coveredBattleCharacterId is { } covered) yield return covered;
    }
}
