using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Characters;
using Tour.Stops.Home;

namespace Tour.Stops.Shop;

/// <summary>Through the shop: the keeper, stones for a price that is none, and stones into coins.</summary>
public sealed class ShopStop : Stop
{
    public override string Name => "shop";

    public override void Run(Visitor visitor)
    {
        visitor.GoHome();
        HalvoSceneChanger.Instance.ChangeScene<ShopTopScene>(null, null, null);
        visitor.Await<ShopTopScene>();
        visitor.WaitForScreen();
        visitor.Listen(static () => Visitor.Guide.isSpotlightDisplayed);
        visitor.Wait(1);
        visitor.Picture("lesson");
        visitor.Listen(static () => World.Find<ShopCommonScene>()!.serif.Object.Active);
        visitor.Wait(1);
        visitor.Picture("top");
        visitor.Tap("StoneDoor/DoorButton");
        visitor.Await<ShopStoneScene>();
        visitor.Tap("Age3Button");
        visitor.WaitUntil(() => World.Find<ShopUserAgeValificationPopup>() == null, "the age is known");
        visitor.WaitForLoading();
        visitor.Picture("stones");
        var before = MyUserData.Instance!.stoneHavingAmount;
        visitor.Tap("BuyButton");
        visitor.WaitUntil(() => World.Find<PhoneWindow>() != null, "the store");
        visitor.Wait(0.4f);
        visitor.Tap(Visitor.Find("YesButton")!);
        visitor.WaitUntil(() => Visitor.IsReady("ResultOkButton"), "the thanks");
        visitor.Wait(0.5f);
        visitor.Picture("bought");
        if (MyUserData.Instance!.stoneHavingAmount <= before) throw new TourException("no stones came");
        visitor.Tap("ResultOkButton");
        visitor.Tap(45, 603);
        visitor.Await<ShopTopScene>();
        visitor.Tap("CoinDoor/DoorButton");
        visitor.Await<ShopCoinScene>();
        visitor.WaitForScreen();
        visitor.WaitForLoading();
        visitor.Picture("coins");
        visitor.Tap("ExchangeButton");
        visitor.WaitForScreen();
        visitor.Picture("question");
        visitor.Tap("ExchangeOkButton");
        visitor.WaitUntil(() => Visitor.IsReady("ResultOkButton"), "the coins");
        visitor.Wait(0.5f);
    }
}
