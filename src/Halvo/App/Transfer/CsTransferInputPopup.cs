using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Takes the two codes that move an account.</summary>
public sealed class CsTransferInputPopup : PopupCustomContentBase<GeneralPopup>
{
    /// <summary>A copied user code begins with it.</summary>
    const string CopiedPrefix = "player:";

    [Layout] HalvoInputField playerIdInput = null!;
    [Layout] HalvoInputField csCodeInput = null!;

    public delegate void OnCompleteCsInput(string userCode, string transferCode);

    public static GeneralPopup Open(CsTransferInputPopup prefab, OnCompleteCsInput onClickOkButton, Action onClickCloseButton)
    {
        var isOk = false;
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("引き継ぎコード入力")
            .SetCustomContent(prefab)
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .SetSize(new Vector2(760, 516));
        var content = (CsTransferInputPopup)popup.GetCustomContent()!;
        return popup
            .OnClickOkButton(() => isOk = true)
            .OnClose(() =>
            {
                if (isOk) onClickOkButton(content.GetCurrentPlayerId(), content.GetCurrentCsCode());
                else onClickCloseButton();
            })
            .Open();
    }

    public string GetCurrentPlayerId() => playerIdInput.Text;

    public string GetCurrentCsCode() => csCodeInput.Text;

    public override void InitAsync(Action<bool> onComplete)
    {
        base.InitAsync(onComplete);
        UpdateOkButton();
    }

    public override void OnOpen()
    {
        if (InputField.HasTouchKeyboard) return;
        playerIdInput.OnSubmit.Add(csCodeInput.Select);
        csCodeInput.OnSubmit.Add(popup.ConfirmByKey);
    }

    [Layout]
    void OnInputValueChange()
    {
        var text = playerIdInput.Text;
        if (text.Contains(CopiedPrefix, StringComparison.Ordinal)) playerIdInput.Text = text.Replace(CopiedPrefix, "", StringComparison.Ordinal);
        UpdateOkButton();
    }

    [Layout] void OnClickCancel() => popup.Close();

    void UpdateOkButton() => popup.SetOkButtonInteractable(playerIdInput.Text != "" && csCodeInput.Text != "");
}
