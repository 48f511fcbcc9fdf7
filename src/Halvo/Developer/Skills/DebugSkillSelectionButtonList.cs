/*
 * Fills a scroll list with one row per skill, in the given order, each with the same two
 * callbacks. Setup clears the old rows before it adds the new ones.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Skills to be performed, or only to be measured.</summary>
public sealed class DebugSkillSelectionButtonList : ScrollList<DebugSkillSelectionButtonParam>
{
    public void Setup(IEnumerable<SkillData> skillDatas, Action<SkillData> onClickSkillSelectionButton, Action<SkillData> onClickSkillRangeButton)
    {
        Clear(true);
        Append(skillDatas.Select(skill => new DebugSkillSelectionButtonParam(skill, onClickSkillSelectionButton, onClickSkillRangeButton)));
    }
}
