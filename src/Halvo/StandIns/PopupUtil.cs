using Ardun.Practices.ServiceLocation;

namespace Halvo;

public static class PopupUtil
{
    public static GeneralPopup ShowAlert(string title, string message) => ServiceLocator.Current.GetInstance<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();
}
