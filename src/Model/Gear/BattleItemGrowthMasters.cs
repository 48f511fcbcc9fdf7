namespace Halvo.Models.Data;

public class BattleItemGradeMasterData : MasterRow<BattleItemGradeMasterData>
{
    public int enhanceGainingExp { get; set; }
    public int enhanceRequiredCoin { get; set; }
    public int maxLevel { get; set; }
}

/// `value` is the total experience at which a gear of the curve reaches `level`.
public class BattleItemLevelGrowthValueData : MasterRow<BattleItemLevelGrowthValueData>, GrowthTypeValue
{
    public int growthTypeId { get; set; }
    public int level { get; set; }
    public int value { get; set; }
}

/// `value` is added to the base value at `level`.
public class BattleItemParamGrowthValueData : MasterRow<BattleItemParamGrowthValueData>, GrowthTypeValue
{
    public int growthTypeId { get; set; }
    public int level { get; set; }
    public int value { get; set; }
}
