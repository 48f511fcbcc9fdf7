/*
 * Rewards earned by giving rubies to an NPC, each at a threshold of the running total. The two
 * lookups split an NPC's rows at that total.
 */
using System.Linq;

namespace Halvo.Models.Data;

public class DevoteRubyRewardMasterData : MasterRow<DevoteRubyRewardMasterData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int npcId { get; set; }
    public int devoteRuby { get; set; }  // total given to the NPC at which the reward is earned

    /// <summary>
    /// With rewards at 100, 300 and 500, a total of 300 gives 500; a total of 500 gives null.
    /// </summary>
    public static DevoteRubyRewardMasterData? GetNext(int npcId, int totalDevoteRuby) =>
        MasterData.devoterubyrewardmasters.Where(row => row.npcId == npcId && row.devoteRuby > totalDevoteRuby).MinBy(row => row.devoteRuby);

    /// <summary>
    /// The threshold itself counts as reached: in the same example 300 gives the reward at 300, and
    /// 50 gives null.
    /// </summary>
    public static DevoteRubyRewardMasterData? GetLastReceived(int npcId, int totalDevoteRuby) =>
        MasterData.devoterubyrewardmasters.Where(row => row.npcId == npcId && row.devoteRuby <= totalDevoteRuby).MaxBy(row => row.devoteRuby);
}
