/*
 * Fills the scroll list with one row for each entry of the exchange master data, and gives each
 * row the host that will take the tap. SetData clears first, so calling it again does not double
 * the rows.
 */
using System.Linq;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

public sealed class ShopCoinExchangeList : ResizableScrollList<ShopCoinExchangeListItemData>
{
    [Layout] ShopCoinExchangeListItem itemTemplate = null!;

    public void SetData(IShopCoinExchange host)
    {
        ClearData();
        Append(MasterData.exchangestonetocoins.Select(row => new ShopCoinExchangeListItemData(itemTemplate.Object, host, row)));
        scrollRect.VerticalPosition = 1;
        if (itemsData.Count == 0) Debug.LogError("コイン交換商品リストの件数が0件です");
    }
}

public sealed record ShopCoinExchangeListItemData(SceneObject itemPrefab, IShopCoinExchange host, ExchangeStoneToCoinData item) : IResizableScrollListItemData;
