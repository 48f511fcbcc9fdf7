/*
 * Gathers the effects, motion pattern and icon name that show a skill. EnumerateMotionEffects
 * joins the skill's own series with sets that SetsOf picks by strength, then adds the common ones.
 */
using System.Collections.Generic;
using System.Linq;
using Ardun;

namespace Halvo.Models.Data;

/// <summary>What a skill looks like, as a card and when it is performed.</summary>
public partial class SkillData
{
    private SkillMotionPatternData? _motionPatternData;
    private string? _iconName;

    public SkillMotionPatternData? motionPatternData => _motionPatternData ??= SkillMotionPatternData.Get(motionPatternId);

    public string iconName => _iconName ??= $"skill_{id}_icon";

    /// <summary>Everything that one performance shows, in its order: the skill's own effects, those of its strength, those of every skill.</summary>
    public IEnumerable<BattleSkillEffectData> EnumerateMotionEffects(int level, Skill.ValueType valueType, int? skillValue, bool randomBySkillValue)
    {
        var series = SkillMotionEffectData.EnumerateBySeriesId(motionEffectSeriesIds);
        if (valueType is Skill.ValueType.Power or Skill.ValueType.Technique)
        {
            // Only these two value types have effects that depend on strength. A null value counts
            // as 0.
            var sets = SetsOf(skillValue ?? 0);
            series = series.Concat(SkillMotionEffectData.EnumerateBySeriesId(randomBySkillValue
                ? SkillMotionEffectSetData.EnumerateRandomMotionEffectIds(sets)
                : SkillMotionEffectSetData.EnumerateAllMotionEffectIds(sets)));
        }
        return series.Select(row => row.skillEffectData)
            .Concat(SkillMotionCommonEffectData.GetSkillEffects(SkillMotionCommonEffectSituation.SkillCommon));
    }

    /// <summary>
    /// Searches all three strengths, since the value of a later performance is not known here. The
    /// common effects are not searched.
    /// </summary>
    public bool IsContainsMotionEffect(int motionEffectId) => motionEffectSeriesIds.Contains(motionEffectId)
        || new[] { lightSkillValueMotionEffectSets, middleSkillValueMotionEffectSets, hardSkillValueMotionEffectSets }
            .Any(sets => SkillMotionEffectSetData.EnumerateAllMotionEffectIds(sets).Contains(motionEffectId));

    /// <summary>
    /// A value equal to a threshold belongs to the stronger group: with thresholds 100 and 300, 99
    /// is light, 100 and 299 are middle and 300 is hard.
    /// </summary>
    private List<int> SetsOf(int skillValue) => skillValue < MasterData.Constant.LIGHT_SKILL_VALUE_THRESHOLD ? lightSkillValueMotionEffectSets
        : skillValue < MasterData.Constant.HARD_SKILL_VALUE_THRESHOLD ? middleSkillValueMotionEffectSets
        : hardSkillValueMotionEffectSets;
}
