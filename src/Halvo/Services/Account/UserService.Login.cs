using System.Collections;
using System.Globalization;
using Ardun;
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Halvo.Models.Data;

namespace Halvo.Models.Service;

/// <summary>The steps of signing up and in, with what each of them leaves on this device.</summary>
public sealed partial class UserService
{
    public UserService()
    {
        OnReceived<UserinfoResponse>(Api.Userinfo, (_, answer) =>
        {
            if (answer != null) MyUserData.Instance = answer;
        });
        OnReceived<PreSignupResponse>(Api.PreSignup, (_, answer) =>
        {
            if (answer is { isRegistered: true, token: { } token }) SaveToken(token);
        });
        OnReceived<MypageResponse>(Api.Mypage, (_, answer) =>
        {
            if (answer != null) ServiceLocator.Current.GetInstance<HalvoNotificationManager>().RegisterLocalNotification(answer.localPushSchedules, null);
        });
    }

    public enum CheckDeviceStatus { Registered = 0, NotRegistered = 1 }

    public Operation<CheckDeviceStatus> CheckDeviceImpl() => CheckDevice()
        .Select(call => call.Result.isRegisterable ? CheckDeviceStatus.NotRegistered : CheckDeviceStatus.Registered);

    /// <summary>Makes a new account and keeps its token.</summary>
    public Operation SignupImpl() => Signup().ContinueWith(call => SaveToken(call.Result.token));

    /// <summary>Opens a session. The player's state is loaded before this ends well.</summary>
    public Operation LoginImpl() => ScriptRunner.Run(LogIn());

    IEnumerator LogIn()
    {
        var login = Login();
        yield return login;
        if (login.Success)
        {
            if (MyUserData.Instance?.user is not { } user) yield break;
            GoogleAnalyticsManager.analytics.SetCustomDimension(1, user.id.ToString(CultureInfo.InvariantCulture));
            GoogleAnalyticsManager.analytics.SetCustomDimension(2, "release");
            yield break;
        }
        if (login.Exception is ServiceFailedException { Response.ErrorCode: (int)ErrorData.ErrorId.LoginUserNotFound }) TellThatAccountHasMoved();
        throw new AggregateException(login.Exception!);
    }

    static void TellThatAccountHasMoved()
    {
        PopupUtil.ShowAlert("通信エラー", "すでに別の端末へバックアップデータを移行済みです。アプリをアンインストールしてください。");
        var scenes = ServiceLocator.Current.GetInstance<SceneManager>();
        if (scenes.currentMainScene != typeof(TopScene)) scenes.ChangeScene<TopScene>(null, true);
    }
}
