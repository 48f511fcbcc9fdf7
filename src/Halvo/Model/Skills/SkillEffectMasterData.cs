/*
 * Gives a skill's explanation and display effects at one level; look it up by skillId and
 * skillLevel together.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillEffectMasterData : MasterRow<SkillEffectMasterData>
{
    public int skillId { get; set; }
    public int skillLevel { get; set; }
    public string explanation { get; set; }
    public List<SkillEffectForDisplayData> skillEffectForDisplayList { get; set; }
}
