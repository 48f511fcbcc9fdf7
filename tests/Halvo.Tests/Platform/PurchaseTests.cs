using System;
using System.Collections.Generic;
using Ardun.Data;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Server;
using Halvo.Tests.Net;
using Xunit;
using World = Engine.World;

namespace Halvo.Tests.Platform;

/// <summary>The stand-in of the store, the game and the real server: what has been paid is credited once, wherever it was cut off.</summary>
public class PurchaseTests : OnlineTest
{
    const string Product = "stone.1";
    const int Amount = 500;

    static int Stones => MyUserData.Instance!.stoneHavingAmount;

    /// <summary>The server never hears of the purchase, or it does and its answers are lost. Then the game is killed.</summary>
    [Theory]
    [InlineData(Trick.DropBefore)]
    [InlineData(Trick.DropAfter)]
    public void PurchaseOutlivesTheGame(Trick trick)
    {
        var market = Open();
        var before = Stones;
        Server.Developer.Next("market/purchase_googleplay", trick, times: 3);
        var purchase = market.Purchase(Product);
        Answer("YesButton");
        Wait(() => Popups.Popups.Count > 0);
        Assert.False(purchase.IsCompleted);

        Restart();
        market = Open();
        // The store sells nothing twice before the first purchase is settled.
        var again = market.Purchase(Product);
        Finish(again);
        Assert.Equal(before + Amount, Stones);
        Assert.Equal(0, Result(market.ProcessPendingPurchases(false)));
        AssertNoShield();
    }

    [Fact]
    public void RefusalsLeaveNothingBehind()
    {
        var market = Open();
        var before = Stones;
        foreach (var (button, error) in new[] { ("NoButton", PurchaseError.CanceledByUser), ("OtherButton", PurchaseError.Failed) })
        {
            var purchase = market.Purchase(Product);
            Assert.False(market.Purchase(Product).Success);
            Answer(button);
            Wait(() => purchase.IsCompleted);
            Assert.Equal(error, Assert.IsType<PurchaseException>(purchase.Exception).Error);
        }
        // The screen is left while the store still asks.
        var left = market.Purchase(Product);
        Frames(3);
        market.Release();
        Wait(() => left.IsCompleted);
        Assert.Null(World.Find<PhoneWindow>());
        Assert.Equal(before, Stones);
        AssertNoShield();
    }

    /// <summary>A quick tap opens a shop while another one still closes.</summary>
    [Fact]
    public void TwoShopsAtOnceBothHearTheStore()
    {
        var first = Open();
        var second = new MarketManager();
        second.Initialize();
        foreach (var market in new[] { second, first })
        {
            Assert.Single(Result(market.GetStoreItems()));
            Assert.Equal(0, Result(market.ProcessPendingPurchases(false)));
        }
        first.Release();
        Assert.Single(Result(second.GetStoreItems()));
        AssertNoShield();
    }

    /// <summary>Whoever sells hears exactly one thing, whatever the player, the store or the server does.</summary>
    [Theory]
    [InlineData("bought", "500 of 500")]
    [InlineData("almost full", "200 of 500")]
    [InlineData("canceled", "canceled")]
    [InlineData("store fails", "購入キャンセル True 購入処理がキャンセルされました。|ストアのログイン状況や通信状況をお確かめください。")]
    [InlineData("too young", "ストーン購入不可 False 年齢の確認が必要です。")]
    [InlineData("check fails", "商品確認エラー False 商品の購入確認に失敗しました。")]
    [InlineData("busy", "購入キャンセル True 購入処理がキャンセルされました。|ストアのログイン状況や通信状況をお確かめください。")]
    public void EverySaleEndsOnce(string happening, string expected)
    {
        var market = Open();
        if (happening != "too young") Result(Services.Get<ShopService>().UpdateAgeAuth(Models.Data.Shop.AgeAuthType.EighteenOrMore));
        if (happening == "almost full")
        {
            Server.Developer.Give(new MissionIncentiveData { productType = Models.Data.Product.Type.Stone, productNumber = 9_999_999 - 200 - Stones, amount = 1 });
            Result(Services.Get<UserService>().Userinfo());
        }
        if (happening == "check fails") Server.Developer.Next("market/check_purchasable", Trick.Error, 1003);
        if (happening == "busy") market.Purchase(Product);
        var told = Sell(market);
        if (happening is "bought" or "almost full") Answer("YesButton");
        if (happening == "canceled") Answer("NoButton");
        if (happening == "store fails") Answer("OtherButton");
        Wait(() => told.Count > 0);
        if (happening == "busy") Answer("NoButton");
        Frames(10);
        Assert.Equal([expected], told);
        AssertNoShield();
    }

    /// <summary>The server refuses the proof. The store has the money, so the next attempt settles that purchase and asks for none.</summary>
    [Fact]
    public void WhatIsOwnedAlreadyIsCreditedInsteadOfSoldAgain()
    {
        var market = Open();
        Result(Services.Get<ShopService>().UpdateAgeAuth(Models.Data.Shop.AgeAuthType.EighteenOrMore));
        Server.Developer.Next("market/purchase_googleplay", Trick.Error, 1003);
        var refused = Sell(market);
        Answer("YesButton");
        Wait(() => refused.Count > 0);
        Assert.StartsWith("ストーンの受け取り True お支払いは済みました", Assert.Single(refused), StringComparison.Ordinal);
        var again = Sell(market);
        Wait(() => again.Count > 0);
        Frames(10);
        Assert.Equal(["500 of 500"], again);
        Assert.Equal(0, Result(market.ProcessPendingPurchases(false)));
    }

    static List<string> Sell(MarketManager market)
    {
        var told = new List<string>();
        PurchaseProcess.Purchase(market, Ardun.CancellationToken.None, MasterData.marketitems[0], (_, before, after, amount) => told.Add($"{after - before} of {amount}"),
            (title, message, isForceBack) => told.Add($"{title} {isForceBack} {message.Replace('\n', '|')}"), () => told.Add("canceled"));
        return told;
    }

    /// <summary>Signs in as the screen that sells stones finds it.</summary>
    MarketManager Open()
    {
        SignIn();
        // Only developers can ask the store to fail.
        if (!DeveloperTools.areThere) DeveloperTools.Start();
        new List<MarketItemLargeData> { new() { id = 1, name = "石 500個", productIdentifier = Product, price = 490, totalAmount = Amount } }.CreateTable();
        var market = new MarketManager();
        market.Initialize();
        return market;
    }

    void Answer(string button)
    {
        Wait(() => World.FindObject(button) != null);
        Frames(10);
        Host.Pointer.Tap(World.FindObject(button)!);
        Frames(3);
    }

    void AssertNoShield()
    {
        Frames(3);
        Assert.False(Root.shield.clearShield.isDisplaying || Root.shield.networkingShield.isDisplaying || Root.shield.loadingShield.isDisplaying);
    }
}
