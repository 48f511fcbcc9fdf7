using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Ends the phases that are over, each once: the winners take their spots. A new season begins with a new map.</summary>
static class Settlement
{
    public static void CatchUp(World world, DateTime now)
    {
        var (map, season, ended) = (world.WarMap, FactionCalendar.Season(now).id, FactionCalendar.EndedPhase(now));
        if (map.SeasonId == season && map.SettledPhaseId == ended) return;
        // The clock was ahead: those days are settled when they come. A season that was left is settled anew from its first day.
        if (map.SettledPhaseId > ended) map.SettledPhaseId = map.SeasonId == season ? ended : 0;
        // The last days of the season before are still shown in the new one. What lies longer ago was seen by nobody.
        if (map.SeasonId == season - 1) SettleUntil(world, FactionCalendar.SeasonStart(now).AddSeconds(-1));
        if (map.SeasonId != season) map.Begin(world.Master, season);
        SettleUntil(world, now);
        map.SettledPhaseId = ended;
    }

    static void SettleUntil(World world, DateTime now)
    {
        foreach (var phase in FactionCalendar.Phases(now).Where(phase => phase.isClosedPhaseWar && phase.id > world.WarMap.SettledPhaseId)) Settle(world, phase);
        world.WarMap.Brought.Clear();
    }

    static void Settle(World world, PhaseData phase)
    {
        var wars = new Wars(world, phase.endAt).Of(phase);
        var settled = new SettledPhase { Id = phase.id };
        // Two wars can be about one spot: the better score has the last word.
        foreach (var war in wars.OrderBy(war => war.entries.Max(entry => entry.score)))
        {
            var (one, other) = (war.entries[0], war.entries[1]);
            var winner = one.score == other.score ? war.defenseFactionId : (one.score > other.score ? one : other).factionId;
            if (winner is { } faction && faction != war.defenseFactionId) Take(world, war.spot.spotId, faction);
            settled.Wars.Add(new PhaseWarForScheduleData { id = war.id, spot = war.spot, winFactionId = winner, defenseFactionId = war.defenseFactionId, entries = war.entries });
        }
        settled.Wars.Sort((one, other) => one.id.CompareTo(other.id));
        settled.Rankings = new Wars(world, phase.endAt).Rankings();
        world.WarHistory.Add(settled);
    }

    static void Take(World world, int spotId, int factionId)
    {
        var spot = world.WarMap.Spots.Find(spot => spot.SpotId == spotId)!;
        if (world.Master.Spots[spotId].spotType == Spot.SpotType.Home) SpotLevels.Halve(world.Master, spot);
        else spot.OwnerFactionId = factionId;
    }
}
