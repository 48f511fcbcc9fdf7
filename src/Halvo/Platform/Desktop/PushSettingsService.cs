using Engine;

namespace Halvo;

public sealed class PushSettingsService
{
    const string EnabledKey = PlayerPrefsKey.PHONE_NOTIFICATIONS;

    /// <summary>The object that hears of everything pushed.</summary>
    internal static string Receiver { get; private set; } = "";

    public void setReceiverName(string objectName) => Receiver = objectName;

    public void setNotificationIcon(string iconName)
    {
    }

    public int getCurrentAppVersion() => 1;

    public bool getNotificationEnabled() => Preferences.GetInt(EnabledKey, 1) != 0;

    public void setNotificationEnabled(bool enabled)
    {
        Preferences.Set(EnabledKey, enabled ? 1 : 0);
        Preferences.Save();
    }

    public void checkGooglePlayServiceUpdate(string callbackName) => Messages.Send(Receiver, callbackName);
}
