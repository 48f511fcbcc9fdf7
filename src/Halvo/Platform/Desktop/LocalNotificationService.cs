using System;
using System.Collections;
using System.Collections.Generic;
using Ardun;
using Ardun.Util;
using Engine;

namespace Halvo;

/// <summary>Delivers scheduled notifications while the game runs.</summary>
public sealed class LocalNotificationService
{
    /// <summary>What came due while the computer slept is old news.</summary>
    static readonly TimeSpan fresh = TimeSpan.FromMinutes(1);

    readonly HashSet<int> waiting = [];
    string receiver = "";
    string method = "";

    public void RegisterLocalNotificationReceiver(bool receives, string objectName, string methodName) => (receiver, method) = (receives ? objectName : "", methodName);

    public void ScheduleNotification(int seconds, string title, string message, string ticker, string userInfo, int id, string? sound, string icon)
    {
        waiting.Add(id);
        ScriptRunner.StartCoroutine(Deliver(DateTimeUtil.DeviceClock().AddSeconds(seconds), id, Write(title, message, ticker, userInfo, sound)));
    }

    public bool DiscardScheduledNotification(int id) => waiting.Remove(id);

    public bool ClearAllReceivedNotifications() => true;

    /// <summary>In the form in which the game reads pushed messages too.</summary>
    static string Write(string title, string message, string ticker, string userInfo, string? sound)
    {
        var info = JsonValue.Parse(userInfo) as Dictionary<string, object?> ?? [];
        return Json.Write(new Dictionary<string, object?>
        {
            ["title"] = title, ["message"] = message, ["ticker"] = ticker, ["sound"] = sound ?? "",
            ["notificationCategory"] = info.GetValueOrDefault("PushNotificationMessageCategory"), ["notificationType"] = info.GetValueOrDefault("PushNotificationMessageType"),
        });
    }

    /// <summary>By the clock on the wall, which goes on while the computer sleeps.</summary>
    IEnumerator Deliver(DateTime due, int id, string json)
    {
        while (DateTimeUtil.DeviceClock() < due && waiting.Contains(id)) yield return null;
        if (waiting.Remove(id) && DateTimeUtil.DeviceClock() - due < fresh) Messages.Send(receiver, method, json);
    }
}
