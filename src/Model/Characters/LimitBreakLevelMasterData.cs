/*
 * Souls needed for one limit break level of one character. Find scans the table for the pair of
 * character and level, returns the first match in table order, and gives null when that level has
 * no row.
 */
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class LimitBreakLevelMasterData : MasterRow<LimitBreakLevelMasterData>
{
    public int characterMasterId { get; set; }
    public int level { get; set; }
    public List<RequiredSoulData> requiredSouls { get; set; }

    public static LimitBreakLevelMasterData? Find(int characterMasterId, int level) =>
        MasterData.limitbreaklevelmasters.FirstOrDefault(row => row.characterMasterId == characterMasterId && row.level == level);
}
