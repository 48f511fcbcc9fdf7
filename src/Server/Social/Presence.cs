using System;
using System.Linq;

namespace Halvo.Server;

/// <summary>When a computer player was last here: whoever is in a room is here, and besides everybody looks in at his hours.</summary>
static class Presence
{
    static readonly int[] Hours = [21, 18, 12, 7];

    public static DateTime Of(World world, long id, DateTime now) => world.Lobbies.All.Exists(lobby => lobby.Find(id) != null) ? now : Usual(id, now);

    /// <summary>Two of four visits a day, each day others.</summary>
    static DateTime Usual(long id, DateTime now)
    {
        for (var day = now.Date; ; day = day.AddDays(-1))
        {
            var number = (long)(day - DateTime.MinValue).TotalDays;
            var visits = Hours.Where((_, i) => (id + number + i) % 2 == 0).Select(hour => day.AddHours(hour).AddMinutes((id * 37 + number * 13) % 110));
            if (visits.FirstOrDefault(visit => visit <= now) is { Ticks: > 0 } last) return last;
        }
    }
}
