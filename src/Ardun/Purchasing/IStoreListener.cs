/*
 * Receives the answers to the requests of an IStoreController, which may come before the request
 * returns.
 */
namespace Ardun.Purchasing;

public interface IStoreListener
{
    void OnGetStoreItems(StoreItem[] storeItems);

    void OnErrorGetStoreItems(string errorMessage);

    /// <summary>
    /// The item is null when the Google Play answer was empty.
    /// </summary>
    void OnPurchased(IPurchasedItem? purchasedItem);

    void OnCanceledPurchase();

    void OnErrorPurchase(string errorMessage);

    /// <summary>An earlier purchase of the same product is not finished.</summary>
    void OnPurchaseNotFinished();

    void OnRequestRestoreFromNative(string errorMessage);

    /// <summary>
    /// The item is null when no waiting purchase matches.
    /// </summary>
    void OnFinishPurchase(IPurchasedItem? purchasedItem);

    void OnErrorFinishPurchase(string errorMessage);

    void OnGetPendingPurchases(IPurchasedItem[] purchasedItems);

    void OnErrorGetPendingPurchases(string errorMessage);
}
