using System.Collections;
using System.Collections.Generic;
using System.Numerics;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Things fly at the targets; where one lands, it strikes. Of several for one target only the last ends the matter.</summary>
public sealed class BattleSkillBlockAttackForShooting(long id, SkillUnitBase unit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockAttack(id, unit, avatarController, motions)
{
    readonly List<Sequence> _sequences = [];
    readonly List<long> _randomTakeDamageBlockIds = [];

    protected override string motionKeyOfStateAttack => _unit.GetIsSelectedTarget(id) ? "attack_impact_to_self" : "attack_impact";

    public override void Dispose()
    {
        foreach (var flight in _sequences) flight.Kill();
        _sequences.Clear();
        base.Dispose();
    }

    public IEnumerable<BattleSkillEffectData> EnumerablePlayableEffects(params TweenType[] tweenTypes)
    {
        foreach (var tween in tweenTypes)
            foreach (var data in EnumeratePlayableEffectsForThis(null, tween, null, SkillState.Impact)) yield return data;
    }

    protected override IEnumerator CoWaitUntilMoveComplete(bool shouldMove, float? moveToX) { yield break; }

    protected override IEnumerator CoWaitUntilReturnComplete(bool shouldMove, Vector3 orignalPosition) => base.CoWaitUntilReturnComplete(false, orignalPosition);

    protected override IEnumerator CoWaitUntilAttackComplete()
    {
        var played = PlayKeyOnceThenIdle(motionKeyOfStateAttack);
        yield return CoWaitUntilFirstImpactCame(played.Motion);
        SpawnEffectsFromInvoker(SkillState.FirstImpact);
        var datas = new List<BattleSkillEffectData>();
        foreach (var attack in FindNormalAll<SkillMotionNormalAttackData>())
            foreach (var data in EnumerablePlayableEffects(TweenType.Horizontal, TweenType.Vertical))
            {
                if (!CheckFireable(attack, data)) continue;
                datas.Add(data);
                _randomTakeDamageBlockIds.Add(attack.toCharacterId);
            }
        if (datas.Count == 0) AttackAllTargets();
        var targets = _randomTakeDamageBlockIds.ToArray();
        for (var i = 0; i < targets.Length; i++) Fire(targets[i], datas[i]);
        SpawnPenetrateEffects(SkillState.Impact);
        while (!played.IsOver) yield return null;
        while (_randomTakeDamageBlockIds.Contains(id)) yield return null;
    }

    bool CheckFireable(SkillMotionNormalAttackData motion, BattleSkillEffectData data) => data.isPenetration || !IsForSelectedTarget(data.range)
        || _unit.GetIsSelectedTarget(motion.toCharacterId, motion.coveredCharacterId ?? 0);

    void Fire(long toTargetId, BattleSkillEffectData data)
    {
        if (!_unit.TryGetBlockById(toTargetId, out var target))
        {
            Debug.LogError($"発射できる対象が存在しません。block id: {toTargetId}");
            return;
        }
        data.SetSelfTargetingMode(IsForSelectedTarget(data.range) && _unit.GetIsSelectedTarget(id));
        var toAvatar = target.avatarController;
        var fromAvatar = data.tween == TweenType.Vertical ? toAvatar : avatarController;
        var isObtained = false;
        ObtainEffect(data, effect =>
        {
            isObtained = true;
            effect.WarmUp(data, fromAvatar, isFor3dStage: true);
            var delay = data.GenerateRandomDelay();
            effect.Play(data, delay, _unit.isEnableSE);
            var from = effect.Placement.Position;
            Launch(new BattleEffectLoan(effect), delay, from, FindLanding(data, from, fromAvatar, toAvatar), data, toTargetId);
        }).OnCompleted(_ =>
        {
            if (!isObtained && !isDisposed) Attack(data.range, toTargetId);
        });
    }

    Vector3 FindLanding(BattleSkillEffectData data, Vector3 from, HalvoAvatarController fromAvatar, HalvoAvatarController toAvatar)
    {
        if (data.isMoveRelativelySquare) return _unit.GetWorldPosition(fromAvatar.isLeft, fromAvatar.Placement.Position, data.moveRelativeSquareX, data.moveRelativeSquareY);
        var to = toAvatar.Placement.Position + toAvatar.Placement.DirectionToWorld(BattleEffectBaseExtension.centerOfAvatar);
        return data.tween == TweenType.Vertical ? to with { X = from.X }
            : data.tween == TweenType.Horizontal && data.isMoveStraight ? to with { Y = from.Y }
            : to;
    }

    void Launch(BattleEffectLoan shot, float delay, Vector3 from, Vector3 to, BattleSkillEffectData data, long toTargetId)
    {
        var duration = InGameTime(shot.Effect.CalculateMoveDuration(from, to, data));
        _sequences.Add(new Sequence().Wait(delay).Call(() =>
        {
            if (shot.IsOver) return;
            if (data.isMoveStraight) shot.Effect.MoveToByStraight(from, to, data);
            else shot.Effect.MoveToByAsymmetricParabola(from, to, data);
        }).Wait(duration).OnComplete(() => Attack(data.range, toTargetId)).OnEnd(shot.Return));
        // What goes through everybody is shown crossing the stage; this one only times the blow.
        if (data.isPenetration) shot.Return();
    }

    void Attack(RoleRangeType range, long toTargetId)
    {
        if (isDisposed) return;
        var all = IsForSelectedTarget(range);
        if (_randomTakeDamageBlockIds.Remove(toTargetId) && _randomTakeDamageBlockIds.Contains(toTargetId))
        {
            if (all) FakeAttackAllTargets();
            else FakeAttackTarget(toTargetId);
        }
        else if (all) AttackAllTargets();
        else AttackTarget(toTargetId);
    }

    static bool IsForSelectedTarget(RoleRangeType range) => range is RoleRangeType.SelectedTarget or RoleRangeType.Invoker;
}
