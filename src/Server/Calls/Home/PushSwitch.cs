using System;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class PushSwitch() : PostCall("push_notification/switch")
{
    public override object Answer(Request request)
    {
        var category = (PushNotification.MessageCategory)request.Input.Int("category");
        if (!Enum.IsDefined(category)) throw Refusal.Malformed();
        if (request.Input.Flag("is_enable")) request.Player.Settings.PushOff.Remove(category);
        else request.Player.Settings.PushOff.Add(category);
        return new SwitchResponse { localPushSchedules = Reminders.Of(request) };
    }
}
