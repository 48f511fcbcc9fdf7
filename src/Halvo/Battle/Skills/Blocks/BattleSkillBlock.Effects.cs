/*
 * Picks the effects that a skill has for a moment and a role, and plays them on the character.
 * TryGetPlayableEffects does the filtering; the SpawnEffects overloads fill in its arguments from
 * the unit's own skill or from a counter, then obtain, warm up and play each effect found.
 * Obtaining is asynchronous, so every effect passes through ObtainEffect, which checks whether the
 * block still lives. The operation handed back carries an EffectTime, from which callers work out
 * how long to wait.
 */
using System;
using System.Collections.Generic;
using Ardun;
using Halvo.Models.Data;
using static Halvo.BattleSkillEffectEnum;

namespace Halvo;

/// <summary>Effects on the character itself.</summary>
public abstract partial class BattleSkillBlock
{
    /// <summary>What the skill shows at a moment, for a role. Null and empty values let everything pass.</summary>
    protected bool TryGetPlayableEffects(out List<BattleSkillEffectData>? result, SkillData? skillData, int skillLevel, Skill.ValueType valueType, int? skillValue,
        string? spineEvent, TweenType? tweenType, RoleType? roleType, bool allowRandomQuantity, params ReadOnlySpan<SkillState> states)
    {
        // The list is made only at the first match, so a result of false and a null list go
        // together, and callers may use the list unchecked after true.
        result = null;
        if (skillData == null) return false;
        foreach (var data in _unit.EnumerateMotionEffects(skillData, skillLevel, valueType, skillValue, isRandomBySkillValue: true))
        {
            // Dropped if its trigger does not fit whether the character changes cells, or if a
            // tween is asked for and differs. As isMoved is read now, the moved position has to be
            // set before effects are looked up.
            if (!data.trigger.IsTriggered(isMoved) || tweenType is { } tween && tween != data.tween) continue;
            if (!string.IsNullOrEmpty(spineEvent) && spineEvent != data.spineEvent || !states.IsEmpty && !states.Contains(data.state)) continue;
            if (roleType is { } role && !data.range.Contains(role)) continue;
            result ??= [];
            // A quantity of 3 enters the same data three times and so spawns three effects; zero
            // or less still gives one. Callers that forbid quantities get one entry for each
            // match.
            var copies = allowRandomQuantity ? Math.Max(1, data.randomQuantity) : 1;
            for (var i = 0; i < copies; i++) result.Add(data);
            data.Reset();
        }
        return result != null;
    }

    /// <summary>
    /// Gives an empty list where TryGetPlayableEffects gives null, so the result can be looped over
    /// directly.
    /// </summary>
    protected List<BattleSkillEffectData> EnumeratePlayableEffects(SkillData? skillData, int skillLevel, Skill.ValueType valueType, int? skillValue,
        string? spineEvent, TweenType? tweenType, RoleType? roleType, params ReadOnlySpan<SkillState> states) =>
        TryGetPlayableEffects(out var found, skillData, skillLevel, valueType, skillValue, spineEvent, tweenType, roleType, true, states) ? found! : [];

    protected List<BattleSkillEffectData> EnumeratePlayableEffectsForThis(string? spineEvent, TweenType? tweenType, RoleType? roleType, params ReadOnlySpan<SkillState> states) =>
        EnumeratePlayableEffects(_unit.skillData, _unit.skillLevel, _unit.skillValueType, _unit.skillValue, spineEvent, tweenType, roleType, states);

    /// <summary>The effect comes to the character, unless the performance is over by then.</summary>
    protected Operation<BattleEffectBase?> ObtainEffect(BattleEffectData data, Action<BattleEffectBase> show)
    {
        Debug.Assert(_unit.effectController != null, "エフェクトコントローラーがありません");
        if (_unit.effectController == null) return Operation<BattleEffectBase?>.Complete(null);
        return _unit.effectController.Obtain(data).ContinueWith(obtained =>
        {
            if (obtained.Result is not { } effect) return;
            // The performance may have ended while the effect was being fetched; it is then handed
            // back unseen, since nobody would be left to look after it.
            if (isDisposed) effect.Return();
            else show(effect);
        });
    }

