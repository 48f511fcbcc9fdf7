/*
 * Arranges the server's answer about gear for GachaOddsesList. The constructor joins each rarity's
 * share with the items of that rarity, and RarityData splits them by category and sorts them by
 * odds.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a gacha with gear can give, by rarity, lowest first.</summary>
public sealed class GachaBattleItemOddsesData
{
    public GachaBattleItemOddsesData(GachaData gachaData, GachaBattleItemContentListResponse response)
    {
        this.gachaData = gachaData;
        // Items without master data go first, which the later uses of battleItemMasterData! rely
        // on; itemCount does not include them either.
        var byRarity = response.gachaBattleItems.Where(item => item.battleItemMasterData != null).ToLookup(item => item.battleItemMasterData!.rarity);
        // The shares decide which rarities appear: one without items gets an empty list, and items
        // whose rarity has no share are left out.
        rarityDatas = [.. response.gachaRarityOddses.OrderBy(odds => odds.rarity).Select(odds => new RarityData(odds, [.. byRarity[odds.rarity]]))];
        extraText = response.gachaContentExtraText;
    }

    public List<RarityData> rarityDatas { get; }

    public GachaData gachaData { get; }

    public GachaContentExtraTextData? extraText { get; }

    public sealed class RarityData(GachaRarityOddsData gachaRarityOddsData, List<GachaBattleItemData> items)
    {
        public int itemCount { get; } = items.Count;

        public GachaRarityOddsData gachaRarityOddsData { get; } = gachaRarityOddsData;

        /// <summary>A list for each category, the likeliest first.</summary>
        public Dictionary<BattleItem.CategoryType, List<GachaBattleItemData>> gachaBattleItems { get; } = Enum.GetValues<BattleItem.CategoryType>().ToDictionary(
            category => category,
            category => items.Where(item => item.battleItemMasterData!.categoryType == category).OrderByDescending(item => item.oddsFloat).ThenBy(item => item.battleItemId).ToList());
    }
}
