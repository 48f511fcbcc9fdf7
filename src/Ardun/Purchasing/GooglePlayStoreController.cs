/*
 * Sends store requests to a billing plugin and turns its answers into calls on the listener.
 * Create makes a scene object, and Init gives its name to the plugin, which uses it to address the
 * On methods. Answers come as JSON or plain error text. FinishPurchase keeps its item in
 * finishingPurchasedItems until OnCosumed finds it again. Release drops plugin and listener, after
 * which requests do nothing and answers reach no one.
 */
using System;
using System.Collections.Generic;
using Engine;

namespace Ardun.Purchasing;

/// <summary>Speaks with the phone's billing service, which answers by calling the methods below by their names.</summary>
public sealed class GooglePlayStoreController : Component, IStoreController
{
    const string PluginClassName = "com.ardun.purchasing.IaBilling";
    const string ObjectName = "Ardun_Purchasing_GooglePlayStoreController";

    /// <summary>
    /// Items given to FinishPurchase, kept so that OnCosumed can hand the same instance back.
    /// </summary>
    readonly List<GooglePlayStorePurchasedItem> finishingPurchasedItems = [];
    PhoneObject? plulginInstance;
    IStoreListener? listener;

    public static GooglePlayStoreController Create(IStoreListener listener, bool showNativeLog)
    {
        // The service answers by this name: of two shops that are open at once each must hear its own answers.
        var isTaken = World.FindObject(ObjectName) != null;
        // The search must come before this line, or it would find the new object itself.
        var place = new SceneObject(ObjectName);
        // With an InstanceId of 42 the name ends in "Controller42".
        if (isTaken) place.Name += place.InstanceId;
        World.KeepAlive(place);
        var controller = place.Add<GooglePlayStoreController>();
        // Init sends the object's name to the plugin, so the name must be final by now.
        controller.Init(listener, showNativeLog);
        return controller;
    }

    /// <summary>
    /// The ids travel as one text: "a" and "b" become "a,b".
    /// </summary>
    public void GetStoreItems(IEnumerable<string> productIds) => plulginInstance?.Call("GetSkuDetails", string.Join(',', productIds));

    public void RequestPurchase(string productId) => plulginInstance?.Call("RequestPurchase", productId, "");

    public void FinishPurchase(IPurchasedItem? purchasedItem)
    {
        if (purchasedItem is not GooglePlayStorePurchasedItem item) throw new ArgumentException("purchasedItem must be GooglePlayStorePurchasedItem");
        // Stored before the call, so that an answer finds the item however soon it comes.
        finishingPurchasedItems.Add(item);
        plulginInstance?.Call("Consume", item.receipt, item.signature);
    }

    public void GetPendingPurchases() => plulginInstance?.Call("RestoreTransactions");

    public new void Release()
    {
        plulginInstance?.Dispose();
        plulginInstance = null;
        listener = null;
        finishingPurchasedItems.Clear();
        Object.Destroy();
    }

    public void OnGetSkuList(string infos)
    {
        Debug.Log("OnGetSkuList : " + infos);
        if (infos == "") Debug.LogError("sku list (items in store) infos is Null!");
        // The JSON is read twice: the answer is a list of texts, and each text is itself the JSON
        // of one product. A product that cannot be read still yields an item, with empty fields
        // and price 0.
        listener?.OnGetStoreItems([.. JsonUtil.Deserialize<List<string>>(infos).ConvertAll(info => JsonUtil.Deserialize<GooglePlayStoreProduct>(info).ToStoreItem())]);
    }

    public void OnErrorGetSkuList(string errorMessage)
    {
        Debug.Log("OnErrorGetSkuList : " + errorMessage);
        listener?.OnErrorGetStoreItems(errorMessage);
    }

    public void OnPurchased(string json)
    {
        Debug.Log("OnPurchased");
        // Empty JSON gives the listener a null item.
        listener?.OnPurchased(ReadItem(json));
    }

    public void OnCanceledPurchase()
    {
        Debug.Log("OnCanceledPurchase");
        listener?.OnCanceledPurchase();
    }

    public void OnItemAlreadyOwned()
    {
        Debug.Log("OnItemAlreadyOwned");
        listener?.OnPurchaseNotFinished();
    }

    public void OnRequestRestoreFromNative(string errorMessage)
    {
        Debug.Log("OnRequestRestoreFromNative : " + errorMessage);
        listener?.OnRequestRestoreFromNative(errorMessage);
    }

    public void OnErrorPurchased(string errorMessage)
    {
        Debug.Log("OnErrorPurchased : " + errorMessage);
        listener?.OnErrorPurchase(errorMessage);
    }

    /// <summary>
    /// The plugin calls this method by name, so its spelling must stay as it is.
    /// </summary>
    public void OnCosumed(string json)
    {
        Debug.Log("OnCosumed");
        var consumed = ReadItem(json);
        // ReadItem makes a new object, so the waiting item is found by its receipt and signature,
        // not by reference.
        var item = consumed == null ? null : finishingPurchasedItems.Find(waiting => waiting.receipt == consumed.receipt && waiting.signature == consumed.signature);
        if (item != null) finishingPurchasedItems.Remove(item);
        // Called with null when the answer was empty or matches no waiting item.
        listener?.OnFinishPurchase(item);
    }

    public void OnErrorConsumed(string errorMessage)
    {
        Debug.Log("OnErrorConsumed : " + errorMessage);
        listener?.OnErrorFinishPurchase(errorMessage);
    }

    public void OnRestoredTransactions(string json)
    {
        Debug.Log("OnRestoredTransactions");
        // Empty text is no error here: it means that nothing is pending, and the listener gets an
        // empty array.
        if (json == "") Debug.Log("no restored transactions.");
        listener?.OnGetPendingPurchases([.. JsonUtil.Deserialize<List<GooglePlayStorePurchasedItem>>(json)]);
    }

    public void OnErrorRestoredTransactions(string errorMessage)
    {
        Debug.Log("OnErrorRestoredTransactions : " + errorMessage);
        listener?.OnErrorGetPendingPurchases(errorMessage);
    }

    protected override void OnQuit() => Release();

    void Init(IStoreListener listener, bool showNativeLog)
    {
        this.listener = listener;
        // The service keeps the object that the call gives; here both are one.
        plulginInstance = Phone.Create(PluginClassName);
        plulginInstance.Call("Init", Object.Name, showNativeLog);
    }

    /// <summary>
    /// Only empty text gives null. Text that cannot be read gives an item with empty fields,
    /// because JsonUtil catches the failure.
    /// </summary>
    static GooglePlayStorePurchasedItem? ReadItem(string json)
    {
        if (json != "") return JsonUtil.Deserialize<GooglePlayStorePurchasedItem>(json);
        Debug.LogError("receipt and signature is Null");
        return null;
    }
}
