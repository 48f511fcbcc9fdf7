using System.Linq;

namespace Halvo.Models.Data;

public class ArenaRankMasterData : MasterRow<ArenaRankMasterData>
{
    public User.ArenaRankCode rankCode { get; set; }
    public int? rankNo { get; set; }
    public int? starCount { get; set; }

    public static ArenaRankMasterData? Get(User.ArenaRankCode rankCode, int? rankNo) =>
        MasterData.arenarankmasters.FirstOrDefault(row => row.rankCode == rankCode && row.rankNo == rankNo);
}

public class ArenaRankRewardSectionData : MasterRow<ArenaRankRewardSectionData>
{
    public int arenaSeasonId { get; set; }
    public User.ArenaRankCode rankCode { get; set; }
    public int? lowestRank { get; set; }  // null: the whole class
}

public class ArenaRankRewardSectionProductData : MasterRow<ArenaRankRewardSectionProductData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int sectionId { get; set; }
}
