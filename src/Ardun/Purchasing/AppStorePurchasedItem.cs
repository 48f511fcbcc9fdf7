/*
 * The only kind of item that AppStoreController.FinishPurchase accepts.
 */
namespace Ardun.Purchasing;

public sealed class AppStorePurchasedItem : IPurchasedItem
{
    public string productId = "";
    public string transactionId = "";
    public string receipt = "";
    public string legacyReceipt = "";
}
