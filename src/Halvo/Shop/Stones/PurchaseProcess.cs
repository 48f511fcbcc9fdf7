using System;
using System.Collections.Generic;
using Ardun.Net.Http;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo;

/// <summary>The one road by which stones are sold. Each call ends in exactly one of its callbacks.</summary>
public static class PurchaseProcess
{
    /// <param name="marketItem">What was bought.</param>
    /// <param name="beforeStone">The player's stones before.</param>
    /// <param name="afterStone">And after: less than expected if the rest went to the present box.</param>
    /// <param name="purchase">How many the purchase brings.</param>
    public delegate void OnSuccess(MarketItemLargeData marketItem, int beforeStone, int afterStone, int purchase);

    /// <param name="title">For the notice.</param>
    /// <param name="message">For the notice.</param>
    /// <param name="isForceBack">The store itself has failed: whoever sells must close.</param>
    public delegate void OnError(string title, string message, bool isForceBack);

    static int Stones => MyUserData.Instance!.stoneHavingAmount;

    /// <summary>Asks what the player may still buy, whether the store answers, and brings broken purchases to their end.</summary>
    public static void FetchTopInfo(MarketManager marketManager, Action<PurchaseFetchResult> onComplete) => Services.Get<UserMarketService>().TopInfo().OnCompleted(call =>
    {
        var result = new PurchaseFetchResult();
        if (!call.Success)
        {
            onComplete(result.SetData(true, "ユーザーのキャンペーン情報の取得に失敗しました。"));
            return;
        }
        result.userMarketCampaignItems = call.Result.userMarketCampaignItems;
        FetchStoreItems(result, marketManager, onComplete);
    });

    public static void Purchase(MarketManager marketManager, CancellationToken ct, MarketItemLargeData marketItem, OnSuccess onSuccess, OnError onError, Action onCancel) =>
        Services.Get<MarketService>().CheckPurchasable(marketItem.id, ct).OnCompleted(call =>
        {
            if (!call.Success) onError("商品確認エラー", "商品の購入確認に失敗しました。", false);
            else if (!call.Result.purchasable) onError("ストーン購入不可", call.Result.reason ?? "", false);
            else ExecutePurchase(marketManager, marketItem, onSuccess, onError, onCancel);
        });

    static void FetchStoreItems(PurchaseFetchResult result, MarketManager marketManager, Action<PurchaseFetchResult> onComplete) => marketManager.GetStoreItems().OnCompleted(call =>
    {
        if (call.Success && call.Result.Count > 0) ProcessPendingPurchases(result, marketManager, onComplete);
        else onComplete(result.SetData(true, $"商品の一覧の取得に失敗しました。\n通信環境の確認や{Const.storeName}のサービス状況、ログイン状況の確認をお願いします。"));
    });

    static void ProcessPendingPurchases(PurchaseFetchResult result, MarketManager marketManager, Action<PurchaseFetchResult> onComplete)
    {
        result.beforePendingPurchaseStone = Stones;
        marketManager.ProcessPendingPurchases(withAppStoreRestore: false).OnCompleted(call =>
        {
            if (!call.Success) Debug.LogWarning("中断された課金の復元に失敗");
            else if (call.Result > 0)
            {
                Debug.Log("中断された課金を復元しました");
                result.hasPendingPurchase = true;
                // One of them may have been the last of its kind.
                Services.Get<UserMarketService>().TopInfo().OnCompleted(renewed =>
                {
                    if (renewed.Success) result.userMarketCampaignItems = renewed.Result.userMarketCampaignItems;
                    onComplete(result);
                });
                return;
            }
            onComplete(result);
        });
    }

    static void ExecutePurchase(MarketManager marketManager, MarketItemLargeData marketItem, OnSuccess onSuccess, OnError onError, Action onCancel)
    {
        var before = Stones;
        marketManager.Purchase(marketItem.productIdentifier).OnCompleted(call =>
        {
            if (call.Success) onSuccess(marketItem, before, Stones, marketItem.totalAmount);
            else ShowPurchaseError(onError, onCancel, call.Exception);
        });
    }

    static void ShowPurchaseError(OnError onError, Action onCancel, Exception? error)
    {
        if (error is PurchaseException { Error: PurchaseError.CanceledByUser })
        {
            Debug.Log("ユーザー操作でのキャンセルなので問題なし");
            onCancel();
            return;
        }
        Debug.LogWarning($"購入処理に失敗しました: {error?.Message} {(error as PurchaseException)?.Error}");
        // The store has the money by then: the next visit brings the stones.
        if (error is ServiceFailedException or StatusCodeException or WebException)
            onError("ストーンの受け取り", "お支払いは済みましたが、ストーンがまだ届いていません。\nもう一度ストーンのショップをひらくと、受け取れます。", true);
        else onError("購入キャンセル", "購入処理がキャンセルされました。\nストアのログイン状況や通信状況をお確かめください。", true);
    }

    public sealed class PurchaseFetchResult
    {
        public int beforePendingPurchaseStone { get; set; }

        public bool hasPendingPurchase { get; set; }

        public List<UserMarketCampaignItemData> userMarketCampaignItems { get; set; } = [];

        public bool isError { get; private set; }

        public string errorMessage { get; private set; } = "";

        public PurchaseFetchResult SetData(bool isError, string errorMessage)
        {
            (this.isError, this.errorMessage) = (isError, errorMessage);
            return this;
        }
    }
}
