using System;
using System.Text;

namespace Ardun.Purchasing;

public sealed class GooglePlayStorePurchasedItem : IPurchasedItem
{
    /// <summary>The store's signature of the receipt.</summary>
    public string signature = "";
    public string receipt = "";

    /// <summary>The receipt as it travels to the game's server.</summary>
    public string encodedReceipt => string.IsNullOrEmpty(receipt) ? "" : Convert.ToBase64String(Encoding.UTF8.GetBytes(receipt));
}
