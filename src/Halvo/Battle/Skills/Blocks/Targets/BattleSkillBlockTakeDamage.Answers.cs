/*
 * Plays what follows the main hit on a target: first his counter against the performer, then the
 * chain of additional attacks. The two sides keep step through notifications: this block polls
 * once a frame until the handler has set the ready flag or the state. Both waits also watch
 * whether the opponent is still active, so that a fallen one does not hold up the sequence. Damage
 * is reported to the unit, which is apart from the animations.
 */
using System.Collections;
using System.Linq;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>After the hit: the target's own blow, and those of the performer's friends.</summary>
public abstract partial class BattleSkillBlockTakeDamage
{
    const float FlightTime = 0.1f;
    const float FlightGap = 1;

    IEnumerator CoWaitCounterAttackComplete()
    {
        // Only a counter struck by this character counts. Without one the method ends at once and
        // leaves the state as it was.
        if (FindCounter<SkillMotionNormalAttackData>(attack => attack.fromCharacterId == id) is not { } counter) yield break;
        PlayChargeAnimation();
        currentState = State.WaitingTakeCounterTargetReady;
        while (!_takeCounterTargetReady)
        {
            // An earlier counter has knocked the performer out.
            if (!_unit.IsActive(_unit.performerBlockId)) yield break;
            yield return null;
        }

        currentState = State.CounterStart;
        SpawnEffects(RoleType.Invoker, counter.relatedSkill.id, counter.skillValueType, counter.skillValue, SkillState.InvokeStart);
        // Created before the animation starts, because the callback captures it and must have
        // somewhere to note the end.
        var played = new PlayedMotion();
        played.Entry = PlayAnimationWithName(counter.relatedSkill.motionPatternData?.GetImpactMotionName(), onAnimationComplete: () => played.HasEnded = true);
        yield return CoWaitUntilFirstImpactCame(played.Motion);
        if (_unit.TryGetBlockById(_unit.performerBlockId, out var performer)) _unit.ShowBlow(SkillBlow.Of(counter), avatarController, [performer.avatarController]);
        _unit.NotifyBlock(_unit.performerBlockId, BattleSkillUnitNotification.counterImpact);
        _unit.OnWillHitStopAndShakeCamera(counter.relatedSkill);
        while (!played.IsOver) yield return null;
        PlayIdleAnimation();
        yield return CoWaitUntilSpawnEffectComplete(RoleType.OtherAllyTarget, waitDurationTrueOrDelayFalse: true, counter.relatedSkill);
        currentState = State.CounterEnd;
    }

    IEnumerator CoWaitUntilAdditionalAttackDamageComplete()
    {
        var attacks = FindNormalAll<SkillMotionAdditionalAttackData>().ToArray();
        // The first attacker is called before the loop, and each later one from within the turn
        // before his. Without attacks this does nothing.
        NotifyAdditionalAttackerReady(attacks.FirstOrDefault());
        for (var i = 0; i < attacks.Length; i++)
        {
            var (attack, next) = (attacks[i], i + 1 < attacks.Length ? attacks[i + 1] : null);
            PlayChargeAnimation();
            // An attacker who faces the same way as the target stands behind him: both looking
            // left means a blow in the back. A target that covers, reduces or endures turns to the
            // attacker first, so it stays false.
            var isDamageFromBack = false;
            if (attack.isCoverOrDamageReducedOrEndured) MakeAvatarLookTo(attack.fromCharacterId);
            else if (_unit.TryGetBlockById(attack.fromCharacterId, out var attacker)) isDamageFromBack = attacker.avatarController.direction == avatarController.direction;
            _unit.OnWillReceiveAdditionalAttackImpact(attack.fromCharacterId);
            while (currentState != State.AdditionalAttackDamage && _unit.IsActive(attack.fromCharacterId)) yield return null;

            // Leaves AdditionalAttackDamage so that the next turn waits for a message of its own
            // instead of running straight through. An attacker who is no longer active also ends
            // the wait, and his damage is still applied.
            currentState = State.AdditionalAttackDamageNext;
            TakeAdditionalAttack(attack);
            // Only this chain stops here; CoStart then looks for the attack that knocked him out
            // and plays the fall.
            if (attack.isKnockedOut) yield break;
            var key = attack.GetDamageMotionKey(isDamageFromBack);
            if (attack.isCoverOrDamageReducedOrEndured)
            {
                // A target that holds out stays where he is, so the next attacker is called only
                // when this animation is over. Otherwise he flies towards the next attacker, who
                // is called by the flight's callback.
                yield return CoWaitUntilSpineAnimationComplete(key, loop: false, reset: true);
                NotifyAdditionalAttackerReady(next);
            }
            else if (next != null)
            {
                yield return CoWaitUntilNearTo(key, next.fromCharacterId, FlightTime, FlightGap, FlightTime / 2, () => NotifyAdditionalAttackerReady(next));
            }
        }
        // Without attacks, or if the last one was held out, there is nothing to land from.
        // Otherwise the target falls onto his final position and gets up.
        if (attacks.LastOrDefault() is not { isCoverOrDamageReducedOrEndured: false }) yield break;
        yield return CoWaitUntilMoveTo("damage_down", _finalPosition, FlightTime, 0, waitAnimDuration: true);
        yield return CoWaitUntilMoveTo("flip", _finalPosition, FlightTime, 0.3f, waitAnimDuration: true);
    }

    void TakeAdditionalAttack(SkillMotionAdditionalAttackData attack)
    {
        if (_unit.TryGetBlockById(attack.fromCharacterId, out var attacker)) _unit.ShowBlow(SkillBlow.Light, attacker.avatarController, [avatarController]);
        _unit.OnDidInvokePassiveEffect(attack.toCharacterId, attack.toCharacterPassiveEffectTypes);
        _unit.OnDidReceviceImpact(attack.fromCharacterId, attack.toCharacterId, attack.totalDamage, attack.isEndured, attack.isKnockedOut, SkillMotionImpactType.AdditionalAttack);
        _unit.OnDidTakeDamageForAdditionalAttack(attack.fromCharacterId, attack.toCharacterId, attack.totalDamage, attack.hasCriticalAtNormalAttack, attack.isEndured, attack.isAttackToLeft, _damageNumberCount);
        SpawnEffects(_roleType, attack.isCoverOrDamageReduced ? SkillState.DamageReduced : SkillState.AdditionalAttackImpact);
    }

    void NotifyAdditionalAttackerReady(SkillMotionAdditionalAttackData? attack)
    {
        if (attack != null) _unit.NotifyBlock(attack.fromCharacterId, BattleSkillUnitNotification.takeImpactTargetPreparationReady, new BattleSkillUnitData { blockId = id });
    }
}
