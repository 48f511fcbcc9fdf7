/*
 * Describes how a battle effect type is shown: fly text, motion effects and whether its icon is
 * hidden from enemies or everyone.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class SkillEffectTypeMasterData : MasterRow<SkillEffectTypeMasterData>
{
    public BattleCharacter.SkillEffectType type { get; set; }
    public string flyText { get; set; }
    public bool iconIsHiddenForAll { get; set; }
    public bool iconIsHiddenForEnemy { get; set; }
    public List<int> motionEffectSeriesIds { get; set; }
}
