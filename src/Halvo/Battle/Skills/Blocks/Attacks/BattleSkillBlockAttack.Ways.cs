/*
 * Brings the performer to his target and back. ShouldPerformerMove reads the style from the
 * skill's pattern; its answer steers the way there and, after the attack, the way back. The place
 * to stand is worked out from the current target, so it depends on how far the list of impact
 * motions has been used up. Both ways set currentState and spawn effects at their start and end.
 */
using System;
using System.Collections;
using System.Numerics;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Up to the target and back.</summary>
public abstract partial class BattleSkillBlockAttack
{
    const float StepGap = 1.6f;

    /// <param name="moveToX">So many cells ahead, wherever the target stands.</param>
    protected bool ShouldPerformerMove(out float? moveToX, SkillData? skill = null)
    {
        // Null means going up to the target. Only MoveToSquare fills it in, and it is null again
        // whenever the answer is false.
        moveToX = null;
        if ((skill ?? _unit.skillData)?.motionPatternData is not { } pattern) return false;
        switch (pattern.performerMoveStyle)
        {
            case SkillMotionPerformerMoveStyle.MoveToTargetWhenApart:
                // Only the selected target counts, or whoever covers for him. At a distance of 1
                // in both directions the performer stays; at 2 in either one he goes. If no motion
                // fits, he stays as well.
                return FindNormal<SkillMotionNormalAttackData>(attack => _unit.GetIsSelectedTarget(attack.toCharacterId, attack.coveredCharacterId ?? 0))
                    is { distanceBetween: { x: > 1 } or { y: > 1 } };
            case SkillMotionPerformerMoveStyle.MoveToTargetAlways: return true;
            case SkillMotionPerformerMoveStyle.DoNotMove: return false;
            case SkillMotionPerformerMoveStyle.MoveToSquare:
                moveToX = pattern.performerMoveSquare;
                return true;
            default: throw new ArgumentOutOfRangeException(nameof(skill), pattern.performerMoveStyle, null);
        }
    }

    protected virtual IEnumerator CoWaitUntilMoveComplete(bool shouldMove, float? moveToX)
    {
        if (!shouldMove) yield break;
        // A missing or zero delay starts the move at once.
        if (_unit.patternData!.performerMoveDelay is > 0 and var delay) yield return new UserWait(delay);
        SpawnEffectsFromInvoker(SkillState.MoveStart);
        currentState = State.Move;
        if (moveToX is { } squares) yield return CoWaitUntilMoveToDesignatedPosition(squares);
        else yield return CoWaitUntilStepToCurrentTarget();
        SpawnEffectsFromInvoker(SkillState.MoveEnd);
    }

    protected virtual IEnumerator CoWaitUntilReturnComplete(bool shouldMove, Vector3 orignalPosition)
    {
        var newPosition = FindNewPosition();
        // A new cell makes him jump even if he never left his place. If he did move and has no new
        // cell, he goes back to where he started.
        if (!shouldMove && newPosition == null) yield break;
        SpawnEffectsFromInvoker(SkillState.ReturnStart);
        currentState = State.Return;
        yield return CoWaitUntilJumpTo(newPosition ?? orignalPosition);
        SpawnEffectsFromInvoker(SkillState.ReturnEnd);
    }

    /// <summary>If the skill gives the performer another cell.</summary>
    protected Vector3? FindNewPosition()
    {
        Vector3? position = null;
        // If several motions move him, the last one decides.
        foreach (var motion in FindNormalAll<ISkillMotionPositionMovable>())
            if (motion.IsMoved(id)) position = motion.GetMovedPosition(id);
        return position;
    }

    protected IEnumerator CoWaitUntilStepToCurrentTarget()
    {
        yield return CoWaitUntilSpineAnimationComplete("hit_step_start", loop: false, reset: true);
        // The step animation plays to its end first; the move itself then has a duration of 0 and
        // stops 1.6 short of the target.
        yield return CoWaitUntilMoveToCurrentTarget(0, StepGap);
    }

    protected IEnumerator CoWaitUntilMoveToCurrentTarget(float duration, float gap)
    {
        // Without a current target, or without a block for it, he stays where he is and the
        // coroutine ends.
        if (FindAttackPosition(gap) is { } position) yield return CoWaitUntilMoveTo(position, duration);
    }

    /// <summary>In one frame, for attacks that are played before the target.</summary>
    protected IEnumerator CoWaitOneFrameForMoveToAttackPosition(float gap)
    {
        // Leaves out skills that go a fixed number of cells. The position is worked out before the
        // frame passes, so a target that moves within that frame is not followed.
        if (!ShouldPerformerMove(out var moveToX) || moveToX != null || FindAttackPosition(gap) is not { } position) yield break;
        yield return null;
        placement.LocalPosition = position;
    }

    protected Vector3? FindAttackPosition(float gap) => GetCurrentTargetBlockId() is { } id && _unit.TryGetBlockById(id, out var target)
        ? PointBefore(placement.LocalPosition, target.placement.LocalPosition, gap)
        : null;
}
