using System.Collections;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>The performer steers machines: they rise above his head, fly to above the targets and drop on them.</summary>
public sealed class BattleSkillBlockAttackForManipulate(long id, SkillUnitBase unit, HalvoAvatarController avatarController, Queue<SkillMotionData> motions)
    : BattleSkillBlockAttack(id, unit, avatarController, motions)
{
    const float DropTime = 0.15f;
    const float ShrinkTime = 0.1f;

    static readonly Vector3 aboveTopOfAvatar = new(0, BattleUtil.scaleX + 0.8f, 0);
    static readonly Vector3 centerOfAvatar = new(0, BattleUtil.scaleX * 0.5f + 0.8f, 0);

    Sequence? _sequence;

    public override void Dispose()
    {
        _sequence?.Kill();
        base.Dispose();
    }

    public BattleSkillEffectData? GetMoveEffectData() => EnumeratePlayableEffectsForThis(null, TweenType.Horizontal, null, SkillState.Impact) is [var first, ..] ? first : null;

    protected override IEnumerator CoWaitUntilMoveComplete(bool shouldMove, float? moveToX) { yield break; }

    protected override IEnumerator CoWaitUntilReturnComplete(bool shouldMove, Vector3 orignalPosition) => base.CoWaitUntilReturnComplete(false, orignalPosition);

    protected override IEnumerator CoWaitUntilAttackComplete()
    {
        if (GetMoveEffectData() is { } effectData)
        {
            var targets = effectData.range == RoleRangeType.SelectedTarget ? [_unit.selectedTargetBlockId] : _allTakeImapctBlockIds.ToArray();
            var machines = targets.Select(_ => (BattleEffectLoan?)null).ToArray();
            yield return AsyncMachineEffects(effectData, machines);
            PlayManipulatedEffects(effectData, targets, machines, GetTimeOfFirstImpactEvent());
        }
        var played = PlayKeyOnceThenIdle(motionKeyOfStateAttack);
        while (_sequence is { IsOver: false }) yield return null;
        SpawnEffectsFromInvoker(SkillState.FirstImpact);
        AttackAllTargets();
        while (!played.IsOver) yield return null;
    }

    float GetTimeOfFirstImpactEvent()
    {
        var name = _unit.patternData!.performerMotionMap.GetValueOrDefault("attack_impact");
        var motion = name == null ? null : skeletonAnimation?.Data?.FindMotion(name);
        foreach (var events in (motion?.Timelines ?? []).OfType<EventTimeline>())
            if (events.Events.FirstOrDefault(one => one.Name == SpineImpactLocalEvent) is { } impact) return impact.Time;
        Debug.Assert(false, $"モーション:{name}のインパクトeventは不存在です");
        return 0;
    }

    /// <summary>Each machine takes the place of its target in the list, whichever is there first.</summary>
    Operation AsyncMachineEffects(BattleSkillEffectData effectData, BattleEffectLoan?[] machines) => Operation.WaitAll(machines.Select((_, i) => (Operation)ObtainEffect(effectData, effect =>
    {
        effect.WarmUp(effectData, avatarController, isFor3dStage: true);
        effect.Play(effectData, _unit.isEnableSE);
        machines[i] = new BattleEffectLoan(effect);
    })).ToList());

    void PlayManipulatedEffects(BattleSkillEffectData effectData, long[] targets, BattleEffectLoan?[] machines, float timeToFirstImpact)
    {
        _sequence = new Sequence();
        for (var i = 0; i < targets.Length; i++)
            if (machines[i] is { IsOver: false } machine) _sequence.Insert(0, EmitManipulatedEffect(targets[i], machine, effectData, timeToFirstImpact));
    }

    Sequence EmitManipulatedEffect(long toBlockId, BattleEffectLoan machine, BattleSkillEffectData data, float timeToFirstImpact)
    {
        var flight = new Sequence().OnEnd(machine.Return);
        if (!_unit.TryGetBlockById(toBlockId, out var block)) return flight;
        var (effect, performer, target) = (machine.Effect, placement, block.avatarController.Placement);
        var above = performer.Position + performer.DirectionToWorld(aboveTopOfAvatar);
        var over = target.Position + target.DirectionToWorld(aboveTopOfAvatar);
        var moveDuration = effect.CalculateMoveDuration(above, over, data);
        if (data.isMoveRelativelySquare) over = _unit.GetWorldPosition(avatarController.isLeft, performer.Position, data.moveRelativeSquareX, data.moveRelativeSquareY);
        var land = over - target.DirectionToWorld(centerOfAvatar);
        return flight.Append(effect.Placement.MoveWorldTo(above, timeToFirstImpact).Ease(Ease.OutBack))
            .Call(() => effect.MoveToByStraight(above, over, data)).Wait(moveDuration)
            .Append(effect.Placement.MoveWorldTo(land, DropTime).Ease(Ease.InOutBack)).Join(effect.Placement.ScaleTo(0, ShrinkTime).Ease(Ease.InBack));
    }
}
