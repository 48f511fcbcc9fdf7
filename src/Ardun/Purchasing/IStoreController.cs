using System.Collections.Generic;

namespace Ardun.Purchasing;

/// <summary>Requests to a store. Every answer comes through the <see cref="IStoreListener"/>.</summary>
public interface IStoreController
{
    void GetStoreItems(IEnumerable<string> productIds);

    void RequestPurchase(string productId);

    /// <summary>Tells the store that the purchase has been credited.</summary>
    void FinishPurchase(IPurchasedItem? purchasedItem);

    /// <summary>Asks for purchases that are paid but not finished.</summary>
    void GetPendingPurchases();

    void Release();
}
