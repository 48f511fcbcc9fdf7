using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;
using Halvo.Models.World;

namespace Halvo.Server;

/// <summary>What computer players say.</summary>
static class Lines
{
    const int TimelyPercent = 40;

    public static List<string> Of(Master master, WorldLineKind kind, int factionId) => Find(master, kind, factionId).Select(static line => line.text).ToList();

    /// <summary>A line that fits the moment and that nobody has said yet. When all of them have been said, the one that was so longest ago.</summary>
    /// <param name="said">What can still be read, newest first.</param>
    public static string Pick(World world, WorldLineKind kind, int factionId, DateTime now, List<string> said)
    {
        var fitting = Find(world.Master, kind, factionId).Where(line => Fits(world.Master, line.occasion, now)).ToList();
        var lines = fitting.FindAll(line => !said.Contains(line.text));
        if (lines.Count == 0) return fitting.Select(static line => line.text).MaxBy(said.IndexOf) ?? "よろしくお願いします！";
        // What belongs to this moment goes before what could be said at any time.
        if (lines.FindAll(static line => line.occasion != Occasion.Always) is { Count: > 0 } timely && world.Dice.Chance(TimelyPercent)) lines = timely;
        return world.Dice.Pick(lines).text;
    }

    static IEnumerable<WorldLine> Find(Master master, WorldLineKind kind, int factionId) =>
        master.World.lines.Where(line => line.kind == kind && (line.factionId ?? factionId) == factionId);

    static bool Fits(Master master, Occasion occasion, DateTime now) => occasion switch
    {
        Occasion.Festival => master.Document.eventMasters.Find(static row => row.id == EventMasterData.Festival) is { } festival && Term.IsOpen(festival, now),
        Occasion.War => FactionCalendar.IsWarPeriod(now),
        Occasion.AfterWar => !FactionCalendar.IsWarPeriod(now) && FactionCalendar.IsWarPeriod(now.AddMinutes(-10)),
        _ => occasion.IsAt(now),
    };
}
