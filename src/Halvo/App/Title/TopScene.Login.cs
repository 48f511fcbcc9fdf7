using System;
using System.Collections;
using Ardun.ServiceModel;
using Engine;
using Halvo.Models;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Net;

namespace Halvo;

public sealed partial class TopScene
{
    Routine? login;

    static UserService Users => Services.Get<UserService>();

    /// <summary>The tap to start.</summary>
    public void OnClickStartButton()
    {
        SoundData.Play(SoundData.ButtonSe.TapToStart);
        StopLogin();
        isStartButtonClicked = true;
        login = StartRoutine(SignIn());
    }

    /// <summary>After an account has been taken over, a login that still runs means nothing any more.</summary>
    public void ResetLoginStatus() => StopLogin();

    void StopLogin()
    {
        login?.Stop();
        login = null;
        isStartButtonClicked = false;
    }

    /// <summary>One shield from the tap to its outcome; every outcome but success leads back to the waiting title.</summary>
    IEnumerator SignIn()
    {
        using var wait = new ShieldObject(ShieldObject.Type.Network);
        yield return WaitForBoot(wait);
        if (bootManager.failed || bootManager.mustUpdate)
        {
            EndLogin(wait);
            TellWhyBootFailed();
            yield break;
        }
        ForgetMaintenance();
        if (bootManager.preSignupResult == BootManager.PreSignupResult.ShouldInvokeSignUp) yield return SignUp(wait);
        else yield return LogIn(wait);
    }

    /// <summary>A boot that has failed gets another chance, also one for which the program was too old. While a notice waits for the player there is no shield.</summary>
    IEnumerator WaitForBoot(ShieldObject wait)
    {
        if (bootManager.failed || bootManager.mustUpdate) bootManager.Reset();
        while (!bootManager.IsReached(BootManager.State.CheckLoginFinished) && !bootManager.failed)
        {
            var type = bootManager.isAskingPlayer ? ShieldObject.Type.None : ShieldObject.Type.Network;
            if (wait.isEnabled != (type != ShieldObject.Type.None)) wait.Enable(type);
            yield return null;
        }
    }

    public void TellWhyBootFailed()
    {
        // The boot has just said that the program is too old.
        if (bootManager.mustUpdate) return;
        if (maintenanceData != null) ShowMaintenancePopup(maintenanceData);
        else if (bootManager.isInMaintenance) MaintenanceNotice.Open(this);
        else PopupUtil.ShowAlert("エラー", "不明なエラーが発生しました。しばらく待ってリトライしてください。");
    }

    IEnumerator SignUp(ShieldObject wait)
    {
        while (bootManager.isStoring) yield return null;
        DeleteAndResaveData(keepSessionData: true);
        var signup = Users.SignupImpl();
        yield return signup;
        // From now on this device has an account: the next tap logs in, whatever becomes of the terms.
        if (signup.Success) bootManager.InvokeCheckLogin();
        EndLogin(wait);
        if (signup.Success) OpenConfirmAgreementWindow();
    }

    IEnumerator LogIn(ShieldObject wait)
    {
        var call = Users.LoginImpl();
        yield return call;
        if (!call.Success)
        {
            yield return OnLoginFailed(call.Exception!, wait);
            yield break;
        }
        if (MyUserData.Instance?.user is { } user)
        {
            BaseScene.instance!.tapEffectManager.SetFactionId(user.factionId);
            if (!TutorialUtil.GetIsCleared(TutorialUtil.ShownMovie))
            {
                wait.Dispose();
                TutorialUtil.Resume();
                yield break;
            }
        }
        BeginDownload();
    }

    IEnumerator OnLoginFailed(Exception exception, ShieldObject wait)
    {
        EndLogin(wait);
        if (exception is MaintenanceException) yield break;
        if (IsTermsMissing(exception))
        {
            OpenConfirmAgreementWindow();
            yield break;
        }
        while (!bootManager.isMasterDataLoaded) yield return null;
        var message = (ErrorData.GetFromException(exception) ?? ErrorData.CreateUnknownError(0)).message;
        PopupUtil.ShowAlert("エラー", message);
        Debug.Log($"エラー: {message}");
    }

    static bool IsTermsMissing(Exception exception) =>
        exception is ServiceFailedException { Response.ErrorCode: (int)ErrorData.ErrorId.TermOfService };

    void EndLogin(ShieldObject wait)
    {
        isStartButtonClicked = false;
        wait.Dispose();
        titleAnimation.Play(TitleAnimation.Loop);
    }

    static void DeleteAndResaveData(bool keepSessionData) => UserService.DeleteUserData(keepUuid: true, keepSubdomain: true, keepSessionData);
}
