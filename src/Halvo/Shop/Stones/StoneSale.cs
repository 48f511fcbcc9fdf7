using System;
using Ardun.Practices.ServiceLocation;
using Ardun.Util;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>What every screen that sells stones does: prepare, say what has happened, ask for the age, sell.</summary>
public sealed class StoneSale
{
    readonly MarketManager marketManager = new();

    public PurchaseProcess.PurchaseFetchResult prepared { get; private set; } = new();

    static int Stones => MyUserData.Instance!.stoneHavingAmount;

    public void Begin() => marketManager.Initialize();

    public void End() => marketManager.Release();

    public void Prepare(Action onPrepared) => PurchaseProcess.FetchTopInfo(marketManager, result =>
    {
        prepared = result;
        onPrepared();
    });

    /// <summary>Ends in one of the two: the player may buy, or the screen has to go.</summary>
    public void Greet(Action onReady, Action onRefused)
    {
        if (prepared.isError) PopupUtil.ShowAlert("エラー", prepared.errorMessage).OnClose(onRefused);
        else if (prepared.hasPendingPurchase)
        {
            ShowNewAmount();
            PopupUtil.ShowAlert("課金復元", $"中断された課金処理を復元しました。\n復元されたストーン:{Stones - prepared.beforePendingPurchaseStone}").OnClose(() => AskAge(onReady, onRefused));
        }
        else AskAge(onReady, onRefused);
    }

    /// <summary>Nothing can be touched until the store has answered. Only a success is told: all else is dealt with here.</summary>
    public void Sell(MarketItemLargeData marketItem, CancellationToken ct, PurchaseProcess.OnSuccess onSuccess)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        PurchaseProcess.Purchase(marketManager, ct, marketItem, (item, before, after, purchase) =>
        {
            wait.Dispose();
            BaseScene.instance!.adjustManager.SendTrackPurchaseEvent(item.price);
            onSuccess(item, before, after, purchase);
        }, (title, message, isForceBack) =>
        {
            wait.Dispose();
            PopupUtil.ShowAlert(title, message).OnClose(() =>
            {
                if (isForceBack) ReturnToShopTop();
            });
        }, wait.Dispose);
    }

    /// <summary>The bar, and every open screen that shows the player's stones.</summary>
    public static void ShowNewAmount()
    {
        foreach (var screen in ServiceLocator.Current.GetInstance<SceneManager>().GetActiveScenes()) (screen as IStonePurchaseableScene)?.OnStonePurchased();
        ServiceLocator.Current.GetInstance<GeneralHeader>().SetupCoinAndStone();
    }

    public static void ReturnToShopTop() => ServiceLocator.Current.GetInstance<SceneManager>().ChangeScene<ShopTopScene>(new ShopTopScene.Param(isBack: true, ""));

    static void AskAge(Action onReady, Action onRefused)
    {
        if (MyUserData.Instance!.ageAuthExpiresAt > DateTimeUtil.Now) onReady();
        else ShopUserAgeValificationPopup.Open(new ShopUserAgeValificationPopupParam(_ => onReady(), onRefused));
    }
}
