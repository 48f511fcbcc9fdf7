using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Notices that the client raises by itself while the player is away.</summary>
static class Reminders
{
    /// <summary>Who has not risen in the arena yet has never heard of the war.</summary>
    const int KnowsOfWar = 8000;

    public static List<LocalPushScheduleLargeData> Of(Request request)
    {
        var (player, now) = (request.Player, request.Now);
        var reminders = new List<LocalPushScheduleLargeData>();
        if (player.TutorialProgress >= KnowsOfWar) reminders.Add(Make(FactionCalendar.NextPeriod(now), "抗争が始まりました！ 仲間と一緒に戦おう！", PushNotification.MessageCategory.Battle, 1));
        var seconds = request.Master.Constant("need_recover_tiredness_point_second");
        var rested = player.Characters.Where(fighter => fighter.Tiredness > 0)
            .Select(fighter => fighter.TiredAt.AddSeconds(fighter.Tiredness * seconds)).DefaultIfEmpty().Max();
        if (rested > now) reminders.Add(Make(rested, "キャラ全員の疲れが取れました！", PushNotification.MessageCategory.Other, 2));
        return reminders.FindAll(reminder => !player.Settings.PushOff.Contains((PushNotification.MessageCategory)reminder.pushNotificationMessageCategory));
    }

    static LocalPushScheduleLargeData Make(DateTime at, string message, PushNotification.MessageCategory category, int type) =>
        new() { executeAt = at, message = message, pushNotificationMessageCategory = (int)category, pushNotificationMessageType = type };
}
