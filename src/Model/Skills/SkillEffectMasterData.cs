/*
 * Answers what a skill does at a given level by scanning MasterData.skilleffectmasters for the
 * matching row. The row sorts its labelled values by their label's sortOrder and takes the
 * duration text from the SkillData that skillId names. Both the SkillData and the sorted list stay
 * in the row after first use.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>What a skill does at one level, in words and in labelled values.</summary>
public class SkillEffectMasterData : MasterRow<SkillEffectMasterData>
{
    private SkillData? _skillData;
    private List<SkillEffectForDisplayData>? _sorted;

    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public string explanation { get; set; }
    public List<SkillEffectForDisplayData> skillEffectForDisplayList { get; set; }

    public SkillData? skillData => _skillData ??= SkillData.Get(skillId);

    /// <summary>
    /// A value without a label sorts as 0, and equal keys keep their stored order because OrderBy
    /// is stable. The same list goes to each caller, so changing it changes what later callers see.
    /// </summary>
    public List<SkillEffectForDisplayData> sortedDisplayData =>
        _sorted ??= [.. skillEffectForDisplayList.OrderBy(value => value.labelMaster?.sortOrder ?? 0)];

    public static List<SkillEffectForDisplayData>? GetSortedDisplayDataList(int skillId, int level) =>
        Find(skillId, level)?.sortedDisplayData;

    /// <summary>
    /// A null argument matches no row, because an int never equals a null int?.
    /// </summary>
    public static SkillEffectMasterData? Find(int? skillId, int? skillLevel)
    {
        foreach (var row in MasterData.skilleffectmasters)
            if (row.skillId == skillId && row.skillLevel == skillLevel)
                return row;
        return null;
    }

    /// <summary>The row of the highest level; null and -1 when the skill has none.</summary>
    public static SkillEffectMasterData? GetMaxLevelData(int skillId, out int maxLevel)
    {
        SkillEffectMasterData? result = null;
        // Starting below zero lets a row of level 0 be found; among equal levels the first row
        // stays.
        maxLevel = -1;
        foreach (var row in MasterData.skilleffectmasters)
            if (row.skillId == skillId && row.skillLevel > maxLevel)
                (result, maxLevel) = (row, row.skillLevel);
        return result;
    }

    /// <summary>
    /// Without a SkillData both parts are null, which gives なし. For example, 2 turns and 3 times
    /// give 2ターンの間3回.
    /// </summary>
    public string GetEffectDurationText() => (skillData?.turnsOfDuration, skillData?.timesOfDuration) switch
    {
        ({ } turns, { } times) => $"{turns}ターンの間{times}回",
        ({ } turns, null) => $"{turns}ターン",
        (null, { } times) => $"{times}回",
        _ => "なし",
    };
}
