/*
 * Holds a product as read from the store's JSON.
 */
using System.Globalization;

namespace Ardun.Purchasing;

public sealed class AppStoreProduct
{
    public string productId = "";
    public string title = "";
    public string description = "";
    public string price = "";
    public string priceString = "";
    public string currencyCode = "";

    /// <summary>
    /// The invariant culture reads "1.99" as 1.99 whatever the device's language. Text that is no
    /// number throws FormatException, which OnGetStoreItems catches.
    /// </summary>
    public StoreItem ToStoreItem() => new()
    {
        productId = productId, title = title, description = description, price = decimal.Parse(price, CultureInfo.InvariantCulture), priceString = priceString, currencyCode = currencyCode,
    };
}
