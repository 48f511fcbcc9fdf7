/*
 * Holds a product under the field names of the billing plugin's JSON.
 */
namespace Ardun.Purchasing;

public sealed class GooglePlayStoreProduct
{
    public string productId = "";
    public string title = "";

    /// <summary>In millionths.</summary>
    public long price_amount_micros;
    public string price_currency_code = "";
    public string price = "";
    public string description = "";

    /// <summary>
    /// The decimal divisor keeps the fraction: 1990000 becomes 1.99. The price field is display
    /// text and goes to priceString.
    /// </summary>
    public StoreItem ToStoreItem() => new()
    {
        productId = productId, title = title, description = description, price = price_amount_micros / 1000000m, priceString = price, currencyCode = price_currency_code,
    };
}
