using Ardun;
using Ardun.Data;
using Ardun.ServiceModel;
using Halvo.Models.Data;
using Halvo.Models.Service;
using Halvo.Util;

namespace Halvo;

public sealed partial class BootManager
{
    /// <summary>Finds out again whether this device signs up or logs in.</summary>
    public void InvokeCheckLogin()
    {
        state = State.CheckLoginInvoked;
        checkLogin = CheckLogin();
    }

    /// <summary>Tells the player of a newer program. The boot goes on behind a notice that must be obeyed, and after one that may be.</summary>
    void CheckApplicationVersion(RequiredVersionResponse response)
    {
        Debug.Log("CheckVersionの処理を開始します");
        switch (ApplicationVersion.Compare(response))
        {
            case ApplicationVersion.Outcome.Unreadable:
                PopupUtil.ShowAlert("お知らせ", "バージョン情報の取得に失敗しました。");
                break;
            case ApplicationVersion.Outcome.MustUpdate:
                mustUpdate = true;
                PopupUtil.ShowAlertForApplicationUpdate(mustUpdate: true, null);
                break;
            case ApplicationVersion.Outcome.MayUpdate:
                isAskingPlayer = true;
                var current = run;
                PopupUtil.ShowAlertForApplicationUpdate(mustUpdate: false, _ =>
                {
                    if (current != run) return;
                    isAskingPlayer = false;
                    InvokeCheckLogin();
                });
                return;
        }
        InvokeCheckLogin();
    }

    static Operation<PreSignupResult> CheckLogin()
    {
        var source = new OperationCompletionSource<PreSignupResult>();
        if (!string.IsNullOrEmpty(ApplicationData.SessionData.GetOrDefault<string>("token")))
        {
            source.SetResult(PreSignupResult.ShouldInvokeSignIn);
            return source.Operation;
        }
        Debug.Log("Tokenが保存されていないため、PreSignup処理を行います");
        DeviceIdentifierUtil.GetDeviceIdentifier().OnCompleted(identifier =>
        {
            var text = identifier.Success ? ((Operation<string>)identifier).Result : "";
            Services.Get<UserService>().PreSignup(text).OnCompleted((Operation<PreSignupResponse> call) => Answer(call, source));
        });
        return source.Operation;
    }

    static void Answer(Operation<PreSignupResponse> call, OperationCompletionSource<PreSignupResult> source)
    {
        if (!call.Success)
        {
            Debug.Log("PreSignupの通信が失敗しました");
            source.SetException(call.Exception!);
            return;
        }
        var isRegistered = call.Result.isRegistered;
        Debug.Log(isRegistered ? "PreSignup処理の結果、既に登録済みのためSignin処理を呼びます" : "PreSignup処理の結果、Signup処理が許可されました");
        source.SetResult(isRegistered ? PreSignupResult.ShouldInvokeSignIn : PreSignupResult.ShouldInvokeSignUp);
    }
}
