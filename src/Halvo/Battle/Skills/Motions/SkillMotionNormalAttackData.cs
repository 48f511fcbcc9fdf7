/*
 * Describes one hit with its damage, its target's movement and the attacks that follow it. The
 * first constructor reads a real effect and scans the others for answers; the second makes a blow
 * without damage from another motion. Whoever plays the motion calls ReduceRemainingDamage once
 * per partial hit, which changes the object, so it can be played through only once. The remaining
 * properties mostly feed the choice of motion in GetDamageMotionKey.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A hit by the performer, or a counter.</summary>
public sealed class SkillMotionNormalAttackData : SkillMotionData, ISkillMotionMultistageDamage, ISkillMotionPositionMovable
{
    /// <summary>
    /// Total damage divided by the number of hits, rounded down; 0 if there are no hits or fewer
    /// points than hits.
    /// </summary>
    readonly int _perDamage;
    readonly SkillActionEffectMoveToData? _toCharacterMoveToData;
    readonly Skill.DamageUpByRemainingHpThresholdType? _damageUpByRemainingHpThresholdType;

    public SkillMotionNormalAttackData(SkillData skill, long performerCharacterId, SkillActionEffectData data, List<SkillActionEffectData> allEffects,
        Skill.ValueType skillValueType, int? skillValue, IntVector2 distanceBetween, bool isAllyBetween, List<PassiveEffect.Type> passiveEffectTypes)
        : base(SkillMotionPhase.NormalAttack, skill, performerCharacterId, data.toBattleCharacterId, distanceBetween, isAllyBetween)
    {
        isCounter = data.counterSkillId != null;
        (totalDamage, isCritical, isEndured) = (data.damage ?? 0, data.isCritical == true, data.isEndured == true);
        (isDamageReduced, isKnockedOut, coveredCharacterId) = (data.isDamageReduced == true, data.isKnockedOut == true, data.coveredBattleCharacterId);
        _damageUpByRemainingHpThresholdType = data.damageUpByRemainingHpThresholdType;
        (this.skillValueType, this.skillValue) = (skillValueType == 0 ? Skill.ValueType.None : skillValueType, skillValue ?? 0);
        (impactType, fakeImpactType) = (SkillMotionImpactType.Attack, SkillMotionImpactType.FakeAttack);
        // A counter is not searched for answers, so its hasAdditionalAttack and isCounterTriggered
        // stay false.
        if (!isCounter) FindAnswers(allEffects);
        (damageCount, remainingDamage) = (skill.attackCount ?? 0, totalDamage);
        remainingDamageCount = damageCount;
        // The check avoids a division by zero when the skill names no attack count.
        if (damageCount > 0) _perDamage = totalDamage / damageCount;
        // Knockback goes before draw if an effect has both; null means that the target stays where
        // it is.
        _toCharacterMoveToData = data.TryGetKnockBack(out _, out _) ? data.knockbackTo : data.TryGetDraw(out _, out _) ? data.drawTo : null;
        KeepPassives(passiveEffectTypes, PassiveEffect.Type.NullifyKnockback, PassiveEffect.Type.NullifyDraw, PassiveEffect.Type.NullifySwapPosition, PassiveEffect.Type.Endure);
    }

    /// <summary>A blow without damage, so that healing and strengthening play through the same motions.</summary>
    public SkillMotionNormalAttackData(SkillMotionData motion, SkillData skillData)
        : base(SkillMotionPhase.NormalAttack, skillData, motion.fromCharacterId, motion.toCharacterId, motion.distanceBetween, motion.isAllyBetween)
    {
        // Damage, hit count and skill value keep their default of 0, so ReduceRemainingDamage
        // gives 0 and the motion key is plain "damage".
        skillValueType = Skill.ValueType.None;
        // The family of the skill decides how the blow shows: a Positive one lands as Positive,
        // preceded by FakePositive.
        var family = skillData.GetFamilyType();
        Debug.Assert(family != SkillData.FamilyType.Attack, "ここにきちゃダメ！" + skillData.name);
        (impactType, fakeImpactType) = family switch
        {
            SkillData.FamilyType.Attack => (SkillMotionImpactType.Attack, SkillMotionImpactType.FakeAttack),
            SkillData.FamilyType.Positive => (SkillMotionImpactType.Positive, SkillMotionImpactType.FakePositive),
            SkillData.FamilyType.Negative => (SkillMotionImpactType.Negative, SkillMotionImpactType.FakeNegative),
            _ => throw new ArgumentOutOfRangeException(nameof(skillData)),
        };
    }

    public int totalDamage { get; }

    public bool isDamageReduced { get; }

    public bool isCritical { get; }

    public bool isEndured { get; }

    public int damageCount { get; }

    /// <summary>
    /// Starts at damageCount and falls by one with each ReduceRemainingDamage until it is 0.
    /// </summary>
    public int remainingDamageCount { get; private set; }

    public int remainingDamage { get; private set; }

    public Skill.ValueType skillValueType { get; }

    public int skillValue { get; }

    /// <summary>The target answers with a counter.</summary>
    public bool isCounterTriggered { get; private set; }

    public long? firstAdditionalAttackerId { get; private set; }

    /// <summary>In whose place the target takes the hit.</summary>
    public long? coveredCharacterId { get; }

    public SkillMotionImpactType impactType { get; }

    public SkillMotionImpactType fakeImpactType { get; }

    public bool isCover => coveredCharacterId != null;

    public bool isCoverOrDamageReduced => isCover || isDamageReduced;

    /// <summary>
    /// Follows from FindAnswers, so it concerns additional attacks on the same target only.
    /// </summary>
    public bool hasAdditionalAttack => firstAdditionalAttackerId != null;

    public bool isDamageUpByRemainingHpThresholdType => _damageUpByRemainingHpThresholdType != null;

    /// <summary>Flies towards the first who strikes next.</summary>
    public bool isDamageBack => hasAdditionalAttack && !isCounterTriggered && !isCover && !isDamageReduced && !isEndured;

    /// <summary>
    /// Takes the next share and counts it off. The last hit gets whatever is left, so rounding
    /// loses nothing: 100 over 3 hits gives 33, 33 and 34. With fewer points than hits the share is
    /// 0 and the first hit takes all: 2 over 3 gives 2, 0, 0.
    /// </summary>
    public int ReduceRemainingDamage()
    {
        // With no hits left, or none from the start, nothing is handed out and the state stays as
        // it is.
        if (remainingDamageCount < 1) return 0;
        remainingDamageCount--;
        var damage = remainingDamageCount == 0 || _perDamage == 0 || remainingDamage < _perDamage ? remainingDamage : _perDamage;
        remainingDamage -= damage;
        return damage;
    }

    public int PeekNextDamage() => remainingDamageCount < 1 ? 0 : _perDamage != 0 && remainingDamage >= _perDamage ? _perDamage : remainingDamage;

    public override IEnumerable<long> RelatedCharacterIds()
    {
        foreach (var id in base.RelatedCharacterIds()) yield return id;
        // Puts the motion in the line of the covered character as well, though the hit lands on
        // another.
        if (coveredCharacterId is { } covered) yield return covered;
    }

    /// <summary>
    /// The covered character and the attacker stay put; a destination exists for the target alone.
    /// </summary>
    public bool IsMoved(long characterId) => characterId == toCharacterId && _toCharacterMoveToData != null;

    public Vector3 GetMovedPosition(long characterId) => IsMoved(characterId) ? _toCharacterMoveToData!.localPosition : Vector3.Zero;

    /// <summary>
    /// Relies on a destination that has both coordinates; a null one throws.
    /// </summary>
    public int GetMovedX(long characterId) => IsMoved(characterId) ? _toCharacterMoveToData!.x!.Value : 0;

    public int GetMovedY(long characterId) => IsMoved(characterId) ? _toCharacterMoveToData!.y!.Value : 0;

    /// <summary>
    /// The first match wins: reduced or endured, then moved, then the skill value. A Power skill
    /// between the two thresholds gives "damage_middle"; at the upper one it gives "damage_hard",
    /// unless an additional attack or a counter follows and softens it to "damage_middle".
    /// </summary>
    public string GetDamageMotionKey()
    {
        if (isCoverOrDamageReduced || isEndured) return "damage_reduce";
        if (_toCharacterMoveToData != null) return hasAdditionalAttack ? "damage_middle" : "damage_hard";
        if (skillValueType is not (Skill.ValueType.Power or Skill.ValueType.Technique)) return "damage";
        if (skillValue < MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD) return "damage_light";
        return skillValue < MasterData.Constant.HARD_SKILL_VALUE_THRESHOLD || hasAdditionalAttack || isCounterTriggered ? "damage_middle" : "damage_hard";
    }

    /// <summary>Who strikes after this hit, and whether its target hits back.</summary>
    void FindAnswers(List<SkillActionEffectData> allEffects)
    {
        foreach (var effect in allEffects)
        {
            // ??= keeps the first attacker found, so the order of the effects decides who it is.
            if (effect.attackType == Skill.AttackType.Additional && effect.toBattleCharacterId == toCharacterId) firstAdditionalAttackerId ??= effect.fromBattleCharacterId;
            else if (effect.attackType == Skill.AttackType.Counter && (effect.fromBattleCharacterId ?? 0) == toCharacterId) isCounterTriggered = true;
        }
    }
}
