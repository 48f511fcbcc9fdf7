/*
 * Collects the effects of a performance, loads them ahead and scatters them over the board.
 * CreateSkillEffectTypeDict derives extra effect types from the action; once they are in
 * _skillEffectTypeDict, EnumerateMotionEffects adds their effects to those of the skill, and
 * PreloadSkillMotionEffects loads the sum. The dictionary therefore has to be set before
 * preloading. SpawnRangeEffectInternal settles how many effects a cell gets, and SpawnOnSquare
 * obtains and plays each.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Ardun;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Everything that the performance can show, and what covers the board.</summary>
public abstract partial class SkillUnitBase
{
    /// <summary>Effect types, by skill, whose effects belong to the performance too.</summary>
    protected Dictionary<int, List<BattleCharacter.SkillEffectType>>? _skillEffectTypeDict { get; set; }

    /// <summary>
    /// Returns null when no effect has a type. With skill 3, type T once on its own and once
    /// through counter skill 5 gives 3: [T] and 5: [CounterTriggered, T]; repeats are dropped.
    /// </summary>
    public Dictionary<int, List<BattleCharacter.SkillEffectType>>? CreateSkillEffectTypeDict(IEnumerable<SkillActionEffectData> effects)
    {
        Dictionary<int, List<BattleCharacter.SkillEffectType>>? types = null;
        foreach (var effect in effects)
        {
            if (effect.skillEffectType is not { } type) continue;
            var skillId = effect.counterSkillId ?? skillData!.id;
            types ??= [];
            if (!types.TryGetValue(skillId, out var list)) types[skillId] = list = [];
            if (effect.counterSkillId != null && !list.Contains(BattleCharacter.SkillEffectType.CounterTriggered)) list.Add(BattleCharacter.SkillEffectType.CounterTriggered);
            if (!list.Contains(type)) list.Add(type);
        }
        return types;
    }

    public IEnumerable<BattleSkillEffectData> EnumerateMotionEffects(SkillData skill, int level, Skill.ValueType valueType, int? value, bool isRandomBySkillValue)
    {
        var effects = skill.EnumerateMotionEffects(level, valueType, value, isRandomBySkillValue);
        return _skillEffectTypeDict?.TryGetValue(skill.id, out var types) == true
            ? effects.Concat(types.SelectMany(type => SkillEffectTypeMasterData.GetSkillEffects(type) ?? []))
            : effects;
    }

    /// <summary>
    /// With nothing to load the operation is already complete, so callers can wait on it either
    /// way.
    /// </summary>
    public Operation PreloadSkillMotionEffects() => skillData == null || effectController == null ? Operation.Completed
        : effectController.Preload(EnumerateMotionEffects(skillData, skillLevel, skillValueType, skillValue, isRandomBySkillValue: false), isEnableSE);

    /// <summary>
    /// Puts effects on cells, on each as many as chance says. Of those that chance leaves out one is shown in any case, and so is one on
    /// every cell where somebody stands.
    /// </summary>
    public void SpawnRangeEffectInternal(HalvoAvatarController performer, SceneObject effParent, IEnumerable<Vector2> squares, IReadOnlyCollection<Vector2>? ensureSquares, List<BattleSkillEffectData> rangeEffects)
    {
        var isZeroShown = false;
        foreach (var square in squares)
            foreach (var data in rangeEffects)
            {
                var quantity = data.randomQuantity;
                if (quantity <= 0 && ensureSquares?.Contains(square) == true) quantity = 1;
                // One flag for the whole call, not per effect: quantities 0, 2, 0 on three cells
                // show 1, 2, 0. Cells in ensureSquares were raised to 1 before and leave it
                // unused; a negative quantity elsewhere shows nothing.
                if (quantity == 0 && !isZeroShown) (quantity, isZeroShown) = (1, true);
                for (var i = 0; i < quantity; i++) SpawnOnSquare(data, performer, effParent, BattleUtil.ToWorldPosition(square.X, square.Y));
            }
    }

    void SpawnOnSquare(BattleSkillEffectData data, HalvoAvatarController performer, SceneObject effParent, Vector3 place)
    {
        // Read now, so switching sound while the effect is being obtained does not change this
        // one.
        var isPlaySe = isEnableSE;
        effectController?.Obtain(data).ContinueWith(obtained =>
        {
            if (obtained.Result is not { } effect) return;
            // The performance may be gone by the time the effect arrives; then it goes back
            // unplayed.
            if (performer.IsGone() || effParent.IsGone())
            {
                effect.Return();
                return;
            }
            effect.WarmUp(data, performer.Object, effParent, place, isFor3dStage: true);
            effect.Play(data, data.GenerateRandomDelay(), isPlaySe);
        });
    }
}
