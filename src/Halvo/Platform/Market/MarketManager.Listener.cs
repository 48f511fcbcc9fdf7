using Ardun.Purchasing;

namespace Halvo;

/// <summary>The store's answers.</summary>
public sealed partial class MarketManager : IStoreListener
{
    readonly RequestSlot<StoreItem[]> storeItems = new();
    readonly RequestSlot<IPurchasedItem?> purchase = new();
    readonly RequestSlot<IPurchasedItem[]> pendingPurchases = new();
    readonly RequestSlot<bool> finishPurchase = new();
    readonly RequestSlot<bool> restoreTransaction = new();

    /// <summary>One request at a time.</summary>
    bool waitingCallback =>
        storeItems.IsWaiting || purchase.IsWaiting || pendingPurchases.IsWaiting || finishPurchase.IsWaiting || restoreTransaction.IsWaiting;

    public void OnGetStoreItems(StoreItem[] storeItems) => this.storeItems.Answer(storeItems);

    public void OnErrorGetStoreItems(string errorMessage) => storeItems.Fail(new PurchaseException(errorMessage));

    public void OnPurchased(IPurchasedItem? purchasedItem) => purchase.Answer(purchasedItem);

    public void OnCanceledPurchase() => purchase.Fail(new PurchaseException("Canceled by user.", PurchaseError.CanceledByUser));

    public void OnErrorPurchase(string errorMessage) => purchase.Fail(new PurchaseException(errorMessage));

    public void OnPurchaseNotFinished() => purchase.Fail(new PurchaseException("Item already owned.", PurchaseError.ItemAlreadyOwned));

    public void OnRequestRestoreFromNative(string errorMessage) => purchase.Fail(new PurchaseException(errorMessage, PurchaseError.RequestRestoreFromNative));

    public void OnFinishPurchase(IPurchasedItem? purchasedItem) => finishPurchase.Answer(true);

    public void OnErrorFinishPurchase(string errorMessage) => finishPurchase.Fail(new PurchaseException(errorMessage));

    public void OnGetPendingPurchases(IPurchasedItem[] purchasedItems) => pendingPurchases.Answer(purchasedItems);

    public void OnErrorGetPendingPurchases(string errorMessage) => pendingPurchases.Fail(new PurchaseException(errorMessage));
}
