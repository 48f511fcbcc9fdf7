/*
 * Holds weekly score ranks, bare or with the user for a list, and the table rows for their
 * rewards. A reward section has a term and a lowest rank, and its products point back to it
 * through sectionId.
 */
using System;
using System.Collections.Generic;
using Halvo.Util;

namespace Halvo.Models.Data;

public class WeeklyScoreRankingData
{
    public int rank { get; set; }
    public int score { get; set; }
}

public class WeeklyScoreRankingForListData
{
    public int rank { get; set; }
    public int score { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    public long userId { get; set; }
    public string userName { get; set; }
}

public class WeeklyScoreRankingResponse
{
    public List<WeeklyScoreRankingForListData> weeklyScoreRankingList { get; set; }
}

public class WeeklyScoreRankingRewardSectionData : MasterRow<WeeklyScoreRankingRewardSectionData>, Term
{
    public DateTime startAt { get; set; }
    public DateTime endAt { get; set; }
    public int lowestRank { get; set; }

    /// <summary>
    /// The caller supplies the time, so it must be on the same clock as startAt and endAt.
    /// </summary>
    public bool IsOpen(DateTime now) => now.Between(startAt, endAt);
}

public class WeeklyScoreRankingRewardSectionProductData : MasterRow<WeeklyScoreRankingRewardSectionProductData>, Product
{
    public int productNumber { get; set; }
    public Product.Type productType { get; set; }
    public ProductParametersData? productParameters { get; set; }
    public int amount { get; set; }
    /// <summary>
    /// Several rows can name the same section, which is how one section gives more than one
    /// product.
    /// </summary>
    public int sectionId { get; set; }
}
