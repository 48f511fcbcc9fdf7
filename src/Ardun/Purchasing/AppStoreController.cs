/*
 * Answers store requests without a store, by calling its own On methods with made-up JSON. The
 * answer therefore reaches the listener before the request returns. RequestPurchase notes the
 * product id in purchasingProductIds, and the purchase handlers report an answer only if its id is
 * noted there. Restoring and deferral use the callbacks given to Create instead of the listener.
 * After Release the listener is gone and its answers are dropped.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Purchasing;

/// <summary>The store of the other system. There is none here: every request is answered at once.</summary>
public sealed class AppStoreController : Component, IStoreController
{
    /// <summary>
    /// Ids of purchases without a final answer. An id requested twice stands here twice, and each
    /// final answer removes one.
    /// </summary>
    readonly List<string> purchasingProductIds = [];
    IStoreListener? listener;
    Action? onRestoredTransactions;
    Action<string>? onErrorRestoreTransactions;
    Action? onPurchaseDeferred;

    public static AppStoreController Create(
        IStoreListener listener, Action? onRestoredTransactions, Action<string>? onErrorRestoreTransactions, Action? onPurchaseDeferred)
    {
        var place = new SceneObject("Ardun_Purchasing_AppStoreController");
        World.KeepAlive(place);
        var controller = place.Add<AppStoreController>();
        (controller.listener, controller.onRestoredTransactions) = (listener, onRestoredTransactions);
        (controller.onErrorRestoreTransactions, controller.onPurchaseDeferred) = (onErrorRestoreTransactions, onPurchaseDeferred);
        return controller;
    }

    public void GetStoreItems(IEnumerable<string> productIds) => OnGetStoreItems("[]");

    public void RequestPurchase(string productId)
    {
        // The id must be noted before the answer is made: for "gem", OnPurchased reads "gem" from
        // the JSON, removes it here and only then tells the listener.
        purchasingProductIds.Add(productId);
        OnPurchased(Json.WriteFields(new AppStorePurchasedItem { productId = productId }));
    }

    public void FinishPurchase(IPurchasedItem? purchasedItem)
    {
        // Null fails this test too, and throws like an item of another store.
        if (purchasedItem is not AppStorePurchasedItem) throw new ArgumentException("purchasedItem must be AppStorePurchasedItem");
        listener?.OnFinishPurchase(purchasedItem);
    }

    public void GetPendingPurchases() => listener?.OnGetPendingPurchases([]);

    public void RestoreTransaction() => OnRestoredTransactions();

    public new void Release()
    {
        listener = null;
        purchasingProductIds.Clear();
        Object.Destroy();
    }

    public void OnGetStoreItems(string skusJson)
    {
        Debug.Log("OnGetStoreItems");
        // Empty text is only logged: it is read as an empty list, and the listener still gets an
        // empty array.
        if (skusJson == "") Debug.LogError("sku list (products in store) infos is Null!");
        var items = new List<StoreItem>();
        try
        {
            // A price that is not a number throws FormatException and ends the loop. If the second
            // of three products has such a price, the listener gets the first alone.
            foreach (var product in JsonUtil.Deserialize<List<AppStoreProduct>>(skusJson)) items.Add(product.ToStoreItem());
        }
        catch (FormatException error)
        {
            Debug.LogError(error.Message);
        }
        listener?.OnGetStoreItems([.. items]);
    }

    public void OnErrorGetStoreItem(string errorMessage)
    {
        Debug.Log("OnErrorGetStoreItem : " + errorMessage);
        listener?.OnErrorGetStoreItems(errorMessage);
    }

    public void OnPurchased(string json)
    {
        Debug.Log("OnPurchased");
        var item = JsonUtil.Deserialize<AppStorePurchasedItem>(json);
        // Remove is false for an id that nobody requested, or that was already answered, and then
        // the listener hears nothing.
        if (purchasingProductIds.Remove(item.productId)) listener?.OnPurchased(item);
    }

    public void OnCanceledPurchase(string json)
    {
        if (EndPurchase("OnCanceledPurchase : ", json, out _)) listener?.OnCanceledPurchase();
    }

    public void OnRequestRestoreFromNative(string json)
    {
        if (EndPurchase("OnRequestRestoreFromNative : ", json, out var message)) listener?.OnRequestRestoreFromNative(message);
    }

    public void OnErrorPurchase(string json)
    {
        if (EndPurchase("OnErrorPurchase : ", json, out var message)) listener?.OnErrorPurchase(message);
    }

    public void OnPurchaseDeferred(string json)
    {
        Debug.Log("OnPurchaseDeferred");
        // Contains leaves the id in the list, since a deferred purchase is still open and its
        // later OnPurchased must find it.
        if (purchasingProductIds.Contains(JsonUtil.Deserialize<AppStorePurchaseError>(json).productId)) onPurchaseDeferred?.Invoke();
    }

    public void OnRestoredTransactions()
    {
        Debug.Log("OnRestoredTransactions");
        onRestoredTransactions?.Invoke();
    }

    public void OnErrorRestoreTransactions(string errorMessage)
    {
        Debug.Log("OnErrorRestoreTransactions : " + errorMessage);
        onErrorRestoreTransactions?.Invoke(errorMessage);
    }

    protected override void OnQuit() => Release();

    /// <summary>
    /// Reads and logs the error and takes its id off the list. The result tells whether the
    /// purchase was waiting; message is set either way.
    /// </summary>
    bool EndPurchase(string log, string json, out string message)
    {
        var error = JsonUtil.Deserialize<AppStorePurchaseError>(json);
        message = error.message;
        Debug.Log(log + message);
        return purchasingProductIds.Remove(error.productId);
    }
}
