using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Halvo.Models.Data;
using Tour.Stops.Widgets;

namespace Tour.Stops.Root;

/// <summary>The bar at the top with each of its right ends, as it slides in and while it explains a screen.</summary>
public sealed class HeaderStop : PlayerStop
{
    public override string Name => "header";

    protected override void Show(Visitor visitor)
    {
        var header = Managers.Get<GeneralHeader>();
        var back = Managers.Get<GeneralBackButton>();
        visitor.Show("Root/List");
        var emblem = FactionData.LoadFactionEmblemAsync(null, 1, FactionData.FactionEmblemType.Size110x110);
        visitor.WaitUntil(() => emblem.IsCompleted, "the emblem");

        header.Setup("", GeneralHeader.DisplayType.Description).HideHeaderIcon().ShowHeaderTitle("マイページ").HideHeaderBackButton();
        header.Show();
        visitor.Strip("show", 6, 1 / 30f, new Area(0, 540, 400, 100));

        header.Setup(1250, 42, isUpdate: true, showBackButton: true).ShowHeaderIcon(GeneralHeader.HeaderIconType.Faction).ShowHeaderTitle("連合");
        header.ShowImmediately();
        visitor.Wait(0.4f);
        visitor.Picture("merit");

        back.Setup(GeneralBackButton.BackButtonBackgroundType.None, null);
        header.Setup("", GeneralHeader.DisplayType.Drink).ShowHeaderIcon(GeneralHeader.HeaderIconType.Cafe).ShowHeaderTitle("喫茶ひぐれ");
        header.SetupHeaderNameButton(() => { }, "常連");
        header.ShowImmediately();
        visitor.Wait(0.1f);
        visitor.Picture("drink");

        header.Setup("", GeneralHeader.DisplayType.CoinAndStone).ShowHeaderIcon(GeneralHeader.HeaderIconType.Cafe);
        header.SetupHeaderNameButton(() => { });
        header.ShowHeaderTitle("五色横丁のながい名前さん").ShowImmediately();
        visitor.Wait(0.1f);
        visitor.Picture("long-name");

        header.Setup("", GeneralHeader.DisplayType.CoinAndStone).HideHeaderIcon().ShowHeaderTitle("スキル");
        header.ShowImmediately();
        visitor.Wait(0.5f);
        Player.stoneHavingAmount += 500;
        header.SetupCoinAndStone();
        visitor.Strip("bought", 5, 0.1f, new Area(900, 580, 236, 60));
    }
}
