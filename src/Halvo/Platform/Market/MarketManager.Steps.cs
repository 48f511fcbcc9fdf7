using System;
using System.Collections;
using System.Linq;
using Ardun;
using Ardun.Purchasing;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>The routines behind the requests.</summary>
public sealed partial class MarketManager
{
    const string IncompleteProof = "購入処理時のデータが不正";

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
