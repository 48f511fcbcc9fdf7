/*
 * Builds ready-made alerts and confirmations on the circle design and opens them at once. Each
 * method gives back the opened popup, so a caller can go on working with it. Alerts can be kept
 * single by a tag, while a confirmation is made anew at each call and reports its outcome through
 * a delegate.
 */
using Ardun.Practices.ServiceLocation;

namespace Halvo;

/// <summary>Popups that many screens need.</summary>
public static class PopupUtil
{
    /// <summary>Told whether the popup was closed with OK.</summary>
    public delegate void OnCloseConfirm(bool isOk);

    static GeneralPopupManager Popups => Managers.Get<GeneralPopupManager>();

    /// <summary>
    /// The empty tag skips the search for an open popup, so each call makes a new one.
    /// </summary>
    public static GeneralPopup ShowAlert(string title, string message) => ShowAlert("", title, message);

    /// <summary>An open popup with that tag is given again.</summary>
    public static GeneralPopup ShowAlert(string tag, string title, string message) => tag != "" && Popups.Find(tag) is { isClosing: false } open
        ? open
        : Popups.Create(tag, GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OnlyOk).Open();

    public static GeneralPopup ShowConfirm(string title, string message, OnCloseConfirm onClose)
    {
        // Shared by both handlers: only the OK button sets it, so closing in another way reports
        // false.
        var isOk = false;
        return Popups.Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(title).SetMessage(message).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .OnClickOkButton(() => isOk = true)
            .OnClose(() => onClose(isOk))
            .Open();
    }
}
