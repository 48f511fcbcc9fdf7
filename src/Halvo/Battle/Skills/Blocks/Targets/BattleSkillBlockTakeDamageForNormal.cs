/*
 * Shows an ordinary attack, which may consist of several blows. Those before the last come through
 * OnTakeFakeDamage, which starts effects and animation without waiting; the closing one is played
 * by CoWaitUntilDamageComplete within the coroutine. Both share _isFirstImpact, so the effect of
 * the first impact appears once. After the closing blow the target moves to a new cell, flies
 * towards the next attacker or stays where he is.
 */
using System.Collections;
using System.Collections.Generic;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Struck where he stands, and perhaps sent somewhere else.</summary>
public sealed class BattleSkillBlockTakeDamageForNormal(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockTakeDamage(id, skillUnit, avatarController, motions)
{
    const float KnockBackTime = 0.1f;
    const float KnockBackGap = 1;

    /// <summary>
    /// Stays true through reduced blows, which show DamageReduced instead of an impact.
    /// </summary>
    bool _isFirstImpact = true;

    protected override IEnumerator CoWaitUntilDamageComplete()
    {
        var attack = attackMotion;
        // Four is the most that can come together: FirstImpact, Impact, Critical and
        // CounterTriggered. They go out in one call, so that a single result holds the longest
        // duration for the wait further down.
        var states = new List<SkillState>(4);
        if (attack.isCoverOrDamageReduced) states.Add(SkillState.DamageReduced);
        else
        {
            if (_isFirstImpact) states.Add(SkillState.FirstImpact);
            states.Add(SkillState.Impact);
            _isFirstImpact = false;
        }
        if (attack.isCritical) states.Add(SkillState.Critical);
        if (attack.isCounterTriggered) states.Add(SkillState.CounterTriggered);
        var spawning = SpawnEffects(_roleType, states.ToArray());
        yield return spawning;

        TellImpact(attack);
        _unit.OnDidTakeMultistageDamage(attack.toCharacterId, attack, _damageNumberCount);
        // CoStart plays the fall, so neither a damage motion nor a triggered counter is shown
        // here.
        if (attack.isKnockedOut) yield break;
        if (attack.isCounterTriggered) _unit.OnDidCounterTriggered(attack.toCharacterId);

        var key = attack.GetDamageMotionKey();
        if (attack.IsMoved(id))
        {
            // With additional attacks to come, the end of the animation is not awaited, so that
            // the chain can go on without a pause. The ping-pong start is then reported from the
            // new place, whereas the branch below reports it from the place of the hit.
            yield return CoWaitUntilMoveTo(key, attack.GetMovedPosition(id), KnockBackTime, 0, waitAnimDuration: !attack.hasAdditionalAttack);
            if (attack.hasAdditionalAttack) _unit.OnWillStartTakePingPongDamage(id, placement.Position);
        }
        else
        {
            if (attack.isDamageBack)
            {
                _unit.OnWillStartTakePingPongDamage(id, placement.Position);
                // No callback is given: the first additional attacker is called later, by
                // CoWaitUntilAdditionalAttackDamageComplete.
                yield return CoWaitUntilNearTo(key, attack.firstAdditionalAttackerId ?? 0, KnockBackTime, KnockBackGap, 0, null);
            }
            else
            {
                yield return CoWaitUntilSpineAnimationComplete(key, loop: false, reset: true);
            }
            // An avatar without an animation for this key gives no time to wait for. The longest
            // effect sets the pause instead, or 0 if spawning failed.
            if (string.IsNullOrEmpty(avatarController.avatar?.GetAnimationName(key)))
            {
                yield return new UserWait(spawning.Success ? spawning.Result.longestDuration : 0);
                yield break;
            }
        }
        if (key == "damage_hard") yield return CoWaitUntilSpineAnimationComplete("flip", loop: false, reset: true);
    }

    protected override void OnTakeFakeDamage()
    {
        var attack = attackMotion;
        if (attack.isCoverOrDamageReduced)
        {
            SpawnEffects(_roleType, SkillState.DamageReduced);
            PlayAnimationWithKey("damage_reduce", reset: true);
        }
        else
        {
            if (_isFirstImpact) SpawnLightSkillValueEffects(_roleType, SkillState.FirstImpact);
            _isFirstImpact = false;
            SpawnLightSkillValueEffects(_roleType, SkillState.Impact);
            PlayAnimationWithKey(attack.isEndured ? "damage_reduce" : "damage_light", reset: true, onAnimationComplete: PlayIdleOrChargeAnimation);
        }
        // An early blow reports the next portion of damage and the fake impact type, where
        // TellImpact reports the remaining damage and the real type.
        _unit.OnDidReceviceImpact(attack.fromCharacterId, attack.toCharacterId, attack.PeekNextDamage(), attack.isEndured, attack.isKnockedOut, attack.fakeImpactType);
        _unit.OnDidTakeMultistageDamageOnce(attack.toCharacterId, attack, _damageNumberCount);
    }
}
