using System;
using System.Globalization;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Sells stones over any screen.</summary>
public sealed class PurchaseStonePopupScene : PurchasePopupScene, IShopStonePurchase
{
    readonly StoneSale sale = new();

    [Layout] ShopStoneList stoneList = null!;
    [Layout] Text havingStoneAmountText = null!;
    [Layout] ShopPurchaseAnimationManager resultManager = null!;

    public static void Open(SceneManager sceneManager, Action? onClose) => Open<PurchaseStonePopupScene>(sceneManager, onClose);

    public override void InitAsync(Action onComplete) => sale.Prepare(() => base.InitAsync(onComplete));

    /// <summary>It unfolds only when the player may buy.</summary>
    public override void StartScene() => sale.Greet(base.StartScene, OnClosed);

    public void OnClickStoneBuyButton(MarketItemLargeData marketItem) => sale.Sell(marketItem, ct, (item, before, after, purchase) =>
    {
        StoneSale.ShowNewAmount();
        resultManager.Setup(item, () =>
        {
            stoneList.Object.Active = false;
            resultManager.Play(purchase, before, after, ShopPurchaseAnimationManager.PurchaseType.Stone, after - before < purchase);
        });
    });

    protected override void Init()
    {
        base.Init();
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
}
