/*
 * Logs the player in as a coroutine and passes his id to analytics. A failed login ends in an
 * exception; if the server does not know the user, he is first told that his account has moved.
 */
using Ardun.Practices.ServiceLocation;
using Ardun.ServiceModel;
using Ardun;
using Halvo.Models.Data;
using Halvo.Models.Service;
using System.Collections;
using System.Globalization;

namespace Halvo;

public static class SignIn
{
    /// <summary>Opens a session. The player's state is loaded before this ends well.</summary>
    public static Operation LoginImpl(this UserService users) => ScriptRunner.Run(LogIn(users));

    static IEnumerator LogIn(UserService users)
    {
        var login = users.Login();
        yield return login;
        if (login.Success)
        {
            // Without a loaded user there is nothing to report, and the login still ends normally.
            if (MyUserData.Instance?.user is not { } user) yield break;
            GoogleAnalyticsManager.analytics.SetCustomDimension(1, user.id.ToString(CultureInfo.InvariantCulture));
            GoogleAnalyticsManager.analytics.SetCustomDimension(2, "release");
            yield break;
        }
        if (login.Exception is ServiceFailedException { Response.ErrorCode: (int)ErrorData.ErrorId.LoginUserNotFound }) TellThatAccountHasMoved();
        // Thrown after the alert too, so that this login does not end like a good one.
        throw new AggregateException(login.Exception!);
    }

    static void TellThatAccountHasMoved()
    {
        PopupUtil.ShowAlert("通信エラー", "すでに別の端末へバックアップデータを移行済みです。アプリをアンインストールしてください。");
        var scenes = Managers.Get<SceneManager>();
        // From another scene the player is led to the top; there already, it is not loaded again.
        if (scenes.currentMainScene != typeof(TopScene)) scenes.ChangeScene<TopScene>(null, true);
    }
}
