/*
 * Leads a struck avatar through his whole turn. CoStart lets him jump in for a covered friend if
 * need be, tells the performer that he is ready, waits for the hit and lets the subclass show it;
 * then come effects, counter, additional attacks and the way back. Notifications arrive outside
 * the coroutine and mostly set currentState or a flag, which the coroutine polls once a frame. A
 * knock-out leaves the sequence early, and Dispose forces the end of one that was cut short.
 */
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Whoever is hit: stands ready, takes it, hits back, is knocked from one to the next, and gets up or stays down.</summary>
public abstract partial class BattleSkillBlockTakeDamage : BattleSkillBlock
{
    protected readonly RoleType _roleType;
    protected readonly int _damageNumberCount;
    protected readonly Vector3 _finalPosition;
    /// <summary>
    /// A flag of its own and not a state, because the message may come before the counter waits for
    /// it and the state would be overwritten by then.
    /// </summary>
    bool _takeCounterTargetReady;

    protected BattleSkillBlockTakeDamage(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, skillUnit, avatarController, motions)
    {
        // The place where he stands now holds unless a motion moves him. Each moving motion
        // overwrites the one before, so the last in the queue decides.
        _finalPosition = placement.LocalPosition;
        _roleType = GetRoleType();
        foreach (var motion in motions)
        {
            if (motion is ISkillMotionPositionMovable movable && movable.IsMoved(id))
                (_finalPosition, movedPositionX, movedPositionY) = (movable.GetMovedPosition(id), movable.GetMovedX(id), movable.GetMovedY(id));
            // Adds up the hits of all motions aimed at this character, counters left out: an
            // attack with 3 hits and an additional one with 1 give 4.
            if (!motion.isCounter && motion.toCharacterId == id && motion is ISkillMotionDamage damage) _damageNumberCount += damage.damageCount;
        }
    }

    public enum State
    {
        Idle = 0, TakeCoverDisappear = 1, Damage = 2, AdditionalAttackDamage = 3, AdditionalAttackDamageNext = 4, Return = 5, WaitingTakeCounterTargetReady = 6,
        CounterStart = 7, CounterEnd = 8, End = 9
    }

    public State currentState { get; set; }

    /// <summary>The hit for whose sake this block is there.</summary>
    protected SkillMotionNormalAttackData attackMotion => FindNormal<SkillMotionNormalAttackData>(attack => attack.toCharacterId == id)!;

