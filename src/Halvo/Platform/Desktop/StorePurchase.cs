namespace Halvo;

/// <summary>Paid, but not yet consumed.</summary>
public sealed class StorePurchase
{
    public string productId = "";
    public string receipt = "";
    public string signature = "";
}