    /// <summary>
    /// Draws its own random delay, which the caller does not learn; SpawnEffects uses the fixed
    /// delay instead because it has to report times.
    /// </summary>
    public Operation<BattleEffectBase?> SpawnEffect(BattleSkillEffectData effectData) => SpawnEffect(effectData, effectData.GenerateRandomDelay());

    Operation<BattleEffectBase?> SpawnEffect(BattleSkillEffectData effectData, float delay) => ObtainEffect(effectData, effect =>
    {
        effect.WarmUp(effectData, avatarController, isFor3dStage: true);
        effect.Play(effectData, delay, _unit.isEnableSE);
    });

    /// <summary>All effects of a moment at once. They play already when the operation ends with how long they take.</summary>
    protected Operation<EffectTime> SpawnEffects(RoleType role, TweenType tween, string? spineEvent, SkillData? skillData, int skillLevel, Skill.ValueType skillValueType, int? skillValue, params ReadOnlySpan<SkillState> states)
    {
        // Nothing to show completes at once with zero times, so whoever waits for it goes straight
        // on.
        if (!TryGetPlayableEffects(out var found, skillData, skillLevel, skillValueType, skillValue, spineEvent, tween, role, true, states)) return Operation<EffectTime>.Complete(default);
        float longestDuration = 0, longestDelay = 0;
        var spawning = new List<Operation>(found!.Count);
        foreach (var data in found)
        {
            // The same value goes to the player and into the sums below; a random delay drawn
            // later would make the reported times wrong.
            var delay = data.delay;
            longestDelay = Math.Max(longestDelay, delay);
            // A delay of 0.2 with a length of 1 ends at 1.2, and a delay of 0.5 with a length of
            // 0.4 at 0.9: the result is 1.2 for the duration and 0.5 for the delay. An effect that
            // did not come counts with its delay alone.
            spawning.Add(SpawnEffect(data, delay).ContinueWith(spawned => longestDuration = Math.Max(longestDuration, (spawned.Result?.duration ?? 0) + delay)));
        }
        var source = new OperationCompletionSource<EffectTime>();
        // The list holds the continuations that update longestDuration, not the bare spawns, so
        // the maximum is complete when it is read here.
        Operation.WaitAll(spawning).OnCompleted(_ => source.SetResult(new EffectTime(longestDuration, longestDelay)));
        return source.Operation;
    }

    /// <summary>
    /// Looks only among effects of the SpineEvent state; a null or empty name lets all of those
    /// pass.
    /// </summary>
    protected Operation<EffectTime> SpawnEffects(RoleType role, string? spineEvent) => SpawnEffectsOfUnit(role, spineEvent, _unit.skillValue, SkillState.SpineEvent);

    protected Operation<EffectTime> SpawnEffects(RoleType role, params ReadOnlySpan<SkillState> states) => SpawnEffectsOfUnit(role, null, _unit.skillValue, states);

    /// <summary>Of another skill, that of a counter.</summary>
    protected Operation<EffectTime> SpawnEffects(RoleType role, int skillId, Skill.ValueType skillValueType, int? skillValue, params ReadOnlySpan<SkillState> states) =>
        SpawnEffects(role, TweenType.Default, null, SkillData.Get(skillId), 1, skillValueType, skillValue, states);

    /// <summary>As if the skill were weak: for the blows before the last one.</summary>
    protected Operation<EffectTime> SpawnLightSkillValueEffects(RoleType role, params ReadOnlySpan<SkillState> states) => SpawnEffectsOfUnit(role, null, 0, states);

    /// <summary>What belongs to a moment of the performer's motions, on the character itself.</summary>
    protected void SpawnEffectsOfPerformer(RoleType role, BattleSkillUnitData? unitData)
    {
        Debug.Assert(unitData != null, "spawnEffectDependOnPerformerの通知でunitDataはnullできない");
        // Without data there is no state to go by, so nothing is spawned.
        if (unitData is { } data) SpawnEffects(role, data.performerEffectSpawnState);
    }

    Operation<EffectTime> SpawnEffectsOfUnit(RoleType role, string? spineEvent, int skillValue, params ReadOnlySpan<SkillState> states) =>
        SpawnEffects(role, TweenType.Default, spineEvent, _unit.skillData, _unit.skillLevel, _unit.skillValueType, skillValue, states);
}
