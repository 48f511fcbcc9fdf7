/*
 * Holds small gacha records: odds per rarity, extra texts and the user's draw counts.
 * UserGachaDrawData keeps single and multiple draws in separate counters for a gacha id.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class GachaRarityOddsData
{
    public int rarity { get; set; }
    /// <summary>
    /// Stays text here; the content records turn theirs into numbers with GachaOdds.Read.
    /// </summary>
    public string odds { get; set; }
}

public class GachaContentExtraTextData
{
    public string title { get; set; }
    public string body { get; set; }
}

public class UserGachaDrawData
{
    public int gachaId { get; set; }
    public int drewCount { get; set; }
    public int multipleDrewCount { get; set; }
}

/// The four below have the same shapes again; no answer that is read carries them.
public class GachaRarityOddData
{
    public int rarity { get; set; }
    /// <summary>
    /// A whole number, while GachaRarityOddsData carries its chance as text.
    /// </summary>
    public int probability { get; set; }
}

public class GachaExtraTextData
{
    public string title { get; set; }
    public string body { get; set; }
}

public class UserGachaCountInfoData
{
    public int gachaId { get; set; }
    public int count { get; set; }
    public int multipleCount { get; set; }
}

public class UserGachaCountInfoListResponse
{
    public List<UserGachaCountInfoData> userGachaCountInfoList { get; set; }
}
