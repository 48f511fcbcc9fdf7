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
    [InlineData("YesButton", "500")]
    [InlineData("NoButton", "canceled")]
    [InlineData("OtherButton", "購入キャンセル True")]
    [InlineData(null, "ストーン購入不可 False")]
    public void EverySaleEndsOnce(string? button, string expected)
    {
        var market = Open();
        // Without an age the server refuses.
        if (button != null) Result(Services.Get<ShopService>().UpdateAgeAuth(Models.Data.Shop.AgeAuthType.EighteenOrMore));
        var told = new System.Collections.Generic.List<string>();
        PurchaseProcess.Purchase(market, Ardun.CancellationToken.None, MasterData.marketitems[0],
            (_, before, after, _) => told.Add($"{after - before}"), (title, _, isForceBack) => told.Add($"{title} {isForceBack}"), () => told.Add("canceled"));
        if (button != null) Answer(button);
        Wait(() => told.Count > 0);
        Frames(10);
        Assert.Equal([expected], told);
        AssertNoShield();
    }

    /// <summary>Signs in as the screen that sells stones finds it.</summary>
    MarketManager Open()
    {
        SignIn();
        new System.Collections.Generic.List<MarketItemLargeData> { new() { id = 1, name = "石 500個", productIdentifier = Product, price = 490 } }.CreateTable();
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
