using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>A friend who strikes after the performer, as often as a target flies his way.</summary>
public sealed class BattleSkillBlockAttackForAdditional : BattleSkillBlock
{
    readonly Queue<long> _readyTakeDamageBlockIds = [];
    readonly Queue<SkillMotionAdditionalAttackData> _attackMotions;

    public BattleSkillBlockAttackForAdditional(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, skillUnit, avatarController, motions) =>
        _attackMotions = new(FindNormalAll<SkillMotionAdditionalAttackData>(attack => attack.fromCharacterId == id));

    public enum State { Charge = 0, TakeEffect = 1, AttackStart = 2, AttackEnd = 3, End = 4 }

    public State currentState { get; set; }

    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        if (eventName == BattleSkillUnitNotification.effectImpact) currentState = State.TakeEffect;
        if (eventName != BattleSkillUnitNotification.takeImpactTargetPreparationReady) return;
        _readyTakeDamageBlockIds.Enqueue(unitData!.Value.blockId);
        TryChangeToNextTarget();
    }

    public bool TryChangeToNextTarget()
    {
        if (!_attackMotions.TryDequeue(out _)) throw new InvalidOperationException("攻撃できる対象最大数を超えっている");
        return _attackMotions.Count > 0;
    }

    public override void End(bool forceEnd)
    {
        currentState = State.End;
        base.End(forceEnd);
    }

    public override void Dispose()
    {
        if (currentState != State.End) End(true);
        base.Dispose();
    }

    protected override IEnumerator CoStart()
    {
        if (_attackMotions.TryPeek(out var first)) MakeAvatarLookToTarget(first);
        PlayChargeAnimation();
        currentState = State.Charge;
        yield return CoWaitUntilTakeEffectComplete();
        yield return CoWaitUntilAttackComplete();
        End(false);
    }

    void MakeAvatarLookToTarget(SkillMotionAdditionalAttackData motion) => MakeAvatarLookTo(motion.coveredBattleCharacterId ?? motion.toCharacterId);

    IEnumerator CoWaitUntilTakeEffectComplete()
    {
        if (!AnyNormal<SkillMotionData>(motion => motion.toCharacterId == id && motion.phase.IsEffectSpawnable())) yield break;
        while (currentState != State.TakeEffect) yield return null;
        yield return CoWaitUntilSpawnEffectComplete(RoleType.OtherAllyTarget, waitDurationTrueOrDelayFalse: true, counterSkill: null);
    }

    IEnumerator CoWaitUntilAttackComplete()
    {
        while (_readyTakeDamageBlockIds.Count > 0 || _attackMotions.Count > 0)
        {
            currentState = State.AttackStart;
            if (!_readyTakeDamageBlockIds.TryPeek(out var target))
            {
                // A target that has gone down will never be ready.
                if (!_attackMotions.Peek().RelatedCharacterIds().Any(related => related != id && _unit.IsActive(related))) _attackMotions.Dequeue();
                yield return null;
                continue;
            }
            MakeAvatarLookTo(target);
            var played = PlayOnceThenIdle(AnimationMapper.GetAddAttackAnimationNameRandom());
            yield return CoWaitUntilFirstImpactCame(played.Motion);
            _unit.NotifyBlock(target, BattleSkillUnitNotification.additionalAttackImpact);
            while (!played.IsOver) yield return null;
            _readyTakeDamageBlockIds.Dequeue();
        }
        currentState = State.AttackEnd;
    }
}
