using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.Purchasing;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Sells four bags of stones in plain popups.</summary>
public sealed class PurchaseStonePopupScene : SceneRoot
{
    const int ChoiceCount = 4;

    public static void Open(SceneManager sceneManager, Action? onClose)
    {
        // The store answers one asker at a time: a second sale would wait for ever.
        if (World.Find<GooglePlayStoreController>() == null) ScriptRunner.StartCoroutine(Sell(onClose));
        else onClose?.Invoke();
    }

    static IEnumerator Sell(Action? onClose)
    {
        var market = new MarketManager();
        market.Initialize();
        try
        {
            var pending = market.ProcessPendingPurchases(withAppStoreRestore: false);
            yield return pending;
            if (pending.Success && pending.Result > 0) yield return Tell("購入の再開", "前回の購入を反映しました。");
            var offers = market.GetStoreItems();
            yield return offers;
            if (offers.Success && offers.Result.Count > 0) yield return SellOne(market, offers.Result);
            else yield return Tell("ストーン購入", "ストアから商品を取得できませんでした。");
        }
        finally
        {
            market.Release();
            ServiceLocator.Current.GetInstance<GeneralHeader>().SetupCoinAndStone();
            onClose?.Invoke();
        }
    }

    static IEnumerator SellOne(MarketManager market, List<MarketItemLargeData> offers)
    {
        var items = offers.Where(item => !item.isCampaign && item.isOpen(DateTimeUtil.Now)).Take(ChoiceCount).ToList();
        var chosen = new PlainChoice("ストーン購入", items.Select(item => $"{item.name} ¥{item.price:#,0}"));
        yield return chosen.Wait();
        if (chosen.Index < 0) yield break;
        var purchase = market.Purchase(items[chosen.Index].productIdentifier);
        yield return purchase;
        ServiceLocator.Current.GetInstance<GeneralHeader>().SetupCoinAndStone();
        if (purchase.Success) yield return Tell("ストーン購入", $"{items[chosen.Index].name}を受け取りました！");
        else if (purchase.Exception is not PurchaseException { Error: PurchaseError.CanceledByUser }) yield return Tell("購入できませんでした", purchase.Exception!.Message);
    }

    static IEnumerator Tell(string title, string message)
    {
        var isClosed = false;
        PopupUtil.ShowAlert(title, message).OnClose(() => isClosed = true);
        while (!isClosed) yield return null;
    }
}
