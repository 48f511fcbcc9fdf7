using System;
using System.Collections.Generic;
using System.Globalization;
using Ardun.ServiceModel;
using Ardun.Util;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Stones, each with its price in the same place.</summary>
public sealed class ShopStoneScene : SceneRoot, IShopStonePurchase, IStonePurchaseableScene, IFollowsClock
{
    readonly StoneSale sale = new();

    [Layout] ShopStoneList stoneList = null!;
    [Layout] Text havingStoneAmountText = null!;
    [Layout] ShopPurchaseAnimationManager resultManager = null!;
    [Layout] SerifManager serif = null!;
    [Layout] SceneObject listButtons = null!;

    ShopCommonScene shopCommonScene = null!;

    static int Stones => MyUserData.Instance!.stoneHavingAmount;

    public override void InitAsync(Action onComplete) => sale.Prepare(() =>
    {
        stoneList.Setup(this, sale.prepared.userMarketCampaignItems, MasterData.marketitems);
        base.InitAsync(onComplete);
    });

    public override void StartScene()
    {
        base.StartScene();
        shopCommonScene = sceneManager.GetScene<ShopCommonScene>()!;
        shopCommonScene.MoveCharacterToLeft(immediately: true);
        ShowList();
        MarkCampaignsRead();
        SoundData.PlayBgm(GetType());
        OnStonePurchased();
        sale.Greet(() => { }, StoneSale.ReturnToShopTop);
    }

    /// <summary>What comes on sale now is offered at once.</summary>
    public bool FollowClock(DateTime now)
    {
        if (!stoneList.HasNews(now)) return true;
        if (!stoneList.Object.Active || generalPopupManager.popupCount > 0) return false;
        Services.Get<UserMarketService>().TopInfo(ct).OnCompleted(call =>
        {
            if (call.Success) stoneList.Setup(this, call.Result.userMarketCampaignItems, MasterData.marketitems);
        });
        return true;
    }

    public void OnStonePurchased() => havingStoneAmountText.Value = Stones.ToString(Const.ThreeDigitComma, CultureInfo.InvariantCulture);

    public void OnClickStoneBuyButton(MarketItemLargeData marketItem) => sale.Sell(marketItem, ct, PlayResult);

    protected override IEnumerable<string> GetSoundNames() => ["se_get_stone"];

    protected override void OnCreate()
    {
        base.OnCreate();
        resultManager.Init(() => Say("shop_stone_complete"), ShowList, havingStoneAmountText);
    }

    protected override void Init()
    {
        base.Init();
        sale.Begin();
        generalHeader.Setup(nameof(ShopStoneScene), GeneralHeader.DisplayType.Description).HideHeaderIcon().HideHeaderTitle().ShowImmediately();
        generalBackButton.Setup(GeneralBackButton.BackButtonBackgroundType.None, OnClickBackButton);
    }

    protected override void Format()
    {
        sale.End();
        stoneList.ClearData();
        base.Format();
    }

    void PlayResult(MarketItemLargeData marketItem, int beforeStone, int afterStone, int purchase)
    {
        Services.Get<UserMarketService>().TopInfo(ct).OnCompleted(call =>
        {
            if (call.Success) stoneList.UpdateData(call.Result.userMarketCampaignItems);
        });
        resultManager.Setup(marketItem, () =>
        {
            stoneList.Object.Active = listButtons.Active = false;
            serif.Reset();
            resultManager.Play(purchase, beforeStone, afterStone, ShopPurchaseAnimationManager.PurchaseType.Stone, afterStone - beforeStone < purchase);
        });
    }

    void ShowList()
    {
        resultManager.Hide();
        stoneList.Object.Active = listButtons.Active = true;
        Say("shop_stone");
    }

    void Say(string situation) => serif.SetNpcWord(NpcWordsMasterData.GetData(situation)).SetCharacterImage(shopCommonScene.characterImage).Play(playVoice: true);

    /// <summary>The latest campaign counts, wherever it stands in the table: the mark on the map must go out.</summary>
    static void MarkCampaignsRead()
    {
        var now = DateTimeUtil.Now;
        if (!MasterData.HasShopNotice(now)) return;
        var latest = DateTime.MinValue;
        foreach (var item in MasterData.marketitems)
            if (item.isCampaign && item.isOpen(now) && item.startAt > latest) latest = item.startAt;
        MyUserData.SaveLastCheckMarketStartAt(latest);
    }

    [Layout]
    void OnClickStoneDetailButton() => Services.Get<UserService>().UserStoneInfo().OnCompleted(call =>
    {
        if (call.Success) ShopStoneDetailPopup.Open(new ShopStoneDetailPopupParam(call.Result.paidHavingAmount, call.Result.freeHavingAmount));
    });

    [Layout] void OnClickStoneTermsButton() => ShopTermsSelectPopup.Open();

    void OnClickBackButton()
    {
        if (!sceneManager.BackScene()) StoneSale.ReturnToShopTop();
    }
}
