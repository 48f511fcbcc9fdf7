using System.Collections;
using System.Numerics;
using Engine;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>The skill reaches nobody: the performer goes through the motions alone.</summary>
public sealed class BattleSkillBlockAttackForSolo(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController) : BattleSkillBlockForInvoker(id, skillUnit, avatarController, [])
{
    const string motionKeyOfStateAttack = "attack_impact";

    Vector3? startPosition;

    public enum State { Charge = 0, Move = 1, Attack = 2, End = 3 }

    public State currentState { get; set; }

    public override void End(bool forceEnd)
    {
        if (!avatarController.IsGone()) avatarController.isAboveSortingOrder = false;
        currentState = State.End;
        base.End(forceEnd);
    }

    public override void Dispose()
    {
        if (currentState != State.End)
        {
            if (startPosition is { } position && !avatarController.IsGone()) placement.LocalPosition = position;
            End(true);
        }
        base.Dispose();
    }

    protected override IEnumerator CoStart()
    {
        AdjustAvatarMoveWay();
        avatarController.isAboveSortingOrder = true;
        yield return _unit.PreloadSkillMotionEffects();
        SpawnEffectsFromInvoker(SkillState.ChargeStart);
        currentState = State.Charge;
        yield return CoWaiUntilReadyAnimationComplete();
        _unit.OnDidChargeFinished(id);
        SpawnEffectsFromInvoker(SkillState.ChargeEnd);

        startPosition = placement.LocalPosition;
        var pattern = _unit.patternData;
        var isMove = pattern?.performerMoveStyle == SkillMotionPerformerMoveStyle.MoveToSquare;
        if (pattern?.motionPattern == SkillMotionPatternType.Tackle) yield return CoWaitUnitTackleAttackComplete(pattern);
        else yield return CoWaitUntilMoveStepAttackComplete(pattern, isMove);
        if (isMove) yield return CoWaitUntilJumpTo(startPosition.Value);
        PlayIdleAnimation();
        End(false);
    }

    IEnumerator CoWaitUntilMoveStepAttackComplete(SkillMotionPatternData? pattern, bool isMove)
    {
        if (pattern?.performerMoveDelay is > 0 and var delay) yield return new UserWait(delay);
        if (isMove)
        {
            SpawnEffectsFromInvoker(SkillState.MoveStart);
            currentState = State.Move;
            yield return CoWaitUntilMoveToDesignatedPosition(pattern!.performerMoveSquare);
            SpawnEffectsFromInvoker(SkillState.MoveEnd);
        }
        SpawnEffectsFromInvoker(SkillState.InvokeStart);
        currentState = State.Attack;
        var played = PlayKeyOnceThenIdle(motionKeyOfStateAttack);
        yield return CoWaitUntilFirstImpactCame(played.Motion);
        SpawnEffectsFromInvoker(SkillState.FirstImpact, SkillState.Impact);
        while (!played.IsOver) yield return null;
    }

    IEnumerator CoWaitUnitTackleAttackComplete(SkillMotionPatternData pattern)
    {
        currentState = State.Attack;
        var from = placement.LocalPosition;
        var to = _unit.GetWorldPosition(avatarController.isLeft, placement.Position, pattern.performerMoveSquare, 0);
        SpawnEffectsFromInvoker(SkillState.MoveStart, SkillState.InvokeStart);
        yield return CoWaitUntilMoveWithAnimationComplete(motionKeyOfStateAttack, from, to, pattern, (isFirst, _) =>
        {
            if (isFirst) SpawnEffectsFromInvoker(SkillState.FirstImpact);
            SpawnEffectsFromInvoker(SkillState.Impact);
        });
    }
}
