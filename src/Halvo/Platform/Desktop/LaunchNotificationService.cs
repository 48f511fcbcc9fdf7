namespace Halvo;

/// <summary>The game is never started from a notification here.</summary>
public sealed class LaunchNotificationService
{
    public bool applicationIsStartedFromRemoteNotification() => false;

    public bool applicationIsStartedFromLocalNotification() => false;

    public string getNotificationData() => "";

    public void clear()
    {
    }
}
