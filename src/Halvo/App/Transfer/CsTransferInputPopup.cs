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

    /// <param name="prefab">The content.</param>
    /// <param name="typed">What stands in the fields already.</param>
    /// <param name="onClickOkButton">Gets the two codes.</param>
    /// <param name="onClickCloseButton">The player has thought better of it.</param>
    public static GeneralPopup Open(CsTransferInputPopup prefab, (string PlayerId, string CsCode) typed, OnCompleteCsInput onClickOkButton, Action onClickCloseButton)
    {
        var isOk = false;
        var popup = Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle("引き継ぎコード入力")
            .SetCustomContent(prefab)
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel)
            .SetSize(new Vector2(760, 516));
        var content = (CsTransferInputPopup)popup.GetCustomContent()!;
        (content.playerIdInput.Text, content.csCodeInput.Text) = typed;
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
