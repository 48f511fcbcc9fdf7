using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

/// <summary>What the three passive slots of a set hold from one gear level on: null where nothing changes, 0 while locked.</summary>
public class BattleItemPassiveEffectSetData : MasterRow<BattleItemPassiveEffectSetData>
{
    public int setId { get; set; }
    public int battleItemLevel { get; set; }
    public int? passiveEffectLevelMasterId1 { get; set; }
    public int? passiveEffectLevelMasterId2 { get; set; }
    public int? passiveEffectLevelMasterId3 { get; set; }

    /// <summary>The steps of a set, the highest level first.</summary>
    public static new List<BattleItemPassiveEffectSetData> Get(int setId) => MasterData.battleitempassiveeffectsets
        .Where(row => row.setId == setId).OrderByDescending(row => row.battleItemLevel).ToList();

    public int? GetPassiveEffectLevelMasterId(int index) => index switch
    {
        1 => passiveEffectLevelMasterId1,
        2 => passiveEffectLevelMasterId2,
        3 => passiveEffectLevelMasterId3,
        _ => null,
    };

    /// <summary>Fills the slots that have no value from another step.</summary>
    public void Merge(BattleItemPassiveEffectSetData other)
    {
        passiveEffectLevelMasterId1 ??= other.passiveEffectLevelMasterId1;
        passiveEffectLevelMasterId2 ??= other.passiveEffectLevelMasterId2;
        passiveEffectLevelMasterId3 ??= other.passiveEffectLevelMasterId3;
    }
}

public class BattleItemPassiveEffectUnlockData : MasterRow<BattleItemPassiveEffectUnlockData>
{
    public int passiveEffectMasterId { get; set; }
    public int battleItemLevel { get; set; }
    public int passiveEffectLevelMasterId { get; set; }

    /// <summary>The unlocks of a passive effect, the lowest level first; null when there is none.</summary>
    public static new List<BattleItemPassiveEffectUnlockData>? Get(int passiveEffectId)
    {
        var rows = MasterData.battleitempassiveeffectunlocks
            .Where(row => row.passiveEffectMasterId == passiveEffectId).OrderBy(row => row.battleItemLevel).ToList();
        return rows.Count > 0 ? rows : null;
    }
}
