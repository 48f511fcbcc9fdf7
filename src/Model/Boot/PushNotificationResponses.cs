/*
 * Answers to the calls about push notifications: the switch for each category, the schedules of
 * local notifications, and empty replies for the token calls.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class SettingsResponse
{
    public List<UserPushNotificationSwitchDetailData> userPushNotificationSwitches { get; set; }
}

public class SwitchResponse
{
    /// <summary>
    /// Schedules compare by value, so this list can be matched against ones already held.
    /// </summary>
    public List<LocalPushScheduleLargeData> localPushSchedules { get; set; }
}

public class UserPushNotificationSwitchDetailData
{
    public PushNotification.MessageCategory category { get; set; }
    public bool isEnable { get; set; }
}

public class RemovePushTokenResponse;

public class SaveApnsTokenResponse;

public class SaveGcmTokenResponse;
