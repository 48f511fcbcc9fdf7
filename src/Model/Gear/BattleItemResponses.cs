/*
 * Shapes the answers to enhancing and selling gear; a sale splits its amounts into received and
 * gift.
 */
namespace Halvo.Models.Data;

public class UserBattleItemEnhanceResponse
{
    public UserBattleItemData userBattleItem { get; set; }
}

public class UserBattleItemSellResponse
{
    public bool isOverflow { get; set; }
    public int receivedAmount { get; set; }
    public int giftAmount { get; set; }
}
