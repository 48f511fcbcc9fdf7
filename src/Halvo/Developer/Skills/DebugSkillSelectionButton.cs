/*
 * Shows one skill as a row with its card, id and name. Two buttons hand that same skill to two
 * callbacks, one for choosing it and one for its range. Either callback may be null, and its
 * button then does nothing.
 */
using System;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed record DebugSkillSelectionButtonParam(SkillData skillData, Action<SkillData>? onClickSkillSelectionButton, Action<SkillData>? onClickSkillRangeButton);

public sealed class DebugSkillSelectionButton : ScrollListItem<DebugSkillSelectionButtonParam>
{
    [Layout] HalvoSkillCardBase cardBase = null!;
    [Layout] Text skillId = null!;
    [Layout] Text skillName = null!;

    [Layout] public void OnClickSkillSelectionButton() => data?.onClickSkillSelectionButton?.Invoke(data.skillData);

    [Layout] public void OnClickSkillRangeButton() => data?.onClickSkillRangeButton?.Invoke(data.skillData);

    protected override void OnDidDataUpdated()
    {
        (skillId.Value, skillName.Value) = (data!.skillData.id.ToString(CultureInfo.InvariantCulture), data.skillData.name);
        cardBase.UpdateLayout(data.skillData, true);
    }
}
