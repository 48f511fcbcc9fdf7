using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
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

        var header = ServiceLocator.Current.GetInstance<GeneralHeader>();
        header.Setup(GeneralHeader.DisplayType.CoinAndStone).HideHeaderIcon().ShowHeaderTitle("ショップ").ShowImmediately();
        visitor.Wait(0.1f);
        visitor.Tap("stoneButton");
        visitor.WaitUntil(() => Visitor.Find("Content") != null, "the stones on offer");
        visitor.Wait(0.5f);
        visitor.Picture("offers");
        visitor.Tap(World.FindAll<GenericButton>().Find(button => button.text!.Contains("120個"))!.Object);
        visitor.WaitUntil(() => World.Find<PhoneWindow>() != null, "the store");
        visitor.Wait(0.4f);
    }
}
