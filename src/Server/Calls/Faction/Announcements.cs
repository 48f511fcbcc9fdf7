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
        var faction = request.Player.FactionId;
        var lines = Lines.Of(request.Master, WorldLineKind.Announcement, faction);
        if (lines.Count == 0) return [];
        var latest = (long)(request.Now - First).TotalSeconds / Seconds;
        return Enumerable.Range(0, Most).Select(i => latest - i).Select(number => new FactionQuickAnnouncementData
        {
            id = number,
            targetType = FactionQuickAnnouncement.TargetType.Faction,
            factionId = faction,
            body = lines[(int)(number % lines.Count)],
            createdAt = First.AddSeconds(number * Seconds),
        }).ToList();
    }
}
