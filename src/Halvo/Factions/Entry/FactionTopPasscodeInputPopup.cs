using System;
using System.Globalization;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Five boxes and ten large keys. A digit too many takes the place of the last one.</summary>
public sealed class FactionTopPasscodeInputPopup : PopupCustomContentBase<GeneralPopup>
{
    [Layout] Image[] boxes = [];
    [Layout] Text[] digits = [];
    [Layout] Sprite boxSprite = null!;
    [Layout] Sprite nextBoxSprite = null!;

    string _passcode = "";

    public static void Open(Action<long> onOk)
    {
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("パスコードを入力")
            .SetCustomContent(GeneralPopupManager.GetCustomContentPrefab<FactionTopPasscodeInputPopup>(), "")
            .SetSize(new(720, 470)).SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel);
        var isOk = false;
        popup.OnClickOkButton(() => isOk = true).OnClose(() =>
        {
            if (isOk) onOk(long.Parse(((FactionTopPasscodeInputPopup)popup.GetCustomContent()!)._passcode, CultureInfo.InvariantCulture));
        }).Open();
        popup.SetOkButtonInteractable(false);
    }

    public override void InitWithParam(object popupParam) => Show();

    [Layout]
    void OnClickDigit(string digit)
    {
        _passcode = (_passcode.Length >= boxes.Length ? _passcode[..^1] : _passcode) + digit;
        Show();
    }

    [Layout]
    void ClearPasscode()
    {
        _passcode = "";
        Show();
    }

    void Show()
    {
        for (var i = 0; i < boxes.Length; i++)
        {
            boxes[i].Sprite = i == _passcode.Length ? nextBoxSprite : boxSprite;
            digits[i].Value = i < _passcode.Length ? _passcode[i].ToString() : "";
        }
        popup.SetOkButtonInteractable(_passcode.Length == boxes.Length);
    }
}
