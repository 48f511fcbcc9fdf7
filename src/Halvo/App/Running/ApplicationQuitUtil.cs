using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

public static class ApplicationQuitUtil
{
    /// <summary>Asks before the program ends.</summary>
    public static void ConfirmQuit()
    {
        var quits = false;
        Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("確認")
            .SetMessage("アプリケーションを終了しますか?")
            .SetOkButtonText("終了する")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => quits = true)
            .OnClose(() =>
            {
                if (quits) EngineHost.Current.Quit();
            })
            .Open();
    }
}
