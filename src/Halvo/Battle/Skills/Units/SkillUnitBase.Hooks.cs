/*
 * Connects a performance with its surroundings. The abstract members are what the rest of the
 * class cannot do without: who performs, who is the selected target, where places on the stage lie
 * and what follows the end. The virtual ones report single moments and do nothing by default, so a
 * subclass overrides just those it wants to show and need not call the base.
 */
using System.Collections.Generic;
using System.Numerics;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Where a performance touches the world around it. Outside a battle most of it means nothing.</summary>
public abstract partial class SkillUnitBase
{
    /// <summary>
    /// Called by OnBlockActionEnd after the last active block is removed. The skill data and blocks
    /// are still there during the call. After Completed, Reset clears them as soon as this returns;
    /// after ForcedEnd they stay until Reset, unless that is what forced the end.
    /// </summary>
    public abstract void OnSkillEnd(SkillEndReason reason);

    /// <summary>
    /// Decides in CreateBlock who gets the performer's part, and names who plays alone when nobody
    /// has one, so it must be right before the blocks are set up.
    /// </summary>
    public abstract long performerBlockId { get; }

    /// <summary>
    /// GetIsSelectedTarget compares ids with this.
    /// </summary>
    public abstract long selectedTargetBlockId { get; }

    /// <summary>Where things that cross the whole stage leave it.</summary>
    public abstract float GetStageEdgeWordX(bool isLeft);

    /// <summary>A place some cells ahead of another.</summary>
    public abstract Vector3 GetWorldPosition(bool isLeft, Vector3 originalPosition, float deltaX, float deltaY);

    public virtual void OnWillSkillAnimationStart() { }

    public virtual void OnDidChargeFinished(long toCharacterId) { }

    public virtual void OnDidGetBarrier(long toCharacterId, int gotAmount) { }

    public virtual void OnDidHealHp(long toCharacterId, int healHp, BattleCharacter.SkillEffectType? effectType) { }

    public virtual void OnWillKnockedOut(long toCharacterId) { }

    public virtual void OnDidKnockedOut(long toCharacterId, long fromCharacterId) { }

    public virtual void OnDidInvokePassiveEffect(long toCharacterId, List<PassiveEffect.Type> passiveEffectTypes) { }

    public virtual void OnDidInvokeSkillEffects(long toCharacterId, IEnumerable<BattleCharacter.SkillEffectType> effectTypes, IEnumerable<BattleCharacter.SkillEffectType> neutralizedEffectTypes) { }

    public virtual void OnDidInvokeApAbsorb(long toCharacterId, int transferedAp, bool isIncrease) { }

    /// <summary>
    /// Without blockIds the effects are not tied to particular characters, so an override has to
    /// cope with null.
    /// </summary>
    public virtual void OnSpawnRangeEffect(BattleSkillEffectEnum.RoleType roleType, List<BattleSkillEffectData> rangeEffects, IEnumerable<long>? blockIds) { }

    public virtual void OnDidCounterTriggered(long fromCharacterId) { }

    public virtual void OnDidReceviceImpact(long fromCharacterId, long toCharacterId, int damage, bool isEndured, bool toCharacterWillKnockedOut, SkillMotionImpactType impactType) { }

    public virtual void OnWillHitStopAndShakeCamera(SkillData? overrideSkillData) { }

    public virtual void OnDidTakeMultistageDamageOnce(long toCharacterId, ISkillMotionMultistageDamage iDamage, int damageCount) { }

    public virtual void OnDidTakeMultistageDamage(long toCharacterId, ISkillMotionMultistageDamage iDamage, int damageCount) { }

    public virtual void OnDidTakeDamageForAdditionalAttack(long fromCharacterId, long toCharacterId, int damage, bool isAfterCritical, bool isEndured, bool isAttackToLeft, int damageCount) { }

    public virtual void OnDidTakeDamageForSelfDamage(long toCharacterId, int damage) { }

    public virtual void OnWillStartTakePingPongDamage(long toCharacterId, Vector3 position) { }

    public virtual void OnDidEndTakePingPongDamage(long toCharacterId) { }

    public virtual void OnWillLeaveGround(long toCharacterId) { }

    public virtual void OnDidArriveGround(long toCharacterId) { }

    public virtual void OnDidTakeCoverBecomeDisappear(long takeCoverCharacterId) { }

    public virtual void OnDidTakeCoverBecomeAppear(long takeCoverCharacterId) { }

    public virtual void OnWillReceiveAdditionalAttackImpact(long fromCharacterId) { }
}
