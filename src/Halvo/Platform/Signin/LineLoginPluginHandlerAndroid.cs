using Engine;

namespace Halvo;

public sealed class LineLoginPluginHandlerAndroid : ILineLoginPluginHandler
{
    const string PluginClassName = "com.ardun.halvo.lineloginplugin.LineLoginPlugin";

    readonly PhoneObject lineLogin = Phone.Create(PluginClassName);

    public LineLoginPluginHandlerAndroid(string objectName, string channelId) => lineLogin.Call("Init", objectName, channelId);

    public void Login() => lineLogin.Call("LoginApp");

    public void Logout() => lineLogin.Call("LogoutApp");
}
