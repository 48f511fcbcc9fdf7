/*
 * Turns the chosen conditions into what a skill unit is set up with: a strength, the targets and a
 * list of effects. CoPlay asks for strength and targets first and then gives the targets to
 * MakeEffects, which also reads damage and skillEffects of the stage.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a skill does under the chosen conditions.</summary>
public sealed partial class DebugSkillStage
{
    /// <summary>
    /// Light lies one below the light threshold and Middle exactly on it, so both move when that
    /// constant changes.
    /// </summary>
    static (Skill.ValueType Type, int Value) StrengthOf(DebugSkillDeformationData.SkillValueMode mode) => mode switch
    {
        DebugSkillDeformationData.SkillValueMode.None => (Skill.ValueType.None, 0),
        DebugSkillDeformationData.SkillValueMode.Light => (Skill.ValueType.Power, MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD - 1),
        DebugSkillDeformationData.SkillValueMode.Middle => (Skill.ValueType.Power, MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD),
        _ => (Skill.ValueType.Power, MasterData.Constant.HARD_SKILL_VALUE_THRESHOLD),
    };

    /// <summary>Nobody for a skill that is for oneself.</summary>
    DebugSkillGamePlayer[] TargetsOf(SkillData skill, in DebugSkillDeformationData mode)
    {
        if (mode.targetMode == DebugSkillDeformationData.TargetMode.Zero || skill.targetType == Skill.TargetType.Self || skill.isSelfTargeting) return [];
        // Single takes figure 1, Multiple figures 1 to 3, or fewer if fewer have been loaded.
        return [.. _players.Skip(Target).Take(mode.targetMode == DebugSkillDeformationData.TargetMode.Single ? 1 : 3)];
    }

    List<SkillActionEffectData> MakeEffects(SkillData skill, in DebugSkillDeformationData mode, DebugSkillGamePlayer performer, DebugSkillGamePlayer[] targets,
        IEnumerable<DebugSkillGamePlayer> helpers, DebugSkillGamePlayer? coverer)
    {
        // Without targets the performer stands in for the first, and way is then -1.
        var first = targets.FirstOrDefault() ?? performer;
        // Points from the performer to the target. With the performer at x 4 and the target at x 3
        // it is -1: near is x 3, and a struck target goes to x 2.
        var way = first.positionX <= performer.positionX ? -1 : 1;
        var near = new SkillActionEffectMoveToData { x = performer.positionX + way, y = performer.positionY };
        var effects = SkillActionEffectData.GenerateSkillEffects(performer.id, first.id, coverer?.id, skill, near, near, mode.damageReduced);
        effects.AddRange(skillEffects.Select(type => SkillActionEffectData.CreateForSkillEffect(performer.id, first.id, type)));
        if (!skill.ContainsEffect(Skill.EffectType.Attack)) return effects;
        // Must come before the loop, which writes damage, knock out and push into these hits too.
        foreach (var other in targets.Skip(1)) effects.Add(SkillActionEffectData.CreateForAttack(performer.id, other.id, null, damage, mode.damageReduced));
        foreach (var hit in effects)
        {
            if (hit.attackType != Skill.AttackType.Normal) continue;
            hit.damage = damage;
            if (mode.KnockOut) hit.isKnockedOut = true;
            // A hit on somebody who is not among the targets pushes nobody.
            if (mode.knockBack && targets.FirstOrDefault(one => one.id == hit.toBattleCharacterId) is { } struck)
                hit.knockbackTo = new SkillActionEffectMoveToData { x = struck.positionX + way, y = struck.positionY };
        }
        // Added after the loop, which would otherwise be able to write the full damage into them.
        // A damage of 999 gives 111 for each helper, and one below 9 gives 0.
        effects.AddRange(helpers.Select(helper => SkillActionEffectData.CreateForAdditionalAttack(helper.id, coverer?.id ?? first.id, null, damage / 9, false)));
        return effects;
    }
}
