/*
 * Passes notification requests on to the Android implementation that the constructor creates, and
 * splits its one raw event in two. An arriving JSON text reaches OnReceived, which raises it
 * unchanged and then raises the message taken from it. Requests go through Impl, which throws
 * ObjectDisposedException once Dispose has cleared the field.
 */
using System;
using System.Collections.Generic;

namespace Ardun.Notifications;

/// <summary>Pushed messages and notifications that the device shows at a set time.</summary>
public sealed class NotificationManager : IDisposable
{
    INotificationImpl? impl;

    public NotificationManager(Configuration configuration)
    {
        impl = AndroidNotificationImpl.Create(configuration);
        impl.onReceivedNotification += OnReceived;
    }

    /// <summary>Raised with the text for the player.</summary>
    public event Action<string>? onReceivedNotification;

    /// <summary>Raised with everything that has arrived.</summary>
    public event Action<string>? onReceivedNotificationJson;

    /// <summary>
    /// False at first, and written only by the callbacks that Register and Unregister attach to
    /// their operations.
    /// </summary>
    public bool isRegistered { get; private set; }

    public ApplicationOpenType applicationOpenType => Impl.applicationOpenType;

    public string? applicationOpenJson => Impl.applicationOpenJson;

    /// <summary>
    /// A null or empty opening text gives "" without being parsed.
    /// </summary>
    public string applicationOpenMessage => applicationOpenJson is { Length: > 0 } json ? Impl.GetMessageFromJson(json) : "";

    public string deviceToken => Impl.deviceToken;

    INotificationImpl Impl => impl ?? throw new ObjectDisposedException(nameof(NotificationManager));

    public Operation<string> Register() => Impl.Register().ContinueWith(_ => isRegistered = true);

    public Operation Unregister() => Impl.Unregister().OnCompleted(_ => isRegistered = false);

    public int ScheduleLocalNotification(LocalNotification notification) => Impl.ScheduleLocalNotification(notification);

    public Operation<int[]> ScheduleLocalNotifications(IReadOnlyList<LocalNotification> notifications) => Impl.ScheduleLocalNotifications(notifications);

    public void CancelAllLocalNotifications() => Impl.CancelAllLocalNotifications();

    public void CancelLocalNotification(int notificationId) => Impl.CancelLocalNotification(notificationId);

    public void ClearNotifications() => Impl.ClearNotifications();

    public void ClearApplicationOpenInfo() => Impl.ClearApplicationOpenInfo();

    /// <summary>Icons have no numbers on this system.</summary>
    public void SetApplicationIconBadgeNumber(int number)
    {
    }

    public void Dispose()
    {
        // A second call ends here, so disposing twice does no harm.
        if (impl == null) return;
        // Unsubscribing comes first, so that nothing raised while the implementation closes
        // reaches the listeners.
        impl.onReceivedNotification -= OnReceived;
        impl.Dispose();
        impl = null;
    }

    void OnReceived(string notificationJson)
    {
        onReceivedNotificationJson?.Invoke(notificationJson);
        // The message is extracted only if someone listens, because ?. skips the argument too.
        onReceivedNotification?.Invoke(Impl.GetMessageFromJson(notificationJson));
    }
}
