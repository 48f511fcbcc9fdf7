/*
 * Spawns everything in the performer's own role, since no other character answers him. Subclasses
 * call SpawnEffectsFromInvoker at their moments, while named marks in the motion arrive as
 * notifications and spawn the effects bound to that name.
 */
using System;
using System.Collections.Generic;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>A performer who acts without anybody else: all that is seen comes from him.</summary>
public abstract class BattleSkillBlockForInvoker(long id, SkillUnitBase skillUnit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlock(id, skillUnit, avatarController, motions)
{
    public override void OnReceivedNotification(string eventName, BattleSkillUnitData? unitData)
    {
        if (eventName != BattleSkillUnitNotification.spineOtherLocalEvent) return;
        SpawnEffects(RoleType.Invoker, unitData?.spineEventName);
        // No states are given here, so the name alone chooses the range effects, whereas the call
        // above also demands the SpineEvent state.
        SpawnRangeEffect(unitData?.spineEventName, null);
    }

    public void SpawnEffectsFromInvoker(params ReadOnlySpan<SkillState> states)
    {
        SpawnEffects(RoleType.Invoker, states);
        SpawnRangeEffect(null, null, states);
        SpawnPenetrateEffects(states);
    }
}
