using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The wars of a day: every pair of factions fights for one spot of their border. Scores grow with the day.</summary>
sealed class Wars(World world, DateTime now)
{
    const int Factions = 5, LeastScore = 20_000, MostScore = 30_000;

    readonly Master master = world.Master;

    List<(int A, int B, PhaseWarData War)>? today;

    public List<PhaseWarData> Of(int factionId) =>
        (today ??= Today().ToList()).FindAll(pair => pair.A == factionId || pair.B == factionId).ConvertAll(pair => pair.War);

    public List<PhaseWarsForMapData> ForMap() => Enumerable.Range(1, Factions)
        .Select(faction => new PhaseWarsForMapData { factionId = faction, phaseWars = Of(faction).ConvertAll(Short) }).ToList();

    public SeasonSpotForListData Spot(OwnedSpot spot) => new()
    {
        id = spot.SpotId,
        spotId = spot.SpotId,
        ownerFactionId = spot.OwnerFactionId,
        level = spot.Level,
        flagCount = Flags(spot),
        vertexOfBonusMeshCount = 0,
    };

    /// <summary>Five factions by their flags.</summary>
    public List<FactionRankData> Rankings()
    {
        var flags = Enumerable.Range(1, Factions)
            .Select(faction => (Faction: faction, Flags: world.WarMap.Spots.Where(spot => spot.OwnerFactionId == faction).Sum(Flags)))
            .OrderByDescending(faction => faction.Flags).ThenBy(faction => faction.Faction);
        return flags.Select((faction, i) => new FactionRankData { factionId = faction.Faction, rank = i + 1, totalFlagCount = faction.Flags }).ToList();
    }

    IEnumerable<(int A, int B, PhaseWarData War)> Today()
    {
        if (FactionCalendar.IsOffSeason(now)) yield break;
        var phase = FactionCalendar.Phase(now);
        foreach (var (i, (a, b)) in Pairs().Index())
            if (War(phase, i, a, b) is { } war) yield return (a, b, war);
    }

    static PhaseWarMinimumData Short(PhaseWarData war) =>
        new() { id = war.id, spot = war.spot, defenseFactionId = war.defenseFactionId, entries = war.entries };

    static IEnumerable<(int A, int B)> Pairs() =>
        from a in Enumerable.Range(1, Factions) from b in Enumerable.Range(a + 1, Factions - a) select (a, b);

    PhaseWarData? War(PhaseData phase, int pair, int a, int b)
    {
        var chance = new Random(phase.id * 31 + pair);
        var border = Border(a, b);
        if (border.Count == 0) return null;
        var spot = border[chance.Next(border.Count)];
        var gone = (now - phase.startAt) / (phase.endAt - phase.startAt);
        return new PhaseWarData
        {
            id = phase.id * 10 + pair,
            spot = Spot(spot),
            defenseFactionId = spot.OwnerFactionId,
            entries = [Entry(a, gone, chance), Entry(b, gone, chance)],
            numberOfParticipatingUsers = 5 + chance.Next(20),
        };
    }

    PhaseWarEntryData Entry(int faction, double gone, Random chance) => new()
    {
        factionId = faction,
        score = (long)(gone * chance.Next(LeastScore, MostScore)),
        npcId = master.Document.factions.Find(row => row.id == faction)?.leaderNpcId ?? 0,
    };

    /// <summary>Spots of one faction that touch the other's; without any, whatever the two own besides their homes.</summary>
    List<OwnedSpot> Border(int a, int b)
    {
        var owners = world.WarMap.Spots.ToDictionary(spot => spot.SpotId, spot => spot.OwnerFactionId);
        var own = world.WarMap.Spots.FindAll(spot => spot.OwnerFactionId == a || spot.OwnerFactionId == b);
        bool IsOthers(int id, OwnedSpot spot) => owners.GetValueOrDefault(id) is { } owner && owner != spot.OwnerFactionId && (owner == a || owner == b);
        var border = own.FindAll(spot => (Row(spot).adjacentSpotIds ?? []).Exists(id => IsOthers(id, spot)));
        if (border.Count == 0) border = own.FindAll(spot => Row(spot).spotType != Models.Data.Spot.SpotType.Home);
        return border.Count > 0 ? border : own;
    }

    int Flags(OwnedSpot spot) =>
        master.Document.spotLevelMasters.Find(row => row.gradeId == Row(spot).gradeId && row.level == spot.Level)?.flagCount ?? 0;

    SpotData Row(OwnedSpot spot) => master.Spots[spot.SpotId];
}
