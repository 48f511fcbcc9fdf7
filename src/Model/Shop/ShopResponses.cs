/*
 * Carries the server's answers to shop, market and gift requests. The exchange and purchase
 * answers bring the stone count afterwards, not the difference. The two gift answers share a page
 * and its gifts through WithPage, so the same paging code can take either.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserMarketCampaignItemData
{
    public int marketItemId { get; set; }
    public int remainingBuyCount { get; set; }
}

public class MarketCheckPurchasableResponse
{
    public bool purchasable { get; set; }
    public string? reason { get; set; }
}

public class MarketPurchaseResponse
{
    public int afterStone { get; set; }
    public int? marketItemId { get; set; }
    public string? overflowMessage { get; set; }
}

public class UserMarketTopInfoResponse
{
    public List<UserMarketCampaignItemData> userMarketCampaignItems { get; set; }
}

public class ShopExchangeStoneToCoinResponse
{
    public int afterStone { get; set; }
}

public class ShopExchangeStoneToItemResponse
{
    public int afterStone { get; set; }
    public bool isOverflow { get; set; }
}

/// <summary>
/// Has no fields: there is nothing to read from this answer.
/// </summary>
public class ShopUpdateAgeAuthResponse;

public class UserGiftListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<UserGiftData> userGifts { get; set; }
    public int userGiftAmount { get; set; }
}

/// <summary>
/// Beyond the page of gifts it names by id what was received, as one request may cover several
/// gifts.
/// </summary>
public class UserGiftReceiveResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<UserGiftData> userGifts { get; set; }
    public int userGiftAmount { get; set; }
    public List<long> receivedUserGiftIds { get; set; }
    public List<Product.WarnType> warnTypes { get; set; }
    public List<AcquiredSkillCardData> acquiredSkillCards { get; set; }
}
