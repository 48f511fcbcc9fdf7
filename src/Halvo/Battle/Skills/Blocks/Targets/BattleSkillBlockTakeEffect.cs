/*
 * Plays the part of a character who gets an effect from a skill without being struck. CoStart
 * turns him to the performer and lets him idle until the effectImpact notification sets
 * currentState to TakeEffect; then it waits for the effects of his role to finish and ends the
 * block. Two other notifications spawn effects for that role, so the coroutine and
 * OnReceivedNotification meet in currentState and _roleType.
 */
using System.Collections;
using System.Collections.Generic;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Whoever is not struck, but gets something from the skill.</summary>
public sealed class BattleSkillBlockTakeEffect : BattleSkillBlock
{
    readonly RoleType _roleType;

    public BattleSkillBlockTakeEffect(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, skillUnit, avatarController, motions) =>
        _roleType = GetRoleType();

    public enum State { Idle = 0, TakeEffect = 1, End = 2 }

    public State currentState { get; set; }

    /// <summary>
    /// Being the selected target wins over the rest; otherwise a single motion with an ally between
    /// and an effect to spawn is enough for OtherAllyTarget.
    /// </summary>
    public RoleType GetRoleType() => _unit.GetIsSelectedTarget(id) ? RoleType.SelectedTarget
        : AnyNormal<SkillMotionData>(motion => motion.isAllyBetween && motion.phase.IsEffectSpawnable()) ? RoleType.OtherAllyTarget
        : RoleType.OtherEnemyTarget;

    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        switch (eventName)
        {
            case BattleSkillUnitNotification.effectImpact: currentState = State.TakeEffect; break;
            case BattleSkillUnitNotification.spawnEffectDependOnSpineEvent: SpawnEffects(_roleType, unitData?.spineEventName); break;
            case BattleSkillUnitNotification.spawnEffectDependOnPerformer: SpawnEffectsOfPerformer(_roleType, unitData); break;
        }
    }

    public override void End(bool forceEnd)
    {
        currentState = State.End;
        base.End(forceEnd);
    }

    public override void Dispose()
    {
        // A block that has run to its end is not ended a second time.
        if (currentState != State.End) End(true);
        base.Dispose();
    }

    protected override IEnumerator CoStart()
    {
        MakeAvatarLookTo(_unit.performerBlockId);
        currentState = State.Idle;
        PlayIdleOrChargeAnimation();
        yield return CoWaitUntilTakeEffectComplete();
        End(false);
    }

    IEnumerator CoWaitUntilTakeEffectComplete()
    {
        while (currentState != State.TakeEffect) yield return null;
        yield return CoWaitUntilSpawnEffectComplete(_roleType, waitDurationTrueOrDelayFalse: false, counterSkill: null);
    }
}
