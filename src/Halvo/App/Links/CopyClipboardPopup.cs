using System;
using System.Numerics;
using Ardun.Practices.ServiceLocation;
using Engine;

namespace Halvo;

/// <summary>Confirms that a short code lies on the clipboard, and offers the chat to paste it into.</summary>
public sealed class CopyClipboardPopup : PopupCustomContentBase<GeneralPopup>
{
    const string Title = "コピー完了";
    const string Copied = "クリップボードにコピーしました。\n";

    static readonly string resoucesPath = "Prefabs/PopupCustomContents/CopyClipboardPopup";

    [Layout] Text message = null!;

    Param? param;

    public enum CopyClipboardType { UserCode = 0, TeamId = 1, SpotId = 2, Password = 3 }

    public static GeneralPopup Open(CopyClipboardType copyType, Action? onClickSnsButton = null, Action? onCloseSnsWindow = null)
    {
        if (copyType == CopyClipboardType.Password) return PopupUtil.ShowAlert(Title, Copied + "チャットなどに貼り付けることができます。");
        var place = copyType switch
        {
            CopyClipboardType.UserCode => "プロフィール",
            CopyClipboardType.TeamId => "チーム",
            CopyClipboardType.SpotId => "拠点",
            _ => null,
        };
        var text = place == null ? "" : $"{Copied}チャットに投稿すると\n{place}へのショートカットが作成できます。";
        return Managers.Get<GeneralPopupManager>().Create(GeneralPopupManager.PopupDesign.Circle)
            .SetTitle(Title)
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndTopRightClose)
            .SetSize(new Vector2(720, 420))
            .SetCustomContent(Assets.Load<CopyClipboardPopup>(resoucesPath), new Param(text, null, onClickSnsButton, onCloseSnsWindow))
            .Open();
    }

    public override void InitWithParam(object popupParam)
    {
        param = popupParam as Param;
        message.Value = param?.message ?? "";
    }

    [Layout] void OnClickSnsButton() => OpenSns(param?.snsType ?? SNSType.FactionChat);

    /// <summary>What was copied from lies in front of the chat and goes. One that is open already needs no more.</summary>
    void OpenSns(SNSType snsType)
    {
        popup.Close();
        sceneManager.GetActiveScene<FactionMapSpotWindow>()?.TryClose();
        sceneManager.GetActiveScene<GeneralUserProfilePopupScene>()?.Close();
        sceneManager.GetActiveScene<GeneralTeamProfilePopupScene>()?.Close();
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        if (sceneManager.IsActive<SNSWindow>())
        {
            wait.Dispose();
            return;
        }
        param?.onClickSnsButton?.Invoke();
        SNSWindow.Open(new SNSWindowParam(snsType, param?.onCloseSnsWindow, true, true, null, true, "", ""), wait.Dispose);
    }

    public sealed record Param(string message, SNSType? snsType, Action? onClickSnsButton, Action? onCloseSnsWindow);
}
