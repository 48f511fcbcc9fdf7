/*
 * Combines a skill's targetable grid with its effect grids; either part may be null.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillEffectRangeMasterData : MasterRow<SkillEffectRangeMasterData>
{
    public List<EffectRangeData>? effectRanges { get; set; }
    public TargetableRangeData? targetableRange { get; set; }
    public Skill.RangeType type { get; set; }
}
