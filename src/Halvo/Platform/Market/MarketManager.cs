using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Purchasing;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>
/// Buys stones: first the store, then the game's server, which credits them, and only then is the purchase closed in the store. What
/// breaks off in between stays open there, and <see cref="ProcessPendingPurchases"/> brings it to its end the next time.
/// </summary>
public sealed class MarketManager : IStoreListener
{
    const string IncompleteProof = "購入処理時のデータが不正";

    IStoreController? storeController;
    readonly RequestSlot<StoreItem[]> storeItems = new();
    readonly RequestSlot<IPurchasedItem?> purchase = new();
    readonly RequestSlot<IPurchasedItem[]> pendingPurchases = new();
    readonly RequestSlot<bool> finishPurchase = new();
    readonly RequestSlot<bool> restoreTransaction = new();

    /// <summary>One request at a time.</summary>
    bool waitingCallback =>
        storeItems.IsWaiting || purchase.IsWaiting || pendingPurchases.IsWaiting || finishPurchase.IsWaiting || restoreTransaction.IsWaiting;

    public void Initialize() => storeController ??= GooglePlayStoreController.Create(this, showNativeLog: false);

    /// <summary>What still waits for the store ends here: nobody would answer it any more.</summary>
    public void Release()
    {
        storeController?.Release();
        storeController = null;
        storeItems.Cancel();
        purchase.Cancel();
        pendingPurchases.Cancel();
        finishPurchase.Cancel();
        restoreTransaction.Cancel();
    }

    /// <summary>The products of the master data that the store really offers.</summary>
    public Operation<List<MarketItemLargeData>> GetStoreItems() =>
        waitingCallback ? Operation<List<MarketItemLargeData>>.Faulted : Connected(ScriptRunner.Run<List<MarketItemLargeData>>(CoGetStoreItems()));

    /// <summary>Succeeds when the server has credited the stones and the store has closed the purchase.</summary>
    public Operation Purchase(string productId) =>
        waitingCallback ? Operation.Faulted : Connected(ScriptRunner.Run(CoPurchase(productId)));

    /// <summary>Credits what was paid but not finished. Gives the number of these purchases.</summary>
    public Operation<int> ProcessPendingPurchases(bool withAppStoreRestore) =>
        waitingCallback ? Operation<int>.Faulted : Connected(ScriptRunner.Run<int>(CoProcessPendingPurchases(withAppStoreRestore)));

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

    /// <summary>Shows that the game is waiting, until the operation has ended.</summary>
    static T Connected<T>(T operation) where T : Operation
    {
        var wait = new ShieldObject(ShieldObject.Type.Network);
        operation.OnCompleted(_ => wait.Dispose());
        return operation;
    }

    static List<MarketItemLargeData> Offered(StoreItem[] offers)
    {
        var ids = offers.Select(offer => offer.productId).ToHashSet(StringComparer.Ordinal);
        return [.. MasterData.marketitems.Where(row => ids.Contains(row.productIdentifier))];
    }

    IEnumerator CoGetStoreItems()
    {
        var offers = Waiting(storeItems.Ask(() => storeController!.GetStoreItems(MasterData.marketitems.Select(row => row.productIdentifier))));
        yield return offers.Await();
        yield return Offered(offers.Result);
    }

    IEnumerator CoPurchase(string productId)
    {
        var bought = Waiting(purchase.Ask(() => storeController!.RequestPurchase(productId)));
        yield return bought;
        if (!bought.Success)
        {
            if (bought.Exception is PurchaseException { Error: PurchaseError.ItemAlreadyOwned or PurchaseError.RequestRestoreFromNative } refusal)
            {
                var pending = ProcessPendingPurchases(refusal.Error == PurchaseError.RequestRestoreFromNative);
                yield return pending;
                if (pending.Success && pending.Result > 0) yield break;
            }
            throw bought.Exception!;
        }
        yield return ReportPurchased(bought.Result ?? throw new PurchaseException(IncompleteProof));
        yield return FinishPurchase(bought.Result).Await();
    }

    IEnumerator CoProcessPendingPurchases(bool withAppStoreRestore)
    {
        if (withAppStoreRestore && storeController is AppStoreController) yield return RestoreTransaction().Await();
        var pending = GetPendingPurchases();
        yield return pending.Await();
        var count = 0;
        foreach (var item in pending.Result)
        {
            yield return ReportPurchased(item);
            yield return FinishPurchase(item).Await();
            count++;
        }
        yield return count;
    }

    /// <summary>The server credits the stones, once for each order of the store.</summary>
    static IEnumerator ReportPurchased(IPurchasedItem purchasedItem)
    {
        var service = Services.Get<MarketService>();
        switch (purchasedItem)
        {
            case AppStorePurchasedItem item:
                if (string.IsNullOrEmpty(item.receipt)) throw new InvalidOperationException(IncompleteProof);
                yield return service.PurchaseAppstore(item.receipt).Await();
                break;
            case GooglePlayStorePurchasedItem item:
                if (string.IsNullOrEmpty(item.receipt) || string.IsNullOrEmpty(item.signature)) throw new InvalidOperationException(IncompleteProof);
                yield return service.PurchaseGoogleplay(item.encodedReceipt, item.signature).Await();
                break;
        }
    }

    Operation<IPurchasedItem[]> GetPendingPurchases() => Waiting(pendingPurchases.Ask(() => storeController!.GetPendingPurchases()));

    Operation<bool> FinishPurchase(IPurchasedItem purchasedItem) => Waiting(finishPurchase.Ask(() => storeController!.FinishPurchase(purchasedItem)));

    Operation<bool> RestoreTransaction() => Waiting(restoreTransaction.Ask(() => ((AppStoreController)storeController!).RestoreTransaction()));

    /// <summary>No touch reaches the game while the store has the word.</summary>
    static Operation<T> Waiting<T>(Operation<T> operation)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        operation.OnCompleted(_ => wait.Dispose());
        return operation;
    }
}
