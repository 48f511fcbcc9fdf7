/*
 * Fades the covered avatar out, tells the block that takes the hit for him that his cell is free,
 * and fades him in again when that block reports that covering is over. CoStart runs the two
 * halves and polls currentState once a frame, while OnReceivedNotification moves the state on from
 * outside. Messages count only in the fitting state: coveringFinish in Disappeared, effectImpact
 * in Appear.
 */
using System.Collections;
using System.Collections.Generic;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Whoever is covered: steps aside for the friend who takes the hit, and comes back.</summary>
public sealed class BattleSkillBlockTakeCover(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlock(id, skillUnit, avatarController, motions)
{
    const float durationOfDisappear = 0.2f;
    const float durationOfAppear = 0.2f;

    /// <summary>
    /// Set when effectImpact comes before the avatar is reappearing. The coroutine then skips the
    /// wait for that message, which might never end.
    /// </summary>
    bool _missedEffectImpact;

    public enum State { Idle = 0, Disappeared = 1, Appear = 2, TakeEffect = 3, End = 4 }

    public State currentState { get; set; }

    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        if (eventName == BattleSkillUnitNotification.coveringFinish)
        {
            if (currentState == State.Disappeared) currentState = State.Appear;
        }
        else if (eventName == BattleSkillUnitNotification.effectImpact)
        {
            if (currentState == State.Appear) currentState = State.TakeEffect;
            else _missedEffectImpact = true;
        }
    }

    public override void End(bool forceEnd)
    {
        // On a normal end in Appear the coroutine has already waited for the fade-in and reported
        // it. After a forced end or TakeEffect the fade may be unfinished, so full colour is set
        // at once.
        if (forceEnd || currentState != State.Appear)
        {
            avatarController.OrNull()?.SetColor(Color.White);
            _unit.OnDidTakeCoverBecomeAppear(id);
        }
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
        currentState = State.Idle;
        PlayIdleAnimation();
        yield return CoWaitUntilDisappearComplete();
        yield return CoWaitUntilAppearComplete();
        End(false);
    }

    IEnumerator CoWaitUntilDisappearComplete()
    {
        yield return CoWaitUntilAlterColorToComplete(Color.White.WithAlpha(0), durationOfDisappear);
        // The state changes before the message goes out, since coveringFinish is ignored in any
        // state but Disappeared.
        currentState = State.Disappeared;
        if (FindNormal<SkillMotionNormalAttackData>() is { } attack) _unit.NotifyBlock(attack.toCharacterId, BattleSkillUnitNotification.takeCoverReady);
        _unit.OnDidTakeCoverBecomeDisappear(id);
    }

    IEnumerator CoWaitUntilAppearComplete()
    {
        while (currentState == State.Disappeared) yield return null;
        _unit.OnDidTakeCoverBecomeAppear(id);
        if (AnyNormal<SkillMotionData>(motion => motion.toCharacterId == id && motion.phase.IsEffectSpawnable()) && !_missedEffectImpact)
        {
            // Not awaited: the fade-in runs while the loop below waits for effectImpact.
            AlterColorTo(Color.White, durationOfAppear);
            while (currentState != State.TakeEffect) yield return null;
            var role = _unit.GetIsSelectedTarget(id) ? RoleType.SelectedTarget : RoleType.OtherAllyTarget;
            yield return CoWaitUntilSpawnEffectComplete(role, waitDurationTrueOrDelayFalse: false, counterSkill: null);
            yield break;
        }
        yield return CoWaitUntilAlterColorToComplete(Color.White, durationOfAppear);
        TryFirePassiveEffectEvent<SkillMotionNormalEffectData>();
    }
}
