namespace Halvo.Models.Data;

public partial class DevoteRubyRewardMasterData : MasterRow<DevoteRubyRewardMasterData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int npcId { get; set; }
    public int devoteRuby { get; set; }  // total given to the NPC at which the reward is earned
}
