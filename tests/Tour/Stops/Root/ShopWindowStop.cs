using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Root;

/// <summary>The windows that stand for what a phone would ask: the store, and the sign-in to an outside account.</summary>
public sealed class ShopWindowStop : PlayerStop
{
    public override string Name => "shop-window";

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Root/List");
        var root = BaseScene.instance!;
        root.googleSigninManager.Signin((_, _, _) => { });
        visitor.Wait(0.4f);
        visitor.Tap("input");
        visitor.Type("ren");
        visitor.Picture("signin");
        visitor.Tap("NoButton");
        visitor.Wait(0.3f);

        var market = new MarketManager();
        market.Initialize();
        market.Purchase(MasterData.marketitems[0].productIdentifier);
        visitor.WaitUntil(() => World.Find<PhoneWindow>() != null, "the store");
        visitor.Wait(0.4f);
    }
}
