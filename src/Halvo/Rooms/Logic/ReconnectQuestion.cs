using System;

namespace Halvo;

/// <summary>A room without a line to the server: again, or out of it.</summary>
public static class ReconnectQuestion
{
    public static void AskToReconnect(this GeneralPopupManager popups, Action onRetry, Action onLeave) =>
        popups.Create(GeneralPopupManager.PopupDesign.Circle).SetTitle("エラー").SetMessage("ソケット接続に失敗しました。")
            .SetButtonSetting(GeneralPopupButtonSetting.OkAndCancel).SetOkButtonText("リトライ").SetCancelButtonText("キャンセル").SetBackKeyDisable(true)
            .OnClickOkButton(onRetry).OnClickCancelButton(onLeave).Open();
}
