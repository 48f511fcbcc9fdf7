using System;
using System.Collections;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>Takes over an account that was backed up elsewhere.</summary>
public sealed class TopSceneTransferPopup : PopupCustomContentBase<GeneralPopup>
{
    const string resoucesPath = "Prefabs/PopupCustomContents/TopSceneTransferPopup";

    [Layout] Image googleButton = null!;
    [Layout] Image lineButton = null!;
    [Layout] SceneObject codeTransfer = null!;
    [Layout] CsTransferInputPopup csInputPrefab = null!;

    public static GeneralPopup Open(Action onClickCloseButton) =>
        TransferPopups.Open<TopSceneTransferPopup>(resoucesPath, "引き継ぎ・その他", onClickCloseButton);

    protected override void Init()
    {
        base.Init();
        TransferPopups.Tint(googleButton, FeatureSwitch.TransferGoogle);
        TransferPopups.Tint(lineButton, FeatureSwitch.TransferLine);
        googleButton.Touchable = FeatureSwitch.TransferGoogle.IsEnable();
        lineButton.Touchable = FeatureSwitch.TransferLine.IsEnable();
        codeTransfer.Active = FeatureSwitch.CodeTransfer.IsEnable();
    }

    [Layout]
    void OnClickGoogleButton()
    {
        if (FeatureSwitch.TransferGoogle.IsEnable()) UserTransferManager.RequestGoogleLogin((ok, token) => Transfer(ok, UserTransfer.SnsType.Google, token));
    }

    [Layout]
    void OnClickLineButton()
    {
        if (FeatureSwitch.TransferLine.IsEnable()) UserTransferManager.RequestLineLogin((ok, token) => Transfer(ok, UserTransfer.SnsType.Line, token));
    }

    void Transfer(bool isSignedIn, UserTransfer.SnsType snsType, string token)
    {
        if (!isSignedIn) return;
        if (isDestroiedObject)
        {
            PopupUtil.ShowAlert("確認", "引き継ぎ設定中に画面遷移したので、引き継ぎ処理がキャンセルされました。").SetOkButtonText("OK");
            return;
        }
        UserTransferManager.Transfer(snsType, token).OnCompleted(transfer =>
        {
            if (transfer.Success) OnTransferCompleted(snsType);
        });
    }

    void OnTransferCompleted(UserTransfer.SnsType snsType)
    {
        BaseScene.instance!.bootManager!.Reset();
        sceneManager.GetActiveScene<TopScene>()?.ResetLoginStatus();
        CloseAndTell($"[{snsType.ToDisplayString()}]に紐づいたデータを引き継ぎました。");
    }

    void CloseAndTell(string message)
    {
        popup.OnClose(() => PopupUtil.ShowAlert("データ引き継ぎ完了", message).SetOkButtonText("OK"));
        popup.Close();
    }

    [Layout]
    void OnClickCsTransferButton()
    {
        popup.Hide();
        AskForCodes("", "");
    }

    void AskForCodes(string userCode, string transferCode) => CsTransferInputPopup.Open(csInputPrefab, (userCode, transferCode), TransferByCode, popup.Show);

    void TransferByCode(string userCode, string transferCode) =>
        UserTransferManager.Transfer(userCode, transferCode).OnCompleted(transfer =>
        {
            if (transfer.Success && transfer.Result.isSuccess) CloseAndTell("データを引き継ぎました。");
            else ScriptRunner.Run(AskAgain(userCode, transferCode));
        });

    /// <summary>Once he has read what was wrong, he corrects what he has typed.</summary>
    IEnumerator AskAgain(string userCode, string transferCode)
    {
        while (!isDestroiedObject && Managers.Get<GeneralPopupManager>().tailPopup != popup) yield return null;
        if (!isDestroiedObject) AskForCodes(userCode, transferCode);
    }
}
