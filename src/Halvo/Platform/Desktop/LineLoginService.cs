using System;
using Engine;

namespace Halvo;

public sealed class LineLoginService : IDisposable
{
    PhoneWindow? window;
    string listener = "";

    public void Init(string objectName, string channelId) => listener = objectName;

    public void LoginApp() => window = SigninWindow.Open("LINE", (id, _) =>
    {
        if (id != null) Messages.Send(listener, "SetUserId", id);
        Messages.Send(listener, id != null ? "LoginSuccess" : "LoginFailed");
    });

    public void LogoutApp()
    {
    }

    public void Dispose()
    {
        if (!window.IsGone()) window.Object.Destroy();
    }
}
