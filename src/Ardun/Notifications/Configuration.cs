namespace Ardun.Notifications;

public sealed class Configuration
{
    public string gcmSenderId { get; set; } = "";

    public string androidNotificationIconName { get; set; } = "notification_icon";

    /// <summary>Seconds of a frame that scheduling may take.</summary>
    public float maximumExecutionTime { get; set; } = 0.05f;
}
