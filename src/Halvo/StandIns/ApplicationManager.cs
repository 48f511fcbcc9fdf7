using Ardun.Data;
using Ardun.Util;
using Halvo.Models.Service;

namespace Halvo;

public static class ApplicationManager
{
    /// <summary>Puts what the servers ask of this device into the session data.</summary>
    public static void SetDeviceSessionData()
    {
        var session = ApplicationData.SessionData;
        session.Set("uuid", DeviceInfo.GetUuid());
        session.Set("os_type", 2);
        session.Set("device", "android");
        session.Set("app_version", 1002005);
        session.Set("token", UserService.LoadToken());
    }
}
