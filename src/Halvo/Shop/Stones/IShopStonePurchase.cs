using Halvo.Models.Data;

namespace Halvo;

/// <summary>Buys what is tapped in a list of stones.</summary>
public interface IShopStonePurchase
{
    void OnClickStoneBuyButton(MarketItemLargeData marketItem);
}
