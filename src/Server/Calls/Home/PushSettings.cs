using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class PushSettings() : GetCall("push_notification/settings")
{
    public override object Answer(Request request) => new SettingsResponse
    {
        userPushNotificationSwitches = Enum.GetValues<PushNotification.MessageCategory>()
            .Select(category => new UserPushNotificationSwitchDetailData { category = category, isEnable = !request.Player.Settings.PushOff.Contains(category) }).ToList(),
    };
}
