using System;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Purchasing;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// Buys stones: first the store, then the game's server, which credits them, and only then is the purchase closed in the store. What
/// breaks off in between stays open there, and <see cref="ProcessPendingPurchases"/> brings it to its end the next time.
/// </summary>
public sealed partial class MarketManager
{
    IStoreController? storeController;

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
}
