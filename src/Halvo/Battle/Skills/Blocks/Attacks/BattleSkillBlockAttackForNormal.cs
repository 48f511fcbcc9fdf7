using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Engine;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Fists and feet: one target after the other, at the moments of the motion, or all at once.</summary>
public sealed class BattleSkillBlockAttackForNormal : BattleSkillBlockAttack
{
    const float AttackGap = 1;

    readonly Queue<long> _randomTakeDamageBlockIds = [];
    readonly int _attackMotionImpactCount;
    SkillMotionImpactFrameType _impactFrameType;
    float _impactInterval;

    public BattleSkillBlockAttackForNormal(long id, SkillUnitBase unit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, unit, avatarController, motions)
    {
        (_impactFrameType, _impactInterval) = (unit.patternData!.impactType, unit.patternData.impactInterval);
        CalculateFakeImpact(_impactFrameType);
        _attackMotionImpactCount = _randomTakeDamageBlockIds.Count + _allTakeImapctBlockIds.Count;
    }

    string impactMotionName => _unit.patternData!.GetImpactMotionName();

    /// <summary>With fewer targets than blows, some of them are struck more than once.</summary>
    public void CalculateFakeImpact(SkillMotionImpactFrameType impactFrameType)
    {
        var attacks = FindNormalAll<SkillMotionNormalAttackData>().ToArray();
        var minimum = impactFrameType switch
        {
            SkillMotionImpactFrameType.ByInterval => _unit.patternData!.impactMinimumCount,
            SkillMotionImpactFrameType.BySpineEvent => skeletonAnimation.GetEventCount(impactMotionName, SpineImpactLocalEvent),
            SkillMotionImpactFrameType.Simultaneous => 1,
            _ => throw new ArgumentOutOfRangeException(nameof(impactFrameType), "Undefined ImpactFrameType"),
        };
        for (var i = attacks.Length; attacks.Length > 0 && i < minimum; i++)
            _randomTakeDamageBlockIds.Enqueue(attacks[Rng.Range(0, Math.Max(1, attacks.Length - 1))].toCharacterId);
    }

    /// <summary>A motion with fewer blows than are needed only says how fast they follow one another.</summary>
    public void CalculateImpactFrameType()
    {
        if (_impactFrameType != SkillMotionImpactFrameType.BySpineEvent) return;
        var count = skeletonAnimation.GetEventCount(impactMotionName, SpineImpactLocalEvent);
        if (count >= _attackMotionImpactCount) return;
        _impactFrameType = SkillMotionImpactFrameType.ByInterval;
        var duration = skeletonAnimation.GetEventDuration(impactMotionName, SpineImpactLocalEvent);
        if (count >= 2 && duration > 1e-6f) _impactInterval = duration / (_attackMotionImpactCount - 1);
    }

    public bool FakeAttackTarget()
    {
        if (!_randomTakeDamageBlockIds.TryDequeue(out var target)) return false;
        FakeAttackTarget(target);
        return true;
    }

    protected override IEnumerator CoWaitUntilAttackComplete()
    {
        CalculateImpactFrameType();
        var played = PlayKeyOnceThenIdle(motionKeyOfStateAttack);
        AnnounceBlow(played.Motion);
        yield return CoWaitOneFrameForMoveToAttackPosition(AttackGap);
        yield return _impactFrameType switch
        {
            SkillMotionImpactFrameType.ByInterval => CoAttackByInterval(played.Motion),
            SkillMotionImpactFrameType.BySpineEvent => CoAttackBySpineImpact(played.Motion),
            _ => CoAttackBySimultaneous(played.Motion),
        };
        while (!played.IsOver) yield return null;
    }

    IEnumerator CoAttackByInterval(SkeletonMotion? motion)
    {
        yield return CoWaitUntilFirstImpactCame(motion);
        Strike();
        SpawnEffectsFromInvoker(SkillState.FirstImpact);
        while (GetAttackTargetCount() > 0)
        {
            for (var timer = Time.Delta; timer < _impactInterval; timer += Time.Delta) yield return null;
            Strike();
        }
    }

    IEnumerator CoAttackBySpineImpact(SkeletonMotion? motion)
    {
        var isFirst = true;
        var timer = Time.Delta;
        foreach (var impact in motion.EnumerateEvents(SpineImpactLocalEvent))
        {
            for (; timer < impact.Time; timer += Time.Delta) yield return null;
            Strike();
            if (isFirst) SpawnEffectsFromInvoker(SkillState.FirstImpact);
            isFirst = false;
        }
    }

    IEnumerator CoAttackBySimultaneous(SkeletonMotion? motion)
    {
        yield return CoWaitUntilFirstImpactCame(motion);
        SpawnEffectsFromInvoker(SkillState.FirstImpact);
        AttackAllTargets();
    }

    void Strike()
    {
        if (FakeAttackTarget()) return;
        AttackCurrentTarget();
        TryChangeToNextTarget();
    }
}
