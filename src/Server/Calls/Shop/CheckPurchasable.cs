using Halvo.Models.Data;

namespace Halvo.Server;

sealed class CheckPurchasable() : GetCall("market/check_purchasable")
{
    public override object Answer(Request request)
    {
        var obstacle = new Market(request).Obstacle(request.Master.MarketItems.Asked(request.Input.Int("market_item_id")));
        return new MarketCheckPurchasableResponse { purchasable = obstacle == null, reason = obstacle };
    }
}
