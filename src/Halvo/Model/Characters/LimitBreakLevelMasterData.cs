/*
 * Lists the souls a character needs for one limit break level, keyed by characterMasterId and
 * level.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class LimitBreakLevelMasterData : MasterRow<LimitBreakLevelMasterData>
{
    public int characterMasterId { get; set; }
    public int level { get; set; }
    public List<RequiredSoulData> requiredSouls { get; set; }
}
