using System;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>While something must not be left, links only say so. The last word of any screen counts.</summary>
public sealed partial class HalvoSceneChanger
{
    bool isSceneChangeable = true;
    bool isWebPageChangeable = true;
    string changeDisableTitle = "";
    string changeDisableMessage = "";
    Action? onPopupOpened;
    Action? onPopupClosed;
    GeneralPopup? unchangeablePopup;

    public void SetChangeable(bool changeable, string title, string message, Action? onPopupOpened, Action? onPopupClosed) =>
        SetChangeable(changeable, changeable, title, message, onPopupOpened, onPopupClosed);

    public void SetChangeable(bool isSceneChangeable, bool isWebPageChangeable, string title, string message, Action? onPopupOpened, Action? onPopupClosed)
    {
        (this.isSceneChangeable, this.isWebPageChangeable) = (isSceneChangeable, isWebPageChangeable);
        (changeDisableTitle, changeDisableMessage) = (title, message);
        (this.onPopupOpened, this.onPopupClosed) = (onPopupOpened, onPopupClosed);
        if (!isSceneChangeable && !isWebPageChangeable || unchangeablePopup == null) return;
        if (!unchangeablePopup.IsGone()) unchangeablePopup.Close();
        unchangeablePopup = null;
    }

    void OpenUnchangeablePopup() =>
        unchangeablePopup = Managers.Get<GeneralPopupManager>().Create("", GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(changeDisableTitle == "" ? "ダウンロード中" : changeDisableTitle)
            .SetMessage(changeDisableMessage == "" ? "データのタウンロード中は\n移動できません。" : changeDisableMessage)
            .SetButtonSetting(GeneralPopupButtonSetting.OnlyOk)
            .OnOpen(() => onPopupOpened?.Invoke())
            .OnClose(() =>
            {
                unchangeablePopup = null;
                onPopupClosed?.Invoke();
            })
            .Open();
}
