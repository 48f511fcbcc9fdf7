/*
 * Handles effects that do not stay with the figure. Range effects are only looked up here and
 * passed to the unit together with the target blocks. Penetrating effects are played here and sent
 * level to both edges of the stage, each by a sequence that waits for the delay, starts the move
 * and returns the effect at its end. InGameTime divides by the time scale, so that 1 second
 * becomes 0.5 at double pace, and leaves the duration alone when the scale is practically zero.
 */
using System;
using System.Collections.Generic;
using Engine;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Effects that cover the board or fly across it.</summary>
public abstract partial class BattleSkillBlock
{
    static readonly RoleType[] _rangeRoleTypes = [RoleType.TargetRange, RoleType.AllTargetableEffectRange];

    protected void SpawnRangeEffect(string? spineEvent, IEnumerable<long>? targetBlockIds, params ReadOnlySpan<SkillState> states)
    {
        // Each role is looked up and reported by itself, and quantities are ignored, so an effect
        // comes once for each role it fits.
        foreach (var role in _rangeRoleTypes)
            if (TryGetPlayableEffects(out var found, _unit.skillData, _unit.skillLevel, _unit.skillValueType, _unit.skillValue, spineEvent, TweenType.Default, role, false, states))
                _unit.OnSpawnRangeEffect(role, found!, targetBlockIds);
    }

    /// <summary>Both ways, out of the stage.</summary>
    protected void SpawnPenetrateEffects(params ReadOnlySpan<SkillState> states)
    {
        foreach (var data in EnumeratePlayableEffectsForThis(null, TweenType.Horizontal, null, states))
        {
            if (!data.isPenetration) continue;
            SpawnPenetrateEffect(data, isLeft: true);
            // The other way needs a mirrored copy, as the data itself is already in use for the
            // first flight.
            SpawnPenetrateEffect((BattleSkillEffectData)data.GetMirrorClone(), isLeft: false);
        }
    }

    protected void SpawnPenetrateEffect(BattleSkillEffectData data, bool isLeft) => ObtainEffect(data, effect =>
    {
        effect.WarmUp(data, avatarController, isFor3dStage: true);
        var delay = data.GenerateRandomDelay();
        effect.Play(data, delay, _unit.isEnableSE);
        var start = effect.Placement.Position;
        // The way is relative to the figure: isLeft asks for true with a figure facing left and
        // for false with one facing right. The two calls for one effect therefore reach opposite
        // edges. Only X changes.
        var end = start with { X = _unit.GetStageEdgeWordX(isLeft == avatarController.isLeft) };
        Fly(effect, delay, effect.CalculateMoveDuration(start, end, data), () => effect.MoveToByStraight(start, end, data)).OnEnd(new BattleEffectLoan(effect).Return);
    });

    /// <summary>Waits, sets out and takes its time. Once the performance has gone only the effect goes back.</summary>
    protected static Sequence Fly(BattleEffectBase effect, float delay, float duration, Action start) =>
        new Sequence().Wait(delay).Call(start).Wait(InGameTime(duration)).Target(effect);

    /// <summary>What is moved twice by the clock's pace arrives accordingly.</summary>
    protected static float InGameTime(float duration) => Math.Abs(Time.Scale) < 1e-6f ? duration : duration / Time.Scale;
}
