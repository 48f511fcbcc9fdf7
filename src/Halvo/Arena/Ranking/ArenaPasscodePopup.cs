using System;
using System.Globalization;
using System.Linq;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Asks for the number of a friend's room.</summary>
public sealed class ArenaPasscodePopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] HalvoInputField inputField = null!;

    long Passcode => long.TryParse(inputField.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public static void Open(Action<long> onOk)
    {
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("パスコード入力").SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<ArenaPasscodePopup>()!, null!)
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel);
        var isOk = false;
        popup.OnClickOkButton(() => isOk = true).OnClose(() =>
        {
            if (isOk) onOk(((ArenaPasscodePopup)popup.GetCustomContent()!).Passcode);
        }).Open();
        popup.SetOkButtonInteractable(false);
    }

    [Layout] void OnInputValueChange() => popup.SetOkButtonInteractable(inputField.Text.Length > 0 && inputField.Text.All(char.IsAsciiDigit));
}
