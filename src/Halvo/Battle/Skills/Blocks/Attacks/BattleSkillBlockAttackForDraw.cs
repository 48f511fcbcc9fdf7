using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>A chain shoots out, catches the target and pulls it near. Without a chain the blow still reaches it.</summary>
public sealed class BattleSkillBlockAttackForDraw(long id, SkillUnitBase unit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockAttack(id, unit, avatarController, motions)
{
    const float DrawStartWithoutFigure = 6 / 30f;

    BattleEffectLoan? _chainEffect;

    public override void End(bool forceEnd)
    {
        _chainEffect?.Return();
        _chainEffect = null;
        base.End(forceEnd);
    }

    protected override IEnumerator CoWaitUntilMoveComplete(bool shouldMove, float? moveToX) { yield break; }

    protected override IEnumerator CoWaitUntilReturnComplete(bool shouldMove, Vector3 orignalPosition) => base.CoWaitUntilReturnComplete(false, orignalPosition);

    protected override IEnumerator CoWaitUntilAttackComplete()
    {
        var played = PlayKeyOnceThenIdle(motionKeyOfStateAttack);
        yield return CoWaitUntilFirstImpactCame(played.Motion);
        SetPace(played, 0);
        var target = GetCurrentTargetBlockId() is { } targetId && _unit.TryGetBlockById(targetId, out var found) ? found : null;
        var chainData = GetChainEffectData();
        if (chainData != null && target != null)
        {
            yield return CoThrowChain(chainData, target);
            if (target == this && _allTakeImapctBlockIds.Count == 1)
            {
                SetPace(played, 1);
                yield break;
            }
        }
        else
        {
            BattleSkillBlockTakeDamageForDraw.durationOfDraw = BattleSkillBlockTakeDamageForDraw.UsualDurationOfDraw;
        }

        var targetFigure = target?.avatarController.avatar;
        var drawStart = targetFigure?.skeletonAnimation.FirstEventTimeOrDefault(targetFigure.GetAnimationName("damage_draw"), "effect_back", DrawStartWithoutFigure) ?? DrawStartWithoutFigure;
        AttackAllTargets();
        SpawnEffectsFromInvoker(SkillState.FirstImpact);
        for (var elapsed = 0f; elapsed < drawStart; elapsed += Time.Delta) yield return null;
        SetPace(played, 1);
        PullChain(0);
        yield return new UserWait(BattleSkillBlockTakeDamageForDraw.durationOfDraw);
        while (!played.IsOver) yield return null;
    }

    BattleSkillEffectData? GetChainEffectData() => EnumeratePlayableEffectsForThis(null, TweenType.Horizontal, null, SkillState.Impact).FirstOrDefault();

    IEnumerator CoThrowChain(BattleSkillEffectData chainData, BattleSkillBlock target)
    {
        yield return ObtainEffect(chainData, effect =>
        {
            effect.WarmUp(chainData, avatarController, isFor3dStage: true);
            effect.Play(chainData, 0, _unit.isEnableSE);
            _chainEffect = new BattleEffectLoan(effect);
        });
        var from = PlaceOfBone(chainData.bone).X + chainData.diffPos.X;
        var distance = MathF.Abs(target.avatarController.Placement.Position.X - from);
        BattleSkillBlockTakeDamageForDraw.durationOfDraw = chainData.moveSpeed > 0 ? distance / chainData.moveSpeed : BattleSkillBlockTakeDamageForDraw.UsualDurationOfDraw;
        PullChain(distance);
        yield return new UserWait(BattleSkillBlockTakeDamageForDraw.durationOfDraw);
    }

    void PullChain(float length)
    {
        if (_chainEffect is { IsOver: false, Effect: BattleStretchableEffect chain }) chain.Play(length, BattleSkillBlockTakeDamageForDraw.durationOfDraw);
    }

    static void SetPace(PlayedMotion played, float pace)
    {
        if (played.Entry is { } entry) entry.TimeScale = pace;
    }
}
