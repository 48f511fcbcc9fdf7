using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class ShopStoneListItemData(
    SceneObject itemPrefab, IShopStonePurchase buyer, MarketItemLargeData marketItem, UserMarketCampaignItemData? campaign, bool hasRemainingTimeLimit) : IResizableScrollListItemData
{
    public SceneObject itemPrefab { get; } = itemPrefab;

    public IShopStonePurchase buyer { get; } = buyer;

    public MarketItemLargeData marketItem { get; } = marketItem;

    public bool hasRemainingTimeLimit { get; } = hasRemainingTimeLimit;

    public int remainingCount { get; set; } = campaign?.remainingBuyCount ?? 0;

    public bool isSoldOut => marketItem.isCampaign && remainingCount <= 0;
}
