using System;
using Ardun.Practices.ServiceLocation;

namespace Halvo;

public static class PopupUtil
{
    public static GeneralPopup ShowAlert(string title, string message) => ServiceLocator.Current.GetInstance<GeneralPopupManager>()
        .Create(GeneralPopupManager.PopupDesign.Circle)
        .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();

    public static GeneralPopup ShowConfirm(string title, string message, Action<bool> onClose)
    {
        var isOk = false;
        return ServiceLocator.Current.GetInstance<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => isOk = true).OnClose(() => onClose(isOk)).Open();
    }

    public static GeneralPopup ShowAlertForApplicationUpdate(bool mustUpdate, Action<bool>? onClose) => mustUpdate
        ? ApplicationUpdatePopup.Open(onClose)
        : ShowAlert("お知らせ", $"新しいバージョンのOskel Citadelが公開されています。\n{Const.storeName}で更新できます。").OnClose(() => onClose?.Invoke(true));
}
