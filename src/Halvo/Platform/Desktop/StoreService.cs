using System;
using System.Linq;
using System.Security.Cryptography;
using System.Text;
using Ardun.Purchasing;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>
/// The store of a machine without one: it asks in a small window and takes no money. What is paid and not consumed stands in a file, so it
/// survives whatever happens to the game.
/// </summary>
public sealed class StoreService : IDisposable
{
    string listener = "";
    PhoneWindow? window;

    public void Init(string objectName, bool showNativeLog) => listener = objectName;

    public void GetSkuDetails(string productIds) =>
        Answer("OnGetSkuList", Json.WriteFields(productIds.Split(',').Select(Find).OfType<MarketItemLargeData>().Select(Describe).ToList()));

    public void RequestPurchase(string productId, string payload)
    {
        if (StorePurchases.All.Any(purchase => purchase.productId == productId)) Answer("OnItemAlreadyOwned");
        else if (Find(productId) is not { } product) Answer("OnErrorPurchased", "この商品は販売していません。");
        else
        {
            window = PhoneWindow.Open(
                new PhoneQuestion("ストア", $"{product.name}　{Price(product)}", "お試し用のストアです。\nお金はかかりません。")
                {
                    Icon = Assets.Load<Sprite>("ItemDataIcons/icon_stone"), Yes = "購入する",
                    // For those who want to see what follows.
                    Other = DeveloperTools.areThere ? "通信エラー" : "",
                },
                answer => Finish(productId, answer));
        }
    }

    public void Consume(string receipt, string signature)
    {
        if (StorePurchases.Remove(receipt, signature)) Answer("OnCosumed", Json.WriteFields(new GooglePlayStorePurchasedItem { receipt = receipt, signature = signature }));
        else Answer("OnErrorConsumed", "この購入は見つかりません。");
    }

    public void RestoreTransactions() => Answer(
        "OnRestoredTransactions",
        Json.WriteFields(StorePurchases.All.ConvertAll(purchase => new GooglePlayStorePurchasedItem { receipt = purchase.receipt, signature = purchase.signature })));

    /// <summary>The game no longer listens.</summary>
    public void Dispose()
    {
        if (!window.IsGone()) window.Object.Destroy();
        window = null;
    }

    static MarketItemLargeData? Find(string productId) => MasterData.marketitems.FirstOrDefault(row => row.productIdentifier == productId);

    static string Price(MarketItemLargeData product) => $"¥{product.price:#,0}";

    static string Describe(MarketItemLargeData product) => Json.WriteFields(new GooglePlayStoreProduct
    {
        productId = product.productIdentifier, title = product.name, price_amount_micros = product.price * 1000000L, price_currency_code = "JPY", price = Price(product),
    });

    void Finish(string productId, PhoneAnswer answer)
    {
        window = null;
        if (answer == PhoneAnswer.No) Answer("OnCanceledPurchase");
        else if (answer == PhoneAnswer.Other) Answer("OnErrorPurchased", "ストアに接続できませんでした。");
        else
        {
            var paid = Pay(productId);
            // Before the game hears of it: from here on the purchase cannot get lost.
            if (StorePurchases.Add(paid)) Answer("OnPurchased", Json.WriteFields(new GooglePlayStorePurchasedItem { receipt = paid.receipt, signature = paid.signature }));
            else Answer("OnErrorPurchased", "購入を記録できませんでした。お金はかかっていません。");
        }
    }

    static StorePurchase Pay(string productId)
    {
        var receipt = $$"""{"order_id":"{{Guid.NewGuid()}}","product_id":{{Json.Write(productId)}},"time":{{DateTimeOffset.UtcNow.ToUnixTimeSeconds()}}}""";
        var signed = Encoding.UTF8.GetBytes(Convert.ToBase64String(Encoding.UTF8.GetBytes(receipt)));
        return new StorePurchase { productId = productId, receipt = receipt, signature = Convert.ToHexStringLower(HMACSHA256.HashData(SecretSettings.Current.StoreKey, signed)) };
    }

    void Answer(string method, string text = "") => Messages.Send(listener, method, text);
}
