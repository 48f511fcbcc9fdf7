namespace Ardun.Notifications;

/// <summary>What the player tapped to start the program.</summary>
public enum ApplicationOpenType
{
    None = 0,
    RemoteNotification = 1,
    LocalNotification = 2,
}
