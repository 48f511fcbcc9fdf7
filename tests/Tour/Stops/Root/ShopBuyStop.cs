using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.App;

namespace Tour.Stops.Root;

/// <summary>A new player buys stones: the bar, the store's window, the real server, and the thanks.</summary>
public sealed class ShopBuyStop : Stop
{
    public override string Name => "shop-window-buy";

    public override void Run(Visitor visitor)
    {
        visitor.SignUp();
        visitor.Wait(0.5f);
        var before = MyUserData.Instance!.stoneHavingAmount;
        var header = Managers.Get<GeneralHeader>();
        header.Setup(GeneralHeader.DisplayType.CoinAndStone).HideHeaderIcon().ShowHeaderTitle("ショップ").ShowImmediately();
        visitor.Wait(0.1f);
        visitor.Tap("stoneButton");
        visitor.Tap("Age3Button");
        visitor.Tap("BuyButton");
        // The store's window lies above the shield that waits for it.
        visitor.WaitUntil(() => World.Find<PhoneWindow>() != null, "the store");
        visitor.Wait(0.4f);
        visitor.Tap(Visitor.Find("YesButton")!);
        visitor.WaitUntil(() => MyUserData.Instance!.stoneHavingAmount > before, "the stones");
        visitor.WaitUntil(() => Visitor.IsReady("ResultOkButton"), "the thanks");
        visitor.Wait(0.5f);
    }
}
