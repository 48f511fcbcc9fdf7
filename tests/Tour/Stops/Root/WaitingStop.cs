using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;
using Tour.Stops.Widgets;

namespace Tour.Stops.Root;

/// <summary>All that says "please wait": both shields, the tips before a battle, the alert for a bad connection; and a toast.</summary>
public sealed class WaitingStop : PlayerStop
{
    public override string Name => "waiting";

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Root/List");
        var root = BaseScene.instance!;
        var shields = Managers.Get<HalvoShield>();

        shields.networkingShield.Display();
        root.ShowBadNetworkNotification();
        root.notificationManager.ShowNotification("抗争が始まります！");
        visitor.Wait(0.1f);
        visitor.Strip("toast", 5, 1 / 15f, new Area(600, 440, 536, 160));
        visitor.Wait(0.5f);
        visitor.Picture("network");
        shields.networkingShield.Hide();
        root.popupManager.Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("エラー").SetMessage("ここでは、始められませんでした。").SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();
        visitor.Wait(1);
        visitor.Picture("message");
        visitor.Tap("OkButton");
        visitor.Wait(1);
        root.HideBadNetworkNotification();

        visitor.Wait(3);
        shields.loadingShield.Display(useTip: true);
        visitor.WaitUntil(() => Visitor.Find("withImage") != null, "the tip's picture");
        visitor.Wait(0.5f);
        visitor.Picture("tip");
        shields.loadingShield.Hide();

        shields.loadingShield.Display(useTip: false);
        visitor.Wait(0.9f);
    }
}
