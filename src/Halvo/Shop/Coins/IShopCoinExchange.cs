using Halvo.Models.Data;

namespace Halvo;

/// <summary>Takes an exchange that the player can afford.</summary>
public interface IShopCoinExchange
{
    void OnClickListItemButton(ExchangeStoneToCoinData item);
}
