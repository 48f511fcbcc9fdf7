using System;
using System.Linq;

namespace Halvo.Server;

/// <summary>When a computer player was last here: whoever writes or fights is here, and besides everybody looks in at his hours.</summary>
static class Presence
{
    static readonly int[] Hours = [21, 18, 12, 7];

    /// <summary>Chats are caught up with one after the other: an older post does not make him leave earlier.</summary>
    public static void Note(World world, long id, DateTime at)
    {
        if (id < Accounts.FirstId && (at > Seen(world, id) || Seen(world, id) > world.Clock.Now)) world.Meta.Set(Name(id), at.Ticks / TimeSpan.TicksPerSecond);
    }

    public static DateTime Of(World world, long id, DateTime now)
    {
        if (world.Lobbies.All.Exists(lobby => lobby.Find(id) != null)) return now;
        var (seen, usual) = (Seen(world, id), Usual(id, now));
        // What was noted while the clock was ahead does not count.
        return seen <= now && seen > usual ? seen : usual;
    }

    static DateTime Seen(World world, long id) => new(world.Meta.Long(Name(id)) * TimeSpan.TicksPerSecond);

    static string Name(long id) => $"seen_{id}";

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
