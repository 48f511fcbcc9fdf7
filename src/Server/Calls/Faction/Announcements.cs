using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What the ticker of a faction tells of its wars: one line in about three minutes, gone after ten.</summary>
static class Announcements
{
    const int Seconds = 200, Most = 3;
    static readonly DateTime First = new(2024, 1, 1);

    public static List<FactionQuickAnnouncementData> Of(Request request)
    {
        var faction = request.Player.FactionId;
        var lines = Lines.Of(request.Master, WorldLineKind.Announcement, faction);
        var wars = new Wars(request.World, request.Now).Of(faction);
        if (lines.Count == 0 || wars.Count == 0) return [];
        var latest = (long)(request.Now - First).TotalSeconds / Seconds;
        return Enumerable.Range(0, Most).Select(i => latest - i).Where(static number => !FactionCalendar.IsOffSeason(At(number)))
            .Select(number => Tell(request.Master, number, lines[(int)(number % lines.Count)], wars[(int)(number % wars.Count)])).ToList();
    }

    static DateTime At(long number) => First.AddSeconds(number * Seconds);

    /// <summary>A line names who leads, who follows, and where. Whom it names first it is about: his emblem stands beside it.</summary>
    static FactionQuickAnnouncementData Tell(Master master, long number, string line, PhaseWarData war)
    {
        var sides = war.entries.OrderByDescending(static entry => entry.score).Select(entry => master.Document.factions.Find(row => row.id == entry.factionId)).ToList();
        var (leader, follower) = (sides[0], sides[^1]);
        var (first, second) = (line.IndexOf("{0}", StringComparison.Ordinal), line.IndexOf("{1}", StringComparison.Ordinal));
        return new FactionQuickAnnouncementData
        {
            id = number,
            targetType = FactionQuickAnnouncement.TargetType.Faction,
            factionId = (first < 0 || second >= 0 && second < first ? follower : leader)?.id,
            body = string.Format(CultureInfo.InvariantCulture, line, leader?.name, follower?.name, master.Document.spots.Find(row => row.id == war.spot.spotId)?.name),
            createdAt = At(number),
        };
    }
}
