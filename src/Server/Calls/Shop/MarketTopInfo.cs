using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class MarketTopInfo() : GetCall("user/market/top_info")
{
    public override object Answer(Request request) => new UserMarketTopInfoResponse
    {
        userMarketCampaignItems = request.Master.MarketItems.All.Where(item => item.isCampaign)
            .Select(item => new UserMarketCampaignItemData { marketItemId = item.id, remainingBuyCount = new Market(request).Remaining(item) }).ToList(),
    };
}
