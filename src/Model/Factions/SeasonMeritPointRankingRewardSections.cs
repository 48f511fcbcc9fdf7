/*
 * Describes ranking rewards as sections of places, with product rows that refer to a section by
 * sectionId.
 */
namespace Halvo.Models.Data;

/// Covers the places after the previous section's `lowestRank`.
public class SeasonMeritPointRankingRewardSectionData : MasterRow<SeasonMeritPointRankingRewardSectionData>
{
    public int seasonId { get; set; }
    public int factionRank { get; set; }
    /// <summary>
    /// The last place of the section: after one ending at 10, a section with 50 here covers places
    /// 11 to 50.
    /// </summary>
    public int lowestRank { get; set; }
}

public class SeasonMeritPointRankingRewardSectionProductData : MasterRow<SeasonMeritPointRankingRewardSectionProductData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    public int sectionId { get; set; }
}
