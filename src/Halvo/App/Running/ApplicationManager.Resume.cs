using System;
using Ardun.Data;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Ardun.Util;
using Halvo.Models.Data;
using Halvo.Models.Service;

namespace Halvo;

/// <summary>After a pause the game asks whether its data is still the server's, and goes back to the title if it is not.</summary>
public sealed partial class ApplicationManager
{
    static readonly TimeSpan LongPause = TimeSpan.FromSeconds(30);

    DateTime suspendTime;
    bool isLoadingShieldShown;
    CancellationToken? apiToken;
    GeneralPopup? suspendPopup;

    public enum VerisonErrorReason { None = 0, ClientData = 1, Assetbundle = 2, TutorialAssetbundle = 3, RequiredVersion = 4, Internal = 5 }

    public static void CheckVersions(int clientDataVersion, int assetbundleVersion, RequiredVersionResponse response, Action<bool, VerisonErrorReason> onComplete)
    {
        Debug.LogFormat("ClientDataVersion Client:{0} Server{1}", clientDataVersion, response.clientDataVersion);
        Debug.LogFormat("AssetbundleVersion Client:{0} Server{1}", assetbundleVersion, response.assetbundleVersion);
        var reason = clientDataVersion != response.clientDataVersion ? VerisonErrorReason.ClientData
            : assetbundleVersion != response.assetbundleVersion ? VerisonErrorReason.Assetbundle
            : ApplicationVersion.Compare(response) switch
            {
                ApplicationVersion.Outcome.Unreadable => VerisonErrorReason.Internal,
                ApplicationVersion.Outcome.MustUpdate => VerisonErrorReason.RequiredVersion,
                _ => VerisonErrorReason.None,
            };
        onComplete(reason == VerisonErrorReason.None, reason);
    }

    public void OnSuspend(bool suspendStatus)
    {
        SetPaused(suspendStatus);
        if (suspendStatus) Suspend();
        else Resume();
    }

    void Suspend()
    {
        if (apiToken != null)
        {
            apiToken.Cancel();
            apiToken = null;
            HideLoadingShield();
        }
        suspendPopup?.Close();
        suspendPopup = null;
        suspendTime = DateTimeUtil.Now;
        BattleScene.instance?.OnSuspend();
    }

    void Resume()
    {
        var session = ApplicationData.SessionData;
        // The title screen starts the boot anew by itself.
        if (Scenes.IsActive<TopScene>() || !session.ContainsKey("client_data_version")) return;
        if (DateTimeUtil.Now - suspendTime > LongPause && !isLoadingShieldShown)
        {
            isLoadingShieldShown = true;
            Shields?.loadingShield.Display(useTip: false);
        }
        if (apiToken != null) return;
        // The answer overwrites them.
        var clientDataVersion = session.Get<int>("client_data_version");
        var assetbundleVersion = session.Get<int>("assetbundle_data_version");
        var token = apiToken = new CancellationToken();
        Services.Get<RootService>().RequiredVersion(token).OnCompleted((Ardun.Operation<RequiredVersionResponse> request) =>
        {
            if (apiToken != token) return;
            apiToken = null;
            if (request.Success) CheckVersions(clientDataVersion, assetbundleVersion, request.Result, OnChecked);
            else OnChecked(false, VerisonErrorReason.Internal);
        });
    }

    void OnChecked(bool isCurrent, VerisonErrorReason reason)
    {
        if (isCurrent) HideLoadingShield();
        else CheckVersionsFail(reason);
    }

    void CheckVersionsFail(VerisonErrorReason errorReason)
    {
        Managers.Find<GeneralPopupManager>()?.CloseAll();
        if (isLoadingShieldShown)
        {
            Scenes.CancelLoading(() =>
            {
                Scenes.AddOnFinishChangeScene(SuspendFinishChangeTopScene);
                Scenes.ChangeScene<TopScene>();
                if (!Scenes.isChanging) SuspendFinishChangeTopScene();
            });
        }
        else if (errorReason == VerisonErrorReason.RequiredVersion)
        {
            suspendPopup = PopupUtil.ShowAlertForApplicationUpdate(mustUpdate: false, _ => ReturnToTop());
        }
        else
        {
            suspendPopup = PopupUtil.ShowAlert("データ更新", "データ更新があったため、TOPに戻ります").OnClose(ReturnToTop);
        }
    }

    void ReturnToTop()
    {
        suspendPopup = null;
        Scenes.CancelLoading(() => Scenes.ChangeScene<TopScene>());
    }

    void SuspendFinishChangeTopScene()
    {
        Scenes.RemoveOnFinishChangeScene(SuspendFinishChangeTopScene);
        HideLoadingShield();
    }

    void HideLoadingShield()
    {
        if (!isLoadingShieldShown) return;
        isLoadingShieldShown = false;
        Shields?.loadingShield.Hide();
    }
}
