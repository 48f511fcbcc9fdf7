namespace Ardun.Purchasing;

/// <summary>A product as the store offers it.</summary>
public sealed class StoreItem
{
    public string productId = "";
    public string title = "";
    public string description = "";
    public decimal price;

    /// <summary>The price as the store writes it.</summary>
    public string priceString = "";
    public string currencyCode = "";
}
