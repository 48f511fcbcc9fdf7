using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>The stones on sale now. What is sold out comes last.</summary>
public sealed class ShopStoneList : ResizableScrollList<ShopStoneListItemData>, IFollowsClock
{
    const int LongestSale = 364, LastDays = 30;

    [Layout] ShopStoneListItem itemTemplate = null!;

    DateTime filledAt;

    public void Setup(IShopStonePurchase buyer, List<UserMarketCampaignItemData>? campaigns, IEnumerable<MarketItemLargeData> items)
    {
        var now = filledAt = DateTimeUtil.Now;
        var rows = new List<ShopStoneListItemData>();
        foreach (var item in items.Where(item => item.isOpen(now) && item.platformNumber is Platform.Number.Android or Platform.Number.All))
        {
            var campaign = item.isCampaign ? campaigns?.Find(one => one.marketItemId == item.id) : null;
            // What the server does not know of is not for this player.
            if (item.isCampaign && campaign == null) continue;
            var isTimeShown = (item.endAt - item.startAt).Days <= LongestSale && (item.endAt - now).Days < LastDays;
            rows.Add(new ShopStoneListItemData(itemTemplate.Object, buyer, item, campaign, isTimeShown));
        }
        ClearData();
        Append(rows.OrderBy(row => row.isSoldOut).ThenBy(row => row.marketItem.id));
        scrollRect.VerticalPosition = 1;
    }

    /// <summary>Something has come on sale since the list was filled.</summary>
    public bool HasNews(DateTime now)
    {
        foreach (var item in MasterData.marketitems)
            if (item.startAt > filledAt && item.isOpen(now)) return true;
        return false;
    }

    /// <summary>A sale may end while the player reads the list.</summary>
    public bool FollowClock(DateTime now)
    {
        for (var i = itemsData.Count - 1; i >= 0; i--)
            if (!itemsData[i].data.marketItem.isOpen(now)) RemoveAt(i, 1);
        return true;
    }

    /// <summary>After a purchase: the rows stay where they are.</summary>
    public void UpdateData(List<UserMarketCampaignItemData> campaigns)
    {
        foreach (var campaign in campaigns)
        {
            if (itemsData.FirstOrDefault(row => row.data.marketItem.id == campaign.marketItemId) is not { } row) continue;
            row.data.remainingCount = campaign.remainingBuyCount;
            foreach (var shown in Object.GetAllBelow<ShopStoneListItem>())
                if (shown.data == row.data) shown.Show();
        }
    }
}
