/*
 * Gives each kind of attack its means to strike: one target after another or all at once, for real
 * or as a fake. The first entry of _impactMotions is the current target, and TryChangeToNextTarget
 * drops it to move on, while _allTakeImapctBlockIds serves the strikes at everybody. All strikes
 * meet in Strike, which shows the blow, notifies the struck blocks and spawns the impact effects.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>The blows. Fake ones show a part of the damage; the real one, which ends the matter, comes last.</summary>
public abstract partial class BattleSkillBlockAttack
{
    protected void SpawnEffectsFromInvoker(params ReadOnlySpan<SkillState> states)
    {
        foreach (var state in states)
        {
            SpawnEffects(RoleType.Invoker, state);
            SpawnRangeEffect(null, _allTakeImapctBlockIds, state);
        }
    }

    /// <summary>Null when nobody is left to be struck.</summary>
    protected long? GetCurrentTargetBlockId() => _impactMotions.Count > 0 ? _impactMotions[0].toCharacterId : null;

    /// <summary>
    /// Counts the motions left, not characters: someone struck by two motions counts twice here but
    /// stands only once in _allTakeImapctBlockIds.
    /// </summary>
    protected int GetAttackTargetCount() => _impactMotions.Count;

    /// <summary>
    /// With two motions left, the first call returns true and the second false. After that there is
    /// no current target, and AttackCurrentTarget does nothing.
    /// </summary>
    protected bool TryChangeToNextTarget()
    {
        if (_impactMotions.Count > 0) _impactMotions.RemoveAt(0);
        return _impactMotions.Count > 0;
    }

    protected void AttackTarget(long targetId) => Strike([targetId], BattleSkillUnitNotification.attackImpact);

    protected void AttackCurrentTarget()
    {
        if (GetCurrentTargetBlockId() is { } target) AttackTarget(target);
    }

    protected void AttackAllTargets() => Strike(_allTakeImapctBlockIds, BattleSkillUnitNotification.attackImpact);

    protected void FakeAttackTarget(long targetId) => Strike([targetId], BattleSkillUnitNotification.fakeAttackImpact);

    protected void FakeAttackAllTargets() => Strike(_allTakeImapctBlockIds, BattleSkillUnitNotification.fakeAttackImpact);

    protected void SpawnImpactEffectForMySelf()
    {
        // The performer may be among those his own skill strikes. The full list is asked, not the
        // targets of a single strike.
        if (_allTakeImapctBlockIds.Contains(id)) SpawnEffects(ownRole, SkillState.Impact);
    }

    /// <summary>Once the motion plays, everybody can see it coming.</summary>
    protected void AnnounceBlow(SkeletonMotion? motion) => _unit.AnnounceBlow(FindBlow(_allTakeImapctBlockIds), motion.FirstEventOrDefault(SpineImpactLocalEvent).Time);

    void NotifySpawnedEffects(SkillState state) =>
        _unit.NotifyBlocks(_allTakeImapctBlockIds, BattleSkillUnitNotification.spawnEffectDependOnPerformer, new BattleSkillUnitData { performerEffectSpawnState = state });

    void Strike(IReadOnlyList<long> targets, string impact)
    {
        var blow = FindBlow(targets);
        // A fake blow looks light however hard the real one will be. Null stays null when no
        // attack motion fits these targets.
        if (impact == BattleSkillUnitNotification.fakeAttackImpact && blow != null) blow = SkillBlow.Light;
        _unit.ShowBlow(blow, avatarController, FiguresOf(targets));
        _unit.NotifyBlocks(targets, impact);
        _unit.OnWillHitStopAndShakeCamera(null);
        // Each strike, fake or real, spawns these once, and the range effect gets the full list of
        // targets even when only one is struck.
        SpawnEffectsFromInvoker(SkillState.Impact);
        SpawnImpactEffectForMySelf();
    }

    /// <summary>The hardest of several.</summary>
    SkillBlow? FindBlow(IReadOnlyList<long> targets) =>
        FindNormalAll<SkillMotionNormalAttackData>(attack => targets.Contains(attack.toCharacterId)).Select(SkillBlow.Of).MaxBy(blow => blow?.hold ?? 0);

    /// <summary>
    /// Targets without a block are left out. The blocks are looked up only while the result is
    /// being walked through, not when this is called. The loop's id hides the performer's own.
    /// </summary>
    IEnumerable<HalvoAvatarController> FiguresOf(IReadOnlyList<long> targets)
    {
        foreach (var id in targets)
            if (_unit.TryGetBlockById(id, out var target)) yield return target.avatarController;
    }
}
