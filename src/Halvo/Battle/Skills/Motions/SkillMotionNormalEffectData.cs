/*
 * Gathers the normal effects that pass between one pair into a single motion. The constructor goes
 * through all effects of the skill, keeps those that match phase and pair, and sorts their types
 * into three lists without repeats. Flags are set as soon as one matching effect has them.
 */
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>All that strengthens, weakens or frees one character.</summary>
public sealed class SkillMotionNormalEffectData : SkillMotionData, ISkillMotionEffectSpawnable
{
    public SkillMotionNormalEffectData(SkillData skill, long performerCharacterId, long fromCharacterId, long toCharacterId, IntVector2 distance, bool isAllyBetween,
        List<SkillActionEffectData> allEffects, List<PassiveEffect.Type> passiveEffectTypes)
        : base(SkillMotionPhase.NormalEffect, skill, fromCharacterId, toCharacterId, distance, isAllyBetween)
    {
        foreach (var effect in allEffects)
        {
            // The list holds the effects of the entire skill, so those for other pairs or phases
            // must be left out here.
            if (!effect.IsSatisfiedMotionPhase(phase, performerCharacterId, fromCharacterId, toCharacterId)) continue;
            isCounter |= effect.counterSkillId != null;
            isNeutralized |= effect.isNeutralized == true;
            // Stands after the flags on purpose: an effect without a type still counts for
            // isCounter and isNeutralized.
            if (effect.skillEffectType is not { } type) continue;
            AddOnce(effectTypes, type);
            // A nullified type stays in effectTypes alone, so comparing the two lists shows what
            // was stopped.
            if (effect.nullified != true) AddOnce(validEffectTypes, type);
            foreach (var neutralized in effect.neutralizedSkillEffects ?? []) AddOnce(neutralizedEffectTypes, neutralized.type);
        }
        KeepPassives(passiveEffectTypes, PassiveEffect.Type.NullifyPowerDebuff, PassiveEffect.Type.NullifyTechniqueDebuff, PassiveEffect.Type.NullifyDefenseDebuff,
            PassiveEffect.Type.NullifyMoveCoolTimeShorteningDebuff, PassiveEffect.Type.NullifyDamageOverTime, PassiveEffect.Type.NullifyMoveStopped, PassiveEffect.Type.NullifyBurn);
    }

    public List<BattleCharacter.SkillEffectType> effectTypes { get; } = [];

    /// <summary>Those that nothing has stopped.</summary>
    public List<BattleCharacter.SkillEffectType> validEffectTypes { get; } = [];

    /// <summary>What was taken off the character.</summary>
    public List<BattleCharacter.SkillEffectType> neutralizedEffectTypes { get; } = [];

    public bool isNeutralized { get; }

    public IEnumerable<long> EnumerateCharacterIds() => [toCharacterId];

    public BattleSkillEffectEnum.SkillState GetSkillState() => BattleSkillEffectEnum.SkillState.Effect;

    /// <summary>
    /// Keeps the order of first appearance: types A, B, A leave A, B.
    /// </summary>
    static void AddOnce(List<BattleCharacter.SkillEffectType> types, BattleCharacter.SkillEffectType type)
    {
        if (!types.Contains(type)) types.Add(type);
    }
}
