using System;
using System.Globalization;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Sells stones over any screen.</summary>
public sealed class PurchaseStonePopupScene : PopupSceneRoot, IShopStonePurchase
{
    readonly StoneSale sale = new();

    [Layout] ShopStoneList stoneList = null!;
    [Layout] Text havingStoneAmountText = null!;
    [Layout] ShopPurchaseAnimationManager resultManager = null!;

    Action? onClose;

    public static void Open(SceneManager sceneManager, Action? onClose) => Open<PurchaseStonePopupScene>(sceneManager, new Param(onClose));

    public override void InitWithParam(object sceneParam)
    {
        base.InitWithParam(sceneParam);
        onClose = (sceneParam as Param)?.onClose;
    }

    public override void InitAsync(Action onComplete) => sale.Prepare(() => base.InitAsync(onComplete));

    /// <summary>It unfolds only when the player may buy.</summary>
    public override void StartScene() => sale.Greet(base.StartScene, OnClosed);

    public void OnClickStoneBuyButton(MarketItemLargeData marketItem) => sale.Sell(marketItem, ct, (item, before, after, purchase) =>
    {
        foreach (var screen in sceneManager.GetActiveScenes()) (screen as IStonePurchaseableScene)?.OnStonePurchased();
        generalHeader.SetupCoinAndStone();
        resultManager.Setup(item, () =>
        {
            stoneList.Object.Active = false;
            resultManager.Play(purchase, before, after, ShopPurchaseAnimationManager.PurchaseType.Stone, after - before < purchase);
        });
    });

    protected override void Init()
    {
        base.Init();
        onClose = null;
        sale.Begin();
    }

    protected override void Format()
    {
        sale.End();
        stoneList.ClearData();
        base.Format();
    }

    protected override void Show()
    {
        resultManager.Init(null, Close, havingStoneAmountText);
        resultManager.Hide();
        stoneList.Object.Active = true;
        stoneList.Setup(this, sale.prepared.userMarketCampaignItems, MasterData.marketitems);
        havingStoneAmountText.Value = MyUserData.Instance!.stoneHavingAmount.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);
    }

    protected override void OnClosed()
    {
        sceneManager.RemoveScene<PurchaseStonePopupScene>();
        onClose?.Invoke();
    }

    [Layout] void OnClickShowAgreement() => Fold(() => ShopTermsSelectPopup.Open().OnClose(Unfold));

    [Layout]
    void OnClickShowBreakdown() => Fold(() => Services.Get<UserService>().UserStoneInfo().OnCompleted(call =>
    {
        if (call.Success) ShopStoneDetailPopup.Open(new ShopStoneDetailPopup.Param(call.Result.paidHavingAmount, call.Result.freeHavingAmount)).OnClose(Unfold);
        else Unfold();
    }));

    sealed record Param(Action? onClose);
}
