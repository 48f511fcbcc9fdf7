/*
 * Runs a dash as one coroutine. A copy of the performer's avatar is put in his place and plays the
 * charge while he himself is shrunk to zero; then he is shown again and moved to the final cell,
 * and the copy fades out behind him. The constructor reads the destination from the queued move
 * data, and CoStart leads through Charge, Move and End. The clone, the borrowed travel effect and
 * the saved scale are fields, so that Dispose can put things in order wherever the coroutine was
 * cut off.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>The performer dashes to another cell and leaves an after-image where he stood.</summary>
public sealed class BattleSkillBlockMove : BattleSkillBlockForInvoker
{
    /// <summary>
    /// The dash animation is entered at this time, and MoveDuration counts only what remains: a
    /// motion of length 1 leaves about 0.67 for the way.
    /// </summary>
    const float SkippedTime = 1f / 3;
    const float FadeTime = 0.1f;

    readonly Vector3 _finalPosition;
    HalvoAvatarController? _clonedAvatarController;
    BattleEffectLoan? travel;
    /// <summary>
    /// Holds a value only while the performer is shrunk to zero. Null means that his scale must be
    /// left alone.
    /// </summary>
    Vector3? hiddenScale;

    public BattleSkillBlockMove(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, skillUnit, avatarController, motions)
    {
        // Without a move for this id, _finalPosition stays at zero, so its uses are guarded by
        // isMoved.
        if (FindNormal<SkillMotionMovePositionData>() is not { } move || !move.IsMoved(id)) return;
        _finalPosition = move.GetMovedPosition(id);
        (movedPositionX, movedPositionY) = (move.GetMovedX(id), move.GetMovedY(id));
    }

    public enum State { Charge = 0, Move = 1, End = 2 }

    public State currentState { get; set; }

    public override void End(bool forceEnd)
    {
        if (!avatarController.IsGone()) avatarController.isAboveSortingOrder = false;
        currentState = State.End;
        base.End(forceEnd);
    }

    public override void Dispose()
    {
        // A block cut short is brought to where the dash would have ended. DestroyClone has
        // already cleared the clone field when ShowPerformer runs, so the performer gets his saved
        // scale back and keeps his own direction.
        if (currentState != State.End)
        {
            travel?.Return();
            DestroyClone();
            if (!avatarController.IsGone())
            {
                ShowPerformer();
                if (isMoved) placement.LocalPosition = _finalPosition;
            }
            End(true);
        }
        base.Dispose();
    }

    protected override IEnumerator CoStart()
    {
        // Turned before the clone is made, because the clone copies this direction.
        if (isMoved) avatarController.LookAt(_finalPosition);
        avatarController.isAboveSortingOrder = true;
        yield return _unit.PreloadSkillMotionEffects();
        yield return CoWaitUntilClone();

        SpawnEffectsFromInvoker(SkillState.ChargeStart);
        currentState = State.Charge;
        yield return CoWaiUntilReadyAnimationComplete();
        _unit.OnDidChargeFinished(id);
        SpawnEffectsFromInvoker(SkillState.ChargeEnd);
        SpawnEffectsFromInvoker(SkillState.InvokeStart);
        if (PlayOnClone("attack_impact", loop: false) is { } crouching) yield return crouching.Completed;

        _unit.OnWillHitStopAndShakeCamera(null);
        PlayOnClone("attack_impact_02", loop: true);
        var travelData = EnumeratePlayableEffectsForThis(null, TweenType.Horizontal, null) is [var first, ..] ? first : null;
        if (travelData != null)
        {
            var spawning = SpawnEffect(travelData);
            yield return spawning;
            // If spawning fails, travel stays null and MoveDuration falls back on the length of
            // the dash animation.
            if (spawning is { Success: true, Result: { } effect }) travel = new BattleEffectLoan(effect);
        }

        currentState = State.Move;
        if (isMoved) _clonedAvatarController?.LookAt(_finalPosition);
        SpawnEffectsFromInvoker(SkillState.Impact, SkillState.FirstImpact);
        // The dash starts while the performer is still hidden, and one frame passes before he is
        // shown, so that he does not appear in his earlier pose.
        var dash = PlayAnimationWithKey("attack_impact_03", reset: true);
        if (dash != null) dash.Time = SkippedTime;
        yield return null;
        ShowPerformer();
        if (isMoved) yield return CoWaitUntilMoveTo(_finalPosition, MoveDuration(travelData, dash));
        travel?.Return();
        PlayIdleAnimation();
        if (_clonedAvatarController is { } fading) yield return CoWaitUntilAlterColorToComplete(fading, Color.White.WithAlpha(0), FadeTime);
        DestroyClone();

        var role = _unit.GetIsSelectedTarget(id) ? RoleType.SelectedTarget : RoleType.OtherAllyTarget;
        yield return CoWaitUntilSpawnEffectComplete(role, waitDurationTrueOrDelayFalse: false, counterSkill: null);
        End(false);
    }

    /// <summary>The copy takes the performer's place. Without one he himself stays to be seen.</summary>
    IEnumerator CoWaitUntilClone()
    {
        if (avatarController.renderingData is not { } look) yield break;
        // Creation may finish after this block was disposed, when the coroutine no longer takes
        // the result. The callback then destroys the avatar, which would otherwise stay in the
        // scene.
        var making = HalvoAvatarController.CreateAsync(look, isDistant: avatarController.isDistant).OnCompleted(made =>
        {
            if (made.Success && isDisposed) HalvoAvatarController.Destroy(made.Result);
        });
        yield return making;
        if (!making.Success || isDisposed) yield break;
        var clone = _clonedAvatarController = making.Result;
        clone.avatar?.SetOverrideAnimationMapper(avatarController.avatar?.overrideAnimationMapper);
        clone.Object.SetParent(avatarController.Object.Parent);
        clone.Placement.LocalPosition = placement.LocalPosition;
        clone.Placement.LocalRotation = placement.LocalRotation;
        clone.Placement.LocalScale = placement.LocalScale;
        clone.direction = avatarController.direction;
        clone.sortingOrder = avatarController.sortingOrder;
        // The scale is saved and set to zero only after the clone has copied it; the other way
        // round the clone would be invisible too.
        hiddenScale = placement.LocalScale;
        placement.LocalScale = Vector3.Zero;
    }

    TrackEntry? PlayOnClone(string key, bool loop) => _clonedAvatarController?.avatar?.PlayAnimationWithKey(key, loop, shouldPlayWhileSkillPlaying: true);

    /// <summary>
    /// With a travel effect still running, the way takes as long as that effect needs for the
    /// distance. Otherwise it takes the rest of the dash, never below 0, and without a dash the
    /// time is 0. A travel effect exists only if travelData was found, hence the null-forgiving
    /// mark.
    /// </summary>
    float MoveDuration(BattleSkillEffectData? travelData, TrackEntry? dash) => travel is { IsOver: false } flying
        ? InGameTime(flying.Effect.CalculateMoveDuration(placement.Position, _finalPosition, travelData!))
        : dash == null ? 0 : Math.Max(0, dash.Motion.Duration - dash.Time);

    void ShowPerformer()
    {
        // The clone's present scale goes before the saved one, which serves when the clone is
        // gone.
        if (hiddenScale is { } size) placement.LocalScale = _clonedAvatarController.OrNull()?.Placement.LocalScale ?? size;
        hiddenScale = null;
        if (_clonedAvatarController.OrNull() is { } clone) avatarController.direction = clone.direction;
    }

    void DestroyClone()
    {
        HalvoAvatarController.Destroy(_clonedAvatarController);
        _clonedAvatarController = null;
    }
}
