/*
 * Arranges the server's answer about cards for GachaOddsesList. The constructor joins each
 * rarity's share with its cards, and RarityData parts them into job cards and common cards.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a gacha with cards can give, by rarity, lowest first.</summary>
public sealed class GachaSkillCardOddsesData
{
    public GachaSkillCardOddsesData(GachaData gachaData, GachaSkillCardContentListResponse response)
    {
        this.gachaData = gachaData;
        // Cards without master data are dropped here, so RarityData can use skillMasterData! and
        // does not count them.
        var byRarity = response.gachaSkillCards.Where(card => card.skillMasterData != null).ToLookup(card => card.skillMasterData!.rarity);
        rarityDatas = [.. response.gachaRarityOddses.OrderBy(odds => odds.rarity).Select(odds => new RarityData(odds, [.. byRarity[odds.rarity]]))];
        extraText = response.gachaContentExtraText;
    }

    public GachaData gachaData { get; }

    public List<RarityData> rarityDatas { get; }

    public GachaContentExtraTextData? extraText { get; }

    public sealed class RarityData
    {
        public RarityData(GachaRarityOddsData gachaRarityOddsData, List<GachaSkillCardData> items)
        {
            (this.gachaRarityOddsData, itemCount) = (gachaRarityOddsData, items.Count);
            // Cards of these two types would be counted in itemCount but land in neither list
            // below, so the asserts report them.
            Debug.Assert(items.All(item => item.skillMasterData!.usableType != Skill.UsableType.Character), "ガチャでキャラスキルが入っているのはおかしい");
            Debug.Assert(items.All(item => item.skillMasterData!.usableType != Skill.UsableType.Counter), "ガチャでカウンタースキルが入っているのはおかしい");
            var likeliest = items.OrderByDescending(item => item.oddsFloat).ThenBy(item => item.skillId).ToList();
            // OrderBy keeps the order of equals, so each job's cards stay likeliest first: job 2
            // at 3, job 1 at 2 and job 1 at 1 become job 1 at 2, job 1 at 1, job 2 at 3.
            // GachaOddsesList needs each job in one run for its headings.
            jobSkillCards = [.. likeliest.Where(item => item.skillMasterData!.usableType == Skill.UsableType.Job).OrderBy(item => item.skillMasterData!.jobId)];
            commonSkillCards = likeliest.FindAll(item => item.skillMasterData!.usableType == Skill.UsableType.Common);
        }

        public int itemCount { get; }

        public GachaRarityOddsData gachaRarityOddsData { get; }

        /// <summary>Job by job, the likeliest first.</summary>
        public List<GachaSkillCardData> jobSkillCards { get; }

        public List<GachaSkillCardData> commonSkillCards { get; }
    }
}
