using System;
using System.Collections.Generic;

namespace Ardun.Notifications;

/// <summary>The notifications of one system.</summary>
public interface INotificationImpl : IDisposable
{
    /// <summary>Raised with the raw text of what arrives while the game runs.</summary>
    event Action<string>? onReceivedNotification;

    ApplicationOpenType applicationOpenType { get; }

    string? applicationOpenJson { get; }

    string deviceToken { get; }

    /// <summary>Gives the token under which this device is reached.</summary>
    Operation<string> Register();

    Operation Unregister();

    /// <summary>Gives the notification's number, or -1 when its time has passed.</summary>
    int ScheduleLocalNotification(LocalNotification notification);

    Operation<int[]> ScheduleLocalNotifications(IReadOnlyList<LocalNotification> notifications);

    void CancelAllLocalNotifications();

    void CancelLocalNotification(int notificationId);

    void ClearNotifications();

    void ClearApplicationOpenInfo();

    string GetMessageFromJson(string json);
}
