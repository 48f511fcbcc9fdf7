/*
 * Reports to the unit what the skill brings the character, such as healing, barriers, state
 * effects and transferred AP, and shows the effects for it. One pass over the motions reports them
 * and notes which kinds occurred. These kinds choose the states whose effects are spawned, and the
 * times of those effects set the wait. Passive effects are reported along the way, or alone
 * through TryFirePassiveEffectEvent.
 */
using System;
using System.Collections;
using System.Linq;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>What the skill gives the character besides blows.</summary>
public abstract partial class BattleSkillBlock
{
    /// <param name="waitDurationTrueOrDelayFalse">Until all effects have ended, or only until all have begun.</param>
    /// <param name="counterSkill">Only what this counter brings.</param>
    protected IEnumerator CoWaitUntilSpawnEffectComplete(RoleType roleType, bool waitDurationTrueOrDelayFalse, SkillData? counterSkill)
    {
        bool hasStateEffect = false, hasApAbsorb = false;
        var ap = 0;
        // Works on a copy, so that the calls to the unit cannot disturb the enumeration if they
        // alter the queue.
        foreach (var motion in FindAll<SkillMotionData>(null, isCounter: counterSkill != null).ToArray())
        {
            if (motion is SkillMotionApAbsorbData absorb)
            {
                hasApAbsorb = true;
                // The sum is signed: as target of 30 and source of 50 the character ends at 20,
                // reported as 20 and true; as target of 30 alone it is reported as 30 and false.
                if (motion.toCharacterId == id) ap -= absorb.transferedApAmount;
                else if (motion.fromCharacterId == id) ap += absorb.transferedApAmount;
            }
            else if (motion.toCharacterId == id && Receive(motion)) hasStateEffect = true;
            else continue;
            _unit.OnDidInvokePassiveEffect(motion.toCharacterId, motion.toCharacterPassiveEffectTypes);
        }
        if (hasApAbsorb) _unit.OnDidInvokeApAbsorb(id, Math.Abs(ap), ap > 0);
        // Has to come before the slice below, which would be empty without either kind, and empty
        // states let every effect pass.
        if (!hasStateEffect && !hasApAbsorb) yield break;
        ReadOnlySpan<SkillState> both = [SkillState.Effect, SkillState.ApAbsorb];
        // State effects alone give 0..1, AP alone 1..2, and both together 0..2.
        var states = both[(hasStateEffect ? 0 : 1)..(hasApAbsorb ? 2 : 1)];
        var spawning = counterSkill != null
            ? SpawnEffects(roleType, TweenType.Default, null, counterSkill, 1, Skill.ValueType.None, 0, states)
            : SpawnEffects(roleType, states);
        yield return spawning;
        // A failed spawn counts as zero seconds, so the performance does not hang on it.
        var time = spawning.Success ? spawning.Result : default;
        yield return new UserWait(waitDurationTrueOrDelayFalse ? time.longestDuration : time.longestDelay);
    }

    /// <summary>Shows the passive effects that go with happenings of a kind; false when there are none.</summary>
    protected bool TryFirePassiveEffectEvent<T>() where T : SkillMotionData
    {
        var hasFired = false;
        foreach (var motion in FindNormalAll<T>(motion => motion.toCharacterId == id && motion.hasPassiveEffect).ToArray())
        {
            _unit.OnDidInvokePassiveEffect(motion.toCharacterId, motion.toCharacterPassiveEffectTypes);
            hasFired = true;
        }
        return hasFired;
    }

    /// <summary>
    /// True only for kinds that are shown with the Effect state; other motions are skipped by the
    /// caller, passive effects included.
    /// </summary>
    bool Receive(SkillMotionData motion)
    {
        switch (motion)
        {
            case SkillMotionNormalEffectData effect: _unit.OnDidInvokeSkillEffects(id, effect.validEffectTypes, effect.neutralizedEffectTypes); return true;
            case SkillMotionHealHpData heal: _unit.OnDidHealHp(id, heal.healHp, null); return true;
            case SkillMotionBarrierData barrier: _unit.OnDidGetBarrier(id, barrier.gotBarrierAmount); return true;
            default: return false;
        }
    }
}
