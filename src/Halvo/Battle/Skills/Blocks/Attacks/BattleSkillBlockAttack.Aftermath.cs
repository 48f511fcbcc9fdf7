/*
 * Plays what comes after the blows for the performer: damage to himself, absorbed HP, the effects
 * on the receivers and the counters he has to take. CoStart runs these coroutines in that order,
 * with the way back between absorption and effects. Each one picks its kind of motion, reports the
 * numbers to _unit, spawns effects and waits for the animations. For a counter, currentState is
 * the handshake: he waits in ReadyForTakeCounter until the counterImpact notification sets
 * TakeCounter.
 */
using System.Collections;
using System.Linq;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>What the skill brings the performer himself, and what he gets back for it.</summary>
public abstract partial class BattleSkillBlockAttack
{
    /// <summary>
    /// Any other motion is ignored. If the absorption has a passive effect, only that is reported:
    /// no effect is spawned and no healing is told.
    /// </summary>
    protected void FireHpAbsorb(SkillMotionData passedMotion)
    {
        if (passedMotion is not SkillMotionHpAbsorbData absorb) return;
        if (absorb.hasPassiveEffect)
        {
            _unit.OnDidInvokePassiveEffect(absorb.toCharacterId, absorb.toCharacterPassiveEffectTypes);
            return;
        }
        SpawnEffectsFromInvoker(SkillState.HpAbsorption);
        _unit.OnDidHealHp(id, absorb.healHp, BattleCharacter.SkillEffectType.HpAbsorb);
    }

    IEnumerator CoWaitUntilSelfDamageOrHpAbsorptionComplete()
    {
        // The loop stretches over many frames, so it runs over a copy that later changes to the
        // motions can't disturb.
        foreach (var motion in FindNormalAll<SkillMotionData>().ToArray())
        {
            // Absorption fires without waiting and the loop goes straight on, whereas self damage
            // holds it until the animation has ended.
            if (motion.phase == SkillMotionPhase.HpAbsorb) FireHpAbsorb(motion);
            else if (motion is SkillMotionSelfDamageData damage) yield return CoWaitUntilSelfDamageComplete(damage);
        }
    }

    IEnumerator CoWaitUntilSelfDamageComplete(SkillMotionSelfDamageData damage)
    {
        SpawnEffectsFromInvoker(SkillState.SelfDamage);
        _unit.OnDidReceviceImpact(damage.fromCharacterId, damage.toCharacterId, damage.totalDamage, isEndured: false, damage.isKnockedOut, SkillMotionImpactType.SelfDamage);
        _unit.OnDidTakeDamageForSelfDamage(damage.toCharacterId, damage.totalDamage);
        yield return CoWaitUntilSpineAnimationComplete("self_damage", loop: false, reset: true);
        PlayIdleAnimation();
    }

    IEnumerator CoWaitUntilTakeEffectComplete()
    {
        _unit.NotifyBlocks(_allTakeEffectBlockIds, BattleSkillUnitNotification.effectImpact);
        SpawnRangeEffect(null, _allTakeImapctBlockIds, SkillState.Effect);
        // Spawned once, however many motions absorb AP.
        if (AnyNormal<SkillMotionApAbsorbData>()) SpawnRangeEffect(null, _allTakeImapctBlockIds, SkillState.ApAbsorb);
        yield return CoWaitUntilSpawnEffectComplete(ownRole, waitDurationTrueOrDelayFalse: false, counterSkill: null);
    }

    IEnumerator CoWaitUntilTakeCounterComplete()
    {
        foreach (var counter in FindCounterAll<SkillMotionNormalAttackData>().ToArray())
        {
            // The state is set before the notification goes out. Were it set afterwards, an answer
            // given at once would be overwritten and its TakeCounter lost.
            currentState = State.ReadyForTakeCounter;
            _unit.NotifyBlock(counter.fromCharacterId, BattleSkillUnitNotification.takeCounterReady);
            MakeAvatarLookTo(counter.fromCharacterId);
            PlayIdleAnimation();
            while (currentState != State.TakeCounter && _unit.IsActive(counter.fromCharacterId)) yield return null;
            // The wait above also ends when the one who counters is no longer active, so the
            // damage is taken even if his signal never came.
            TakeCounter(counter);
            if (counter.isKnockedOut)
            {
                // No further counters are taken and no damage animation follows. CoStart looks for
                // this same motion and plays the knock-out.
                currentState = State.KnockOut;
                yield break;
            }
            // If the counter pushes him to another cell, he flies there in 0.1 seconds and gets up
            // with a flip. Otherwise he plays the damage motion that the counter names.
            if (counter.IsMoved(id))
            {
                yield return CoWaitUntilMoveTo("damage_hard", counter.GetMovedPosition(id), 0.1f, 0, waitAnimDuration: true);
                yield return CoWaitUntilSpineAnimationComplete("flip", loop: false, reset: true);
            }
            else
            {
                yield return CoWaitUntilSpineAnimationComplete(counter.GetDamageMotionKey(), loop: false, reset: true);
            }
            PlayIdleAnimation();
            yield return CoWaitUntilSpawnEffectComplete(RoleType.OtherEnemyTarget, waitDurationTrueOrDelayFalse: true, counter.relatedSkill);
        }
    }

    /// <summary>
    /// The effects come from the counter's related skill, not from the one he is performing. Damage
    /// is told with damageCount, so that one counter can count as several hits.
    /// </summary>
    void TakeCounter(SkillMotionNormalAttackData counter)
    {
        _unit.OnDidInvokePassiveEffect(counter.toCharacterId, counter.toCharacterPassiveEffectTypes);
        _unit.OnDidReceviceImpact(counter.fromCharacterId, counter.toCharacterId, counter.totalDamage, counter.isEndured, counter.isKnockedOut, counter.impactType);
        SpawnEffects(RoleType.OtherEnemyTarget, counter.relatedSkill.id, counter.skillValueType, counter.skillValue, counter.isDamageReduced ? SkillState.DamageReduced : SkillState.Impact);
        _unit.OnDidTakeMultistageDamage(counter.toCharacterId, counter, counter.damageCount);
    }
}
