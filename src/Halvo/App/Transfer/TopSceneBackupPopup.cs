using System;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Shows to which outside account this account is backed up, and backs it up.</summary>
public sealed class TopSceneBackupPopup : PopupCustomContentBase<GeneralPopup>
{
    const string resoucesPath = "Prefabs/PopupCustomContents/TopSceneBackupPopup";

    /// <summary>What is shown while there is no backup, and while there is one.</summary>
    [Layout] SceneObject[] googleRegisterdRoot = [];

    [Layout] SceneObject[] lineRegisterdRoot = [];
    [Layout] Image googleButton = null!;
    [Layout] Image lineButton = null!;

    UserTransfer.SnsType? registered;

    public static GeneralPopup Open(Action onClickCloseButton) =>
        TransferPopups.Open<TopSceneBackupPopup>(resoucesPath, "データのバックアップ", onClickCloseButton);

    public override void InitAsync(Action<bool> onComplete) => Services.Get<UserTransferService>().SnsTransferInfo().OnCompleted(call =>
    {
        // A failure has been reported already; then there is nothing to show.
        if (call.Success) Show(Registered(call.Result));
        onComplete(call.Success);
        if (!call.Success) popup.Close();
    });

    static UserTransfer.SnsType? Registered(SnsTransferInfoResponse answer)
    {
        foreach (var entry in answer.transferInfoList)
        {
            if (entry.snsType is not (UserTransfer.SnsType.Google or UserTransfer.SnsType.Line)) throw new ArgumentException($"Undefined SnsType: {entry.snsType}");
            if (entry.isRegistered) return entry.snsType;
        }
        return null;
    }

    /// <summary>There is only one backup: another account takes its place.</summary>
    void Show(UserTransfer.SnsType? snsType)
    {
        registered = snsType;
        Switch(googleRegisterdRoot, registered == UserTransfer.SnsType.Google);
        Switch(lineRegisterdRoot, registered == UserTransfer.SnsType.Line);
        TransferPopups.Tint(googleButton, FeatureSwitch.TransferGoogle);
        TransferPopups.Tint(lineButton, FeatureSwitch.TransferLine);
    }

    static void Switch(SceneObject[] roots, bool isRegistered)
    {
        roots[0].Active = !isRegistered;
        roots[1].Active = isRegistered;
    }

    [Layout]
    void OnClickGoogleButton()
    {
        if (FeatureSwitch.TransferGoogle.IsEnable()) UserTransferManager.RequestGoogleLogin((ok, token) => Save(ok, UserTransfer.SnsType.Google, token));
    }

    [Layout]
    void OnClickLineButton()
    {
        if (FeatureSwitch.TransferLine.IsEnable()) UserTransferManager.RequestLineLogin((ok, token) => Save(ok, UserTransfer.SnsType.Line, token));
    }

    void Save(bool isSignedIn, UserTransfer.SnsType snsType, string token)
    {
        if (!isSignedIn) return;
        UserTransferManager.SaveToken(snsType, token).OnCompleted(save =>
        {
            if (save.Success && !isDestroiedObject) Show(snsType);
        });
    }
}
