using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>The blow is the run.</summary>
public sealed class BattleSkillBlockAttackForTackle(long id, SkillUnitBase unit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockAttack(id, unit, avatarController, motions)
{
    const float AttackGap = 1;

    float? _attackMoveToX;
    Sequence? _hits;

    public override void Dispose()
    {
        _hits?.Kill();
        base.Dispose();
    }

    protected override IEnumerator CoWaitUntilMoveComplete(bool shouldMove, float? moveToX)
    {
        _attackMoveToX = moveToX;
        yield break;
    }

    protected override IEnumerator CoWaitUntilAttackComplete()
    {
        var from = placement.LocalPosition;
        var to = _attackMoveToX is { } squares ? _unit.GetWorldPosition(avatarController.isLeft, from, squares, 0) : FindAttackPosition(AttackGap) ?? from;
        var isByInterval = _unit.patternData!.impactType == SkillMotionImpactFrameType.ByInterval;
        yield return CoWaitUntilMoveWithAnimationComplete(motionKeyOfStateAttack, from, to, _unit.patternData, (isFirst, isLast) =>
        {
            if (isFirst) SpawnEffectsFromInvoker(SkillState.FirstImpact);
            if (!isByInterval && isLast) AttackAllTargets();
            else if (!isByInterval) FakeAttackAllTargets();
            else if (isFirst) AttackByInterval();
        });
    }

    protected override IEnumerator CoWaitUntilReturnComplete(bool shouldMove, Vector3 orignalPosition)
    {
        currentState = State.Return;
        yield return CoWaitUntilJumpTo(FindNewPosition() ?? orignalPosition);
    }

    void AttackByInterval()
    {
        _hits = new Sequence();
        for (var i = GetAttackTargetCount(); i > 0; i--) _hits.Call(AttackNextTarget).Wait(_unit.patternData!.impactInterval);
    }

    void AttackNextTarget()
    {
        AttackCurrentTarget();
        TryChangeToNextTarget();
    }
}
