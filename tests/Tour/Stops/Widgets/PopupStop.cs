using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo;

namespace Tour.Stops.Widgets;

/// <summary>The dialog of the game with all its kinds of contents, each opened as a screen opens it.</summary>
public sealed class PopupStop : WidgetStop
{
    public override string Name => "popup";

    static GeneralPopupManager Popups => ServiceLocator.Current.GetInstance<GeneralPopupManager>();

    protected override void Show(Visitor visitor)
    {
        visitor.Show("Widgets/PopupGround");
        Notice(GeneralPopupManager.PopupDesign.CircleBlack).AddMessageSpace(12)
            .AddMessage("この操作は取り消せません", GeneralPopupMessageSetting.Alert).SetButtonSetting(GeneralPopupButtonSetting.OkAndTopRightClose);
        Take(visitor, "black");
        Notice().SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).AddMessageSpace(12)
            .AddMessage("ギアは強化されています\n素材にすると元に戻せません", GeneralPopupMessageSetting.Alert);
        Take(visitor, "alert");

        Notice().SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).SetOkButtonText("参加する").SetCancelButtonText("やめる").Open();
        visitor.Strip("opening", 9, 1 / 30f, new Area(200, 130, 736, 400));
        visitor.Wait(0.5f);
    }

    static GeneralPopup Notice(GeneralPopupManager.PopupDesign design = GeneralPopupManager.PopupDesign.Circle) =>
        Popups.Create(design).SetTitle("抗争に参加").SetMessage("三番街の抗争に参加します。\n気合を 3 使いますが、よろしいですか？");

    static void Take(Visitor visitor, string name)
    {
        var popup = Popups.tailPopup!.Open();
        visitor.Wait(0.6f);
        visitor.Picture(name);
        popup.Close();
        visitor.WaitUntil(() => Popups.popupCount == 0, "the popup closes");
    }
}
