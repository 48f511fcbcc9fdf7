using System;

namespace Halvo;

/// <summary>Lets the player sign in with a LINE account. The phone's service answers by calling the methods below by their names.</summary>
public sealed class LineLoginManager : BaseScript
{
    ILineLoginPluginHandler? handler;
    string userId = "";
    Action<bool, string>? onComplete;

    /// <param name="onComplete">Whether it has succeeded, and the account's id.</param>
    public void Login(Action<bool, string> onComplete)
    {
        Debug.Log("【LineLoginManager】 Login");
        // An account from before must never be taken for the new one.
        userId = "";
        this.onComplete = onComplete;
        handler = new LineLoginPluginHandlerAndroid(Object.Name, Config.LINE_CHANNGEL_ID);
        handler.Login();
    }

    public void SetUserId(string userId) => this.userId = userId;

    public void SetToken(string token)
    {
    }

    public void LoginSuccess(string message)
    {
        Debug.Log("【LineLoginManager】 LoginSucess");
        Finish(userId != "");
    }

    public void LoginFailed(string error)
    {
        Debug.Log("【LineLoginManager】 LoginFailed");
        Finish(false);
    }

    void Finish(bool success)
    {
        var complete = onComplete;
        onComplete = null;
        complete?.Invoke(success, success ? userId : "");
        handler?.Logout();
    }
}
