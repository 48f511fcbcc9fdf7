using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>A table of prizes: one shelf for each band of places.</summary>
public sealed class RewardList : ResizableScrollList<RewardListItemData>
{
    const int Metals = 3;

    [Layout] RewardListItem itemTemplate = null!;
    [Layout] SceneObject emptyLabelRoot = null!;

    /// <summary>For the merit of a season; the place of the faction counts, too.</summary>
    public void SetupMerit(int factionRank, int seasonId) => Show(
        MasterData.seasonmeritpointrankingrewardsections.Where(row => row.factionRank == factionRank && row.seasonId == seasonId).Select(row => (row.id, row.lowestRank)),
        id => MasterData.seasonmeritpointrankingrewardsectionproducts.Where(row => row.sectionId == id));

    /// <summary>For the score of this week.</summary>
    public void SetupWeekly()
    {
        var now = DateTimeUtil.Now;
        Show(MasterData.weeklyscorerankingrewardsections.Where(row => row.IsOpen(now)).Select(row => (row.id, row.lowestRank)),
            id => MasterData.weeklyscorerankingrewardsectionproducts.Where(row => row.sectionId == id));
    }

    void Show(IEnumerable<(int Id, int LowestRank)> sections, Func<int, IEnumerable<Product>> getProducts)
    {
        ClearData();
        var (rows, start) = (new List<RewardListItemData>(), 1);
        foreach (var (id, lowest) in sections)
        {
            var products = getProducts(id).Select(product => product.GetProductDataWithAmount()).ToList();
            rows.Add(new RewardListItemData(itemTemplate.Object, new RewardBand(start, lowest, products), Math.Min(rows.Count, Metals)));
            start = lowest + 1;
        }
        Append(rows);
        emptyLabelRoot.Active = rows.Count == 0;
        scrollRect.VerticalPosition = 1;
    }
}