    /// <summary>
    /// The order decides: a selected target keeps that role even if an ally between is hit, and
    /// whoever fits neither case counts as another enemy.
    /// </summary>
    public RoleType GetRoleType() => _unit.GetIsSelectedTarget(id) ? RoleType.SelectedTarget
        : AnyNormal<SkillMotionNormalAttackData>(attack => attack.toCharacterId == id && attack.isAllyBetween) ? RoleType.OtherAllyTarget
        : RoleType.OtherEnemyTarget;

    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        switch (eventName)
        {
            // The state is overwritten whatever it was, so the sender must wait for this block's
            // ready message; a hit told too early could be lost to a later assignment in CoStart.
            case BattleSkillUnitNotification.takeCoverReady: currentState = State.TakeCoverDisappear; break;
            case BattleSkillUnitNotification.fakeAttackImpact: OnTakeFakeDamage(); break;
            case BattleSkillUnitNotification.attackImpact: currentState = State.Damage; break;
            case BattleSkillUnitNotification.takeCounterReady: _takeCounterTargetReady = true; break;
            case BattleSkillUnitNotification.additionalAttackImpact: currentState = State.AdditionalAttackDamage; break;
            // The struck figure's own moments count as well: it raises dust when it falls.
            case BattleSkillUnitNotification.spineOtherLocalEvent or BattleSkillUnitNotification.spawnEffectDependOnSpineEvent: SpawnEffects(_roleType, unitData?.spineEventName); break;
            case BattleSkillUnitNotification.spawnEffectDependOnPerformer: SpawnEffectsOfPerformer(_roleType, unitData); break;
        }
    }

    public override void End(bool forceEnd)
    {
        currentState = State.End;
        _unit.OnDidEndTakePingPongDamage(id);
        // Sent here as well as on the way back, so that the covered friend is released after a
        // knock-out or a forced end too. A second message does no harm, as he reacts only while
        // Disappeared. The queue must hold a normal attack on this id, since attackMotion is used
        // without a null check.
        if (attackMotion.coveredCharacterId is { } covered) _unit.NotifyBlock(covered, BattleSkillUnitNotification.coveringFinish);
        if (forceEnd) avatarController.OrNull()?.avatar?.StopAnimation();
        base.End(forceEnd);
    }

    public override void Dispose()
    {
        if (currentState != State.End)
        {
            // No coroutine will carry him there any more, so he is set down on his final cell
            // before the forced end.
            if (!avatarController.IsGone()) placement.LocalPosition = _finalPosition;
            End(true);
        }
        base.Dispose();
    }

    protected override IEnumerator CoStart()
    {
        MakeAvatarLookTo(_unit.performerBlockId);
        SpawnEffects(_roleType, SkillState.ChargeStart);
        currentState = State.Idle;
        PlayIdleOrChargeAnimation();
        yield return CoWaitUntilTakeCoverDisappearComplete();

        // Sent only after the jump to the covered friend's cell, so that the performer strikes at
        // the place where the target really stands.
        _unit.NotifyBlock(_unit.performerBlockId, BattleSkillUnitNotification.takeImpactTargetPreparationReady);
        var hasAdditionalAttack = AnyNormal<SkillMotionAdditionalAttackData>();
        while (currentState != State.Damage) yield return null;
        yield return CoWaitUntilDamageComplete();
        // A knock-out by the main hit skips effects, counter, additional attacks and the way back.
        if (attackMotion.isKnockedOut)
        {
            yield return CoWaitUntilKnockOutComplete(attackMotion.fromCharacterId);
            End(false);
            yield break;
        }

        // The effects are played once on either path: right after the hit for anyone who does not
        // cover or who has additional attacks coming, and after the return for one who covers and
        // has none.
        var isCover = attackMotion.isCover;
        // Whoever covers a friend gets the rest when he is back on his own cell.
        if (hasAdditionalAttack || !isCover) yield return CoWaitTakeEffectComplete();
        yield return CoWaitCounterAttackComplete();
        if (hasAdditionalAttack)
        {
            yield return CoWaitUntilAdditionalAttackDamageComplete();
            _unit.OnDidEndTakePingPongDamage(id);
        }
        // The chain of additional attacks merely stopped at the fatal blow; the fall itself is
        // played here, with that attacker's id.
        if (FindNormal<SkillMotionAdditionalAttackData>(attack => attack.isKnockedOut) is { } finishing)
        {
            yield return CoWaitUntilKnockOutComplete(finishing.fromCharacterId);
            End(false);
            yield break;
        }
        yield return CoWaitUntilCoveringReturnComplete();
        if (isCover && !hasAdditionalAttack) yield return CoWaitTakeEffectComplete();
        End(false);
    }

    /// <summary>
    /// Called once, after attackImpact has come. The subclass shows the blow and reports its
    /// damage, but leaves the fall of a knocked-out target to CoStart.
    /// </summary>
    protected abstract IEnumerator CoWaitUntilDamageComplete();

    protected virtual void OnTakeFakeDamage() { }

    protected void SpawnEffectsOfOutcome(SkillMotionNormalAttackData attack)
    {
        if (attack.isCritical) SpawnEffects(_roleType, SkillState.Critical);
        if (attack.isCounterTriggered) SpawnEffects(_roleType, SkillState.CounterTriggered);
    }

    /// <summary>The blow as the battle sees it: what shows along with it, the barrier, the numbers.</summary>
    protected void TellImpact(SkillMotionNormalAttackData attack)
    {
        _unit.OnDidInvokePassiveEffect(attack.toCharacterId, attack.toCharacterPassiveEffectTypes);
        _unit.OnDidReceviceImpact(attack.fromCharacterId, attack.toCharacterId, attack.remainingDamage, attack.isEndured, attack.isKnockedOut, attack.impactType);
    }

    IEnumerator CoWaitUntilTakeCoverDisappearComplete()
    {
        // Nobody to cover, or no block for him, means no jump. Otherwise the wait lasts until he
        // has faded out, so that the two are not seen on one cell.
        if (attackMotion.coveredCharacterId is not { } coveredId || !_unit.TryGetBlockById(coveredId, out var covered)) yield break;
        while (currentState != State.TakeCoverDisappear) yield return null;
        yield return CoWaitUntilJumpTo(covered.avatarController.Placement.LocalPosition);
        // The jump has changed where he stands relative to the performer, so he is turned again.
        MakeAvatarLookTo(_unit.performerBlockId);
        PlayChargeAnimation();
    }

    IEnumerator CoWaitUntilCoveringReturnComplete()
    {
        if (attackMotion.coveredCharacterId is not { } covered) yield break;
        // Told before the jump, so that the friend fades in while this one is leaving his cell.
        _unit.NotifyBlock(covered, BattleSkillUnitNotification.coveringFinish);
        currentState = State.Return;
        yield return CoWaitUntilJumpTo(_finalPosition);
    }

    IEnumerator CoWaitTakeEffectComplete()
    {
        PlayIdleAnimation();
        yield return CoWaitUntilSpawnEffectComplete(_roleType, waitDurationTrueOrDelayFalse: false, counterSkill: null);
    }
}
