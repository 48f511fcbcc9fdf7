/*
 * Plays a throw as one routine that follows the time marks of the performer's attack motion. The
 * target is picked once, at construction, and afterwards hears by notification when it is raised,
 * where it hangs and when it is turned round. If the skill moves somebody, the performer first
 * flips and carries the target over. The blow and its effects come at the impact mark.
 */
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>The performer lifts somebody up and slams him down, on the other side if they change places.</summary>
public sealed class BattleSkillBlockAttackForThrow : BattleSkillBlockAttack
{
    const string HandBone = "10_hand_r";
    const float AttackGap = 1;

    static readonly Vector3 _chestPosition = new(0, -0.5f, 0);

    readonly long? _targetBlockId;

    public BattleSkillBlockAttackForThrow(long id, SkillUnitBase unit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions) : base(id, unit, avatarController, motions) =>
        _targetBlockId = GetCurrentTargetBlockId();

    protected override IEnumerator CoWaitUntilAttackComplete()
    {
        var motion = PlayAnimationWithKey(motionKeyOfStateAttack)?.Motion;
        AnnounceBlow(motion);
        yield return CoWaitOneFrameForMoveToAttackPosition(AttackGap);
        // One clock serves all the loops, because the marks belong to the same motion; set back to
        // zero between them, it would delay the blow.
        var elapsed = 0f;
        if (AnyNormal<SkillMotionMovePositionData>())
        {
            var turns = motion.EnumerateEvents("effect_reverse").ToArray();
            for (; elapsed < turns[0].Time; elapsed += Time.Delta) yield return null;
            avatarController.FlipDirection();
            NotifyTarget(BattleSkillUnitNotification.throwRaiseUpStart);
            // With a single mark the first and the last turn coincide, so no frame is spent here
            // and the reverse follows at once.
            for (; elapsed < turns[^1].Time; elapsed += Time.Delta)
            {
                RaiseTargetUp();
                yield return null;
            }
            NotifyTarget(BattleSkillUnitNotification.reverse);
        }
        else
        {
            NotifyTarget(BattleSkillUnitNotification.throwRaiseUpStart);
        }
        for (var impact = motion.FirstEventOrDefault(SpineImpactLocalEvent).Time; elapsed < impact; elapsed += Time.Delta)
        {
            RaiseTargetUp();
            yield return null;
        }
        SpawnEffectsFromInvoker(SkillState.FirstImpact);
        AttackCurrentTarget();
        yield return null;
    }

    void RaiseTargetUp() => NotifyTarget(BattleSkillUnitNotification.throwRaisingUp, new BattleSkillUnitData { position = PlaceOfBone(HandBone) + _chestPosition });

    void NotifyTarget(string eventName, BattleSkillUnitData? unitData = null)
    {
        // Without a target nothing is sent, while the motion runs on.
        if (_targetBlockId is { } target) _unit.NotifyBlock(target, eventName, unitData);
    }
}
