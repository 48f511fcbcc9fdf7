using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What the ticker of a faction tells: one line in about three minutes, gone after ten.</summary>
static class Announcements
{
    const int Seconds = 200, Most = 3;
    static readonly DateTime First = new(2024, 1, 1);

    public static List<FactionQuickAnnouncementData> Of(Request request)
    {
        var (faction, now) = (request.Player.FactionId, request.Now);
        var lines = Lines.Of(request.Master, WorldLineKind.Announcement, faction);
        var bots = request.Master.Bots.All.Where(bot => bot.factionId == faction).ToList();
        if (lines.Count == 0 || bots.Count == 0) return [];
        var latest = (long)(now - First).TotalSeconds / Seconds;
        return Enumerable.Range(0, Most).Select(i => latest - i).Select(number =>
        {
            var bot = bots[(int)(number % bots.Count)];
            return new FactionQuickAnnouncementData
            {
                id = number,
                targetType = FactionQuickAnnouncement.TargetType.Player,
                userSymbolSettingData = bot.symbol,
                factionId = faction,
                body = string.Format(lines[(int)(number % lines.Count)], bot.name),
                createdAt = First.AddSeconds(number * Seconds),
            };
        }).ToList();
    }
}
