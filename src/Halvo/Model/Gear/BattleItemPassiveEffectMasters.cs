/*
 * Maps battle item levels to passive effect levels, by set or by single effect.
 */
namespace Halvo.Models.Data;

public partial class BattleItemPassiveEffectSetData : MasterRow<BattleItemPassiveEffectSetData>
{
    public int setId { get; set; }
    public int battleItemLevel { get; set; }
    /// <summary>
    /// Each of the three may be null on its own, so skip empty ones instead of stopping there.
    /// </summary>
    public int? passiveEffectLevelMasterId1 { get; set; }
    public int? passiveEffectLevelMasterId2 { get; set; }
    public int? passiveEffectLevelMasterId3 { get; set; }
}

public partial class BattleItemPassiveEffectUnlockData : MasterRow<BattleItemPassiveEffectUnlockData>
{
    public int passiveEffectMasterId { get; set; }
    public int battleItemLevel { get; set; }
    public int passiveEffectLevelMasterId { get; set; }
}
