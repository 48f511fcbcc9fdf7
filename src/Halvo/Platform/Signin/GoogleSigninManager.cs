using System;
using Engine;

namespace Halvo;

/// <summary>Lets the player sign in with a Google account. The phone's service answers by calling the methods below by their names.</summary>
public sealed class GoogleSigninManager : BaseScript
{
    const string PluginClassName = "com.ardun.halvo.googlesigninplugin.GoogleSigninPlugin";

    PhoneObject? plugin;
    string userId = "";
    string displayName = "";
    Action<bool, string, string>? onCompleteSignin;

    /// <param name="onCompleteSignin">Whether it has succeeded, the account's id and its name.</param>
    public void Signin(Action<bool, string, string> onCompleteSignin)
    {
        userId = displayName = "";
        this.onCompleteSignin = onCompleteSignin;
        plugin?.Dispose();
        plugin = Phone.Create(PluginClassName);
        plugin.Call("Init", Object.Name);
        plugin.Call("Signin");
    }

    public void SetUserId(string userId) => this.userId = userId;

    public void SetDisplayName(string displayName) => this.displayName = displayName;

    /// <summary>A success without an account is none.</summary>
    public void OnLoginSuccess()
    {
        if (userId == "") OnLoginFailed();
        else onCompleteSignin?.Invoke(true, userId, displayName);
    }

    public void OnLoginFailed() => onCompleteSignin?.Invoke(false, "", "");
}
