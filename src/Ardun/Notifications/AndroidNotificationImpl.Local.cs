using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Text.Json.Nodes;
using Engine;

namespace Ardun.Notifications;

/// <summary>Notifications at a set time. Their numbers are kept, so that the next run can take them back.</summary>
public sealed partial class AndroidNotificationImpl
{
    const string LastIdPrefKey = "ardun_notifications_last_id";
    const string ScheduledIdsPrefKey = "ardun_notifications_scheduled_ids";
    const int NotificationIdMinValue = 10000;
    const int NotScheduled = -1;

    readonly List<int> localNotificationIds = [];
    PhoneObject localController = null!;

    static int LastId => Preferences.GetInt(LastIdPrefKey, NotificationIdMinValue);

    public int ScheduleLocalNotification(LocalNotification notification)
    {
        var id = Schedule(notification, LastId);
        if (id != NotScheduled) Keep(id);
        return id;
    }

    public Operation<int[]> ScheduleLocalNotifications(IReadOnlyList<LocalNotification> notifications) =>
        ScriptRunner.Run<int[]>(CoScheduleLocalNotifications(notifications));

    public void CancelAllLocalNotifications()
    {
        foreach (var id in localNotificationIds)
        {
            Debug.Log("DiscardScheduledNotification: " + id);
            localController.Call<bool>("DiscardScheduledNotification", id);
        }
        localNotificationIds.Clear();
        Keep(LastId);
    }

    public void CancelLocalNotification(int notificationId)
    {
        localNotificationIds.Remove(notificationId);
        Keep(LastId);
        localController.Call<bool>("DiscardScheduledNotification", notificationId);
    }

    /// <summary>Text without any mark that another program could take for the end of a string or of a page.</summary>
    internal static string GetUserInfoJson(IReadOnlyDictionary<string, string?>? userInfo)
    {
        var json = new JsonObject();
        foreach (var (key, value) in userInfo ?? new Dictionary<string, string?>()) json[key] = value;
        return json.ToJsonString().Replace("/", "\\/");
    }

    /// <summary>Long lists go on in the next frame.</summary>
    IEnumerator CoScheduleLocalNotifications(IReadOnlyList<LocalNotification> notifications)
    {
        var ids = new int[notifications.Count];
        var lastId = LastId;
        var frameStart = Time.Real;
        for (var i = 0; i < ids.Length; i++)
        {
            ids[i] = Schedule(notifications[i], lastId);
            if (ids[i] != NotScheduled) lastId = ids[i];
            if (Time.Real - frameStart <= maximumExecutionTime) continue;
            yield return null;
            frameStart = Time.Real;
        }
        Keep(lastId);
        yield return ids;
    }

    int Schedule(LocalNotification notification, int lastId)
    {
        var seconds = (int)(notification.fireDate - DateTime.Now).TotalSeconds;
        if (seconds < 0) return NotScheduled;
        var id = lastId + 1;
        localController.Call(
            "ScheduleNotification", seconds, notification.title, notification.message, notification.message, GetUserInfoJson(notification.userInfo), id,
            notification.soundName == "" ? null : Path.GetFileNameWithoutExtension(notification.soundName), iconName);
        localNotificationIds.Add(id);
        return id;
    }

    void LoadIds()
    {
        foreach (var text in Preferences.GetText(ScheduledIdsPrefKey, "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var id)) localNotificationIds.Add(id);
            else Debug.LogError("Invalid format id: " + text);
        }
    }

    void Keep(int lastId)
    {
        Preferences.Set(LastIdPrefKey, lastId);
        Preferences.Set(ScheduledIdsPrefKey, string.Join(',', localNotificationIds));
        Preferences.Save();
    }
}
