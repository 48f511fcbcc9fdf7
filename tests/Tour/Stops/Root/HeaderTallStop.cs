using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Widgets;

namespace Tour.Stops.Root;

/// <summary>The bar on a screen of 4 to 3, with the longest title and the line that explains the screen.</summary>
public sealed class HeaderTallStop : PlayerStop
{
    public override string Name => "header-tall";

    public override (int Width, int Height) Size => (1024, 768);

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Root/List");
        Managers.Get<GeneralBackButton>().Setup(GeneralBackButton.BackButtonBackgroundType.Town, null);
        visitor.Wait(0.1f);
        visitor.Picture("town");
        var header = Managers.Get<GeneralHeader>();
        header.Setup("StoryEventScenarioScene", GeneralHeader.DisplayType.Description).ShowHeaderIcon(GeneralHeader.HeaderIconType.Arena).ShowHeaderTitle("イベントストーリー");
        header.ShowImmediately();
        visitor.Strip("line", 5, 0.7f, new Area(0, 690, 1024, 78));
        Managers.Get<HalvoShield>().networkingShield.Display();
        BaseScene.instance!.notificationManager.ShowNotification("フレンドから応援が届きました。お礼を言いにいきましょう！");
        visitor.Wait(0.6f);
    }
}
