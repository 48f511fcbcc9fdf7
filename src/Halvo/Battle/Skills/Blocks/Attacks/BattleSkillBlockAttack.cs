/*
 * Plays the performer's part in an attack as one long coroutine. The constructor sorts the motions
 * into who is struck, who receives effects and in what order the targets come; CoStart then goes
 * through charging, waiting, moving, striking, returning, effects and counters. Kinds of attack
 * put their blows into CoWaitUntilAttackComplete. Notifications from other blocks drive it on:
 * each target that is ready lowers _takeImpactReadyCount, and a counter's impact sets
 * currentState. If it is disposed before the end, he is put straight at his final position.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>
/// The performer of an attack, from the pose to the way back. He waits until everybody who will be hit stands ready; how he strikes is the
/// business of each kind of attack.
/// </summary>
public abstract partial class BattleSkillBlockAttack : BattleSkillBlock
{
    /// <summary>
    /// Holds one entry for each attack motion, in striking order, and shrinks as targets are
    /// finished. The two lists of ids beside it name each character once.
    /// </summary>
    readonly List<SkillMotionNormalAttackData> _impactMotions = [];
    protected readonly List<long> _allTakeImapctBlockIds = [];
    readonly List<long> _allTakeEffectBlockIds = [];
    /// <summary>
    /// Where he stands when all is over; used if the skill is broken off before its end.
    /// </summary>
    Vector3 _finalPosition;
    int _takeImpactReadyCount;

    protected BattleSkillBlockAttack(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, skillUnit, avatarController, motions)
    {
        _finalPosition = placement.LocalPosition;
        foreach (var motion in motions)
        {
            // This comes before counters are skipped, so being pushed away by a counter also
            // changes the final position. With several moves the last one counts.
            if (motion is ISkillMotionPositionMovable movable && movable.IsMoved(id))
                (_finalPosition, movedPositionX, movedPositionY) = (movable.GetMovedPosition(id), movable.GetMovedX(id), movable.GetMovedY(id));
            if (motion.isCounter) continue;
            if (motion is ISkillMotionEffectSpawnable spawnable)
                foreach (var receiver in spawnable.EnumerateCharacterIds()) AddOnce(_allTakeEffectBlockIds, receiver);
            if (motion is not SkillMotionNormalAttackData attack) continue;
            AddOnce(_allTakeImapctBlockIds, attack.toCharacterId);
            _impactMotions.Add(attack);
        }
        // What flies through all of them reaches the nearest first.
        if (EnumeratePlayableEffectsForThis(null, null, null).Exists(data => data.isPenetration))
        {
            // OrderBy runs only when it is read, so ToArray has to come before the list is
            // cleared, or nothing would be left to sort. Distances of 3, 1 and 2 become 1, 2 and
            // 3, and equal ones keep their order.
            var nearest = _impactMotions.OrderBy(attack => attack.distanceBetween.x).ToArray();
            _impactMotions.Clear();
            _impactMotions.AddRange(nearest);
        }
        // One signal is awaited for each character, not for each motion: three motions against two
        // characters make 2.
        _takeImpactReadyCount = _allTakeImapctBlockIds.Count;
    }

    public enum State
    {
        Charge = 0, WaitForTakeImpactTargetReady = 1, Move = 2, AttackStart = 3, AttackEnd = 4, Return = 5, ReadyForTakeCounter = 6, TakeCounter = 7, KnockOut = 8, End = 9
    }

    /// <summary>
    /// Written by the coroutine as it goes on and also by the counterImpact notification, which is
    /// how the wait for a counter ends.
    /// </summary>
    public State currentState { get; set; }

    protected virtual string motionKeyOfStateAttack => "attack_impact";

    protected RoleType ownRole => _unit.GetIsSelectedTarget(id) ? RoleType.SelectedTarget : RoleType.OtherAllyTarget;

    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        switch (eventName)
        {
            case BattleSkillUnitNotification.takeImpactTargetPreparationReady: _takeImpactReadyCount--; break;
            case BattleSkillUnitNotification.counterImpact: currentState = State.TakeCounter; break;
            case BattleSkillUnitNotification.spineOtherLocalEvent:
                // A spine event of the performer is passed on to everybody concerned, himself
                // included, and comes back to him as spawnEffectDependOnSpineEvent. Union drops
                // doubles, so nobody spawns twice if he is both struck and given an effect.
                _unit.NotifyBlocks(_allTakeImapctBlockIds.Union(_allTakeEffectBlockIds).Union([id]).ToArray(), BattleSkillUnitNotification.spawnEffectDependOnSpineEvent, unitData);
                break;
            case BattleSkillUnitNotification.spawnEffectDependOnSpineEvent: SpawnEffectsOfEvent(unitData?.spineEventName); break;
            case BattleSkillUnitNotification.spawnEffectDependOnPerformer: SpawnEffectsOfPerformer(ownRole, unitData); break;
        }
    }

    public override void End(bool forceEnd)
    {
        // End also runs from Dispose, when the avatar may already be gone.
        if (!avatarController.IsGone()) avatarController.isAboveSortingOrder = false;
        currentState = State.End;
        base.End(forceEnd);
    }

    public override void Dispose()
    {
        // A skill that has run to its end keeps him where the animation left him. One broken off
        // skips the rest and takes over only its result.
        if (currentState != State.End)
        {
            if (!avatarController.IsGone()) placement.LocalPosition = _finalPosition;
            End(true);
        }
        base.Dispose();
    }

    protected override IEnumerator CoStart()
    {
        _unit.OnWillSkillAnimationStart();
        MakeAvatarLookToMainTarget();
        avatarController.isAboveSortingOrder = true;
        // Waited for before the charge, which is the first step to spawn effects.
        yield return _unit.PreloadSkillMotionEffects();
        yield return CoWaitUntilChargeComplete();
        yield return CoWaitUntilTakeImpactReadyComplete();

        // Taken before he moves, because this is where the return brings him if the skill gives
        // him no other cell.
        var startPosition = placement.LocalPosition;
        // Decided once and kept for the return. Asked again after the blows, it could not tell
        // whether he had in fact moved.
        var shouldMove = ShouldPerformerMove(out var moveToX);
        yield return CoWaitUntilMoveComplete(shouldMove, moveToX);
        SpawnEffectsFromInvoker(SkillState.InvokeStart);
        NotifySpawnedEffects(SkillState.InvokeStart);
        currentState = State.AttackStart;
        yield return CoWaitUntilAttackComplete();

        currentState = State.AttackEnd;
        yield return CoWaitUntilSelfDamageOrHpAbsorptionComplete();
        yield return CoWaitUntilReturnComplete(shouldMove, startPosition);
        // He stands above the others only until he is back. End resets this too, for a skill that
        // is broken off on the way.
        avatarController.isAboveSortingOrder = false;
        yield return CoWaitUntilTakeEffectComplete();
        yield return CoWaitUntilTakeCounterComplete();
        // CoWaitUntilTakeCounterComplete stops at a deadly counter without playing the fall, so
        // the motion is looked up again here to learn who struck him.
        if (FindCounter<SkillMotionNormalAttackData>(counter => counter.isKnockedOut && counter.toCharacterId == id) is { } last) yield return CoWaitUntilKnockOutComplete(last.fromCharacterId);
        End(false);
    }

    /// <summary>
    /// Does nothing by itself; without an override the skill goes from AttackStart straight on to
    /// AttackEnd.
    /// </summary>
    protected virtual IEnumerator CoWaitUntilAttackComplete() { yield break; }

    IEnumerator CoWaitUntilChargeComplete()
    {
        SpawnEffectsFromInvoker(SkillState.ChargeStart);
        if (AnyNormal<SkillMotionNormalAttackData>(attack => attack.isDamageUpByRemainingHpThresholdType)) SpawnEffectsFromInvoker(SkillState.Endurance);
        currentState = State.Charge;
        yield return CoWaiUntilReadyAnimationComplete();
        SpawnEffectsFromInvoker(SkillState.ChargeEnd);
        _unit.OnDidChargeFinished(id);
    }

    IEnumerator CoWaitUntilTakeImpactReadyComplete()
    {
        currentState = State.WaitForTakeImpactTargetReady;
        // If he is struck by his own skill, he is in the count too and gives his own signal here.
        // With one other target the count goes from 2 to 1, and the other's signal ends the wait.
        if (_allTakeImapctBlockIds.Contains(id)) _unit.NotifyBlock(id, BattleSkillUnitNotification.takeImpactTargetPreparationReady);
        while (_takeImpactReadyCount >= 1) yield return null;
    }

    void MakeAvatarLookToMainTarget()
    {
        var lookTo = _unit.selectedTargetBlockId;
        // If the selected target is covering for someone, the performer looks towards the one who
        // is covered. A motion with isCover must therefore name a covered character, or Value
        // throws.
        if (FindNormal<SkillMotionNormalAttackData>(attack => attack.isCover && attack.toCharacterId == lookTo) is { } covered) lookTo = covered.coveredCharacterId!.Value;
        if (lookTo == id) AdjustAvatarMoveWay();
        MakeAvatarLookTo(lookTo);
    }

    void SpawnEffectsOfEvent(string? spineEvent)
    {
        SpawnEffects(RoleType.Invoker, spineEvent);
        SpawnRangeEffect(spineEvent, null);
        // He takes one target role at most: being the selected target goes before being a mere
        // receiver of effects.
        if (_unit.GetIsSelectedTarget(id)) SpawnEffects(RoleType.SelectedTarget, spineEvent);
        else if (_allTakeEffectBlockIds.Contains(id)) SpawnEffects(RoleType.OtherAllyTarget, spineEvent);
    }
    static void AddOnce(List<long> ids, long id)
    {
        if (!ids.Contains(id)) ids.Add(id);
    }
}
