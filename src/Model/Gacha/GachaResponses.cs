/*
 * Shapes the answers about gacha contents, draws and draw counts, separately for skill cards and
 * battle items. Both draw answers carry the draw record for the gacha.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class GachaSkillCardContentListResponse
{
    public List<GachaRarityOddsData> gachaRarityOddses { get; set; }
    public List<GachaSkillCardData> gachaSkillCards { get; set; }
    /// <summary>
    /// May be null, so check it before showing title and body.
    /// </summary>
    public GachaContentExtraTextData? gachaContentExtraText { get; set; }
}

public class GachaBattleItemContentListResponse
{
    public List<GachaRarityOddsData> gachaRarityOddses { get; set; }
    public List<GachaBattleItemData> gachaBattleItems { get; set; }
    public GachaContentExtraTextData? gachaContentExtraText { get; set; }
}

public class GachaSkillCardDrawResponse
{
    public List<AcquiredSkillCardData> acquiredSkillCards { get; set; }
    public UserGachaDrawData userGachaDraw { get; set; }
}

public class GachaBattleItemDrawResponse
{
    /// <summary>
    /// Ids of the same type as UserBattleItemData.id; the items' own values are not in this answer.
    /// </summary>
    public List<long> acquiredUserBattleItemIds { get; set; }
    public List<UserGiftData> acquiredUserGifts { get; set; }
    public UserGachaDrawData userGachaDraw { get; set; }
}

public class UserGachaDrawListResponse
{
    public List<UserGachaDrawData> userGachaDrawList { get; set; }
}
