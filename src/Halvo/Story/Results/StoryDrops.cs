/*
 * Collects the products a quest can drop, from the quest's own row and those of its enemies.
 * GetNormal and GetRare gather the series ids, and Find turns them into a sorted list without
 * repetitions.
 */
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What a quest can drop: for winning it, and from those who fight in it.</summary>
static class StoryDrops
{
    /// <summary>The best first, each thing once.</summary>
    public static IEnumerable<DropItemProductData> GetNormal(int questId) => Find([
        QuestDropItemMasterData.Get(questId)?.dropItemNormalProductSeriesId, .. MasterData.questenemydropitemmasters.Where(row => row.questId == questId).Select(static row => row.dropItemNormalProductSeriesId)]);

    public static IEnumerable<DropItemProductData> GetRare(int questId) => Find([
        QuestDropItemMasterData.Get(questId)?.dropItemRareProductSeriesId, .. MasterData.questenemydropitemmasters.Where(row => row.questId == questId).Select(static row => row.dropItemRareProductSeriesId)]);

    /// <summary>
    /// DistinctBy keeps the first it meets, so the reversed order keeps the lowest sortOrder of
    /// equal products: X5, Y3, X2 becomes Y3, X2.
    /// </summary>
    static IEnumerable<DropItemProductData> Find(HashSet<int?> series) => MasterData.dropitemproducts.Where(row => series.Contains(row.productSeriesId))
        .OrderByDescending(static product => product.sortOrder).Reverse().DistinctBy(static product => (product.productType, product.productNumber)).Reverse();
}
