using System;
using System.Collections.Generic;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>Ties the account to one elsewhere, so that it can be taken over on another device.</summary>
public sealed class SettingBackupScene : SettingPage
{
    /// <summary>Not tied, tied.</summary>
    [Layout] List<SceneObject> googleRegisterdRoot = [];

    [Layout] List<SceneObject> lineRegisterdRoot = [];
    [Layout] ButtonBase googleButton = null!;
    [Layout] ButtonBase lineButton = null!;

    public override void InitAsync(Action onComplete)
    {
        var wait = new ShieldObject(ShieldObject.Type.Clear);
        Services.Get<UserTransferService>().SnsTransferInfo(ct).OnCompleted(call =>
        {
            wait.Dispose();
            if (call.Success)
            {
                bool Has(UserTransfer.SnsType type) => call.Result.transferInfoList.FindLast(info => info.snsType == type)?.isRegistered == true;
                Show(Has(UserTransfer.SnsType.Google), Has(UserTransfer.SnsType.Line));
            }
            base.InitAsync(onComplete);
            if (call.Success) return;
            // The menu stays, and with it its way back.
            GiveBackBars();
            sceneManager.CancelLoading();
        });
    }

    [Layout]
    void OnClickGoogleButton() => UserTransferManager.RequestGoogleLogin((success, token) => Save(success, UserTransfer.SnsType.Google, token));

    [Layout]
    void OnClickLineButton() => UserTransferManager.RequestLineLogin((success, token) => Save(success, UserTransfer.SnsType.Line, token));

    void Save(bool isSignedIn, UserTransfer.SnsType type, string? token)
    {
        if (!isSignedIn || token == null) return;
        // An account is tied to one place at a time.
        UserTransferManager.SaveToken(type, token).OnCompleted(saving =>
        {
            if (saving.Success && !this.IsGone()) Show(type == UserTransfer.SnsType.Google, type == UserTransfer.SnsType.Line);
        });
    }

    void Show(bool isGoogleRegistered, bool isLineRegistered)
    {
        googleRegisterdRoot[0].Active = !isGoogleRegistered;
        googleRegisterdRoot[1].Active = isGoogleRegistered;
        lineRegisterdRoot[0].Active = !isLineRegistered;
        lineRegisterdRoot[1].Active = isLineRegistered;
        googleButton.SetInteractable(FeatureSwitch.TransferGoogle.IsEnable());
        lineButton.SetInteractable(FeatureSwitch.TransferLine.IsEnable());
    }
}
