using System;
using Engine;

namespace Halvo;

public sealed class GoogleSigninService : IDisposable
{
    PhoneWindow? window;
    string listener = "";

    public void Init(string objectName) => listener = objectName;

    public void Signin() => window = SigninWindow.Open("Google", (id, name) =>
    {
        if (id != null)
        {
            Messages.Send(listener, "SetUserId", id);
            Messages.Send(listener, "SetDisplayName", name!);
        }
        Messages.Send(listener, id != null ? "OnLoginSuccess" : "OnLoginFailed");
    });

    public void Dispose()
    {
        if (!window.IsGone()) window.Object.Destroy();
    }
}
