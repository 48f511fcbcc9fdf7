using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The wars of a day: every pair of factions fights for one spot of their border. Scores grow with the day.</summary>
sealed class Wars(World world, DateTime now)
{
    const int Factions = 5, LeastScore = 1_000, MostScore = 1_500;

    readonly Master master = world.Master;
    readonly Front front = new(world);

    List<PhaseWarData>? today;

    public List<PhaseWarData> Today => today ??= FactionCalendar.IsOffSeason(now) ? [] : Of(FactionCalendar.Phase(now));

    public List<PhaseWarData> Of(int factionId) => Today.FindAll(war => war.entries.Exists(entry => entry.factionId == factionId));

    /// <summary>As a player sees them, with what his team has given to the leader of each.</summary>
    public List<PhaseWarData> Of(Player player)
    {
        var team = world.Society.TeamOf(player.Id);
        var bonds = team != null ? new Bonds(world, now).Of(team) : [];
        var wars = Of(player.FactionId);
        foreach (var war in wars)
        {
            war.teamNpcBond = bonds.Find(bond => bond.npcId == war.entries.Find(entry => entry.factionId == player.FactionId)!.npcId);
            war.isTeamMemberParticipating = team != null && world.Lobbies.All.Exists(lobby => !lobby.IsArena && lobby.PhaseWarId == war.id && lobby.TeamId == team.Id && lobby.Find(player.Id) == null);
        }
        return wars;
    }

    public List<PhaseWarsForMapData> ForMap() => Enumerable.Range(1, Factions)
        .Select(faction => new PhaseWarsForMapData { factionId = faction, phaseWars = Of(faction).ConvertAll(Short) }).ToList();

    public bool IsFought(int spotId) => Today.Exists(war => war.spot.spotId == spotId);

    /// <summary>The wars of a phase of this season, at their present score.</summary>
    public List<PhaseWarData> Of(PhaseData phase)
    {
        // What was voted on the day before: one day is two phases' worth of ids.
        var votes = new Election(world, new PhaseData { id = phase.id - 2, startAt = phase.startAt.Date.AddDays(-1) }, now);
        var wars = new List<PhaseWarData>();
        foreach (var (i, (a, b)) in Pairs().Index())
        {
            var chance = new Random(phase.id * 31 + i);
            var border = front.Between(a, b);
            var free = border.FindAll(spot => !wars.Exists(war => war.spot.spotId == spot.SpotId));
            var spot = (free.Count > 0 ? free : border).OrderByDescending(spot => votes.Count(spot.OwnerFactionId == a ? b : a, spot.SpotId)).ThenBy(_ => chance.Next()).FirstOrDefault();
            if (spot != null) wars.Add(War(phase, i, a, b, spot));
        }
        return wars;
    }

    /// <summary>Who meets whom is known before; where, only when the wars of the day before are decided.</summary>
    public static List<PhaseWarForScheduleData> Coming(int phaseId) => Pairs()
        .Select((pair, i) => new PhaseWarForScheduleData { id = phaseId * 10 + i, entries = [new() { factionId = pair.A }, new() { factionId = pair.B }] }).ToList();

    public SeasonSpotForListData Spot(OwnedSpot spot) => Spot<SeasonSpotForListData>(spot);

    public T Spot<T>(OwnedSpot spot) where T : SeasonSpotForListData, new()
    {
        var view = new T
        {
            id = spot.SpotId,
            spotId = spot.SpotId,
            ownerFactionId = spot.OwnerFactionId,
            level = spot.Level,
            flagCount = SpotLevels.Flags(master, spot),
            vertexOfBonusMeshCount = front.BonusAreas(spot),
        };
        if (view is SeasonSpotData full) full.totalGotRuby = spot.TotalRuby;
        return view;
    }

    /// <summary>Five factions by their flags.</summary>
    public List<FactionRankData> Rankings()
    {
        var flags = Enumerable.Range(1, Factions)
            .Select(faction => (Faction: faction, Flags: world.WarMap.Spots.Where(spot => spot.OwnerFactionId == faction).Sum(spot => SpotLevels.Flags(master, spot))))
            .OrderByDescending(faction => faction.Flags).ThenBy(faction => faction.Faction);
        return flags.Select((faction, i) => new FactionRankData { factionId = faction.Faction, rank = i + 1, totalFlagCount = faction.Flags }).ToList();
    }

    static PhaseWarMinimumData Short(PhaseWarData war) =>
        new() { id = war.id, spot = war.spot, defenseFactionId = war.defenseFactionId, entries = war.entries };

    static IEnumerable<(int A, int B)> Pairs() =>
        from a in Enumerable.Range(1, Factions) from b in Enumerable.Range(a + 1, Factions - a) select (a, b);

    PhaseWarData War(PhaseData phase, int pair, int a, int b, OwnedSpot spot)
    {
        var (id, chance) = (phase.id * 10 + pair, new Random(phase.id * 37 + pair));
        var gone = Math.Clamp((now - phase.startAt) / (phase.endAt - phase.startAt), 0, 1);
        var brought = world.WarMap.Brought.GetValueOrDefault(id);
        PhaseWarEntryData Entry(int faction) => new()
        {
            factionId = faction,
            score = (long)(gone * chance.Next(LeastScore, MostScore)) + (brought?.GetValueOrDefault(faction) ?? 0),
            npcId = Leader(faction, pair),
        };
        var (one, other) = (Entry(a), Entry(b));
        (one.facialExpressionType, other.facialExpressionType) = (Mood(one.score, other.score), Mood(other.score, one.score));
        return new PhaseWarData
        {
            id = id,
            spot = Spot(spot),
            defenseFactionId = spot.OwnerFactionId,
            entries = [one, other],
            numberOfParticipatingUsers = 5 + chance.Next(20),
        };
    }

    /// <summary>The faces tell from afar who is ahead.</summary>
    Npc.FacialExpressionType Mood(long own, long other) => Dominance.FindStep(own, other, master.Document.phaseWarDominanceLabelPercentageList) switch
    {
        0 => Npc.FacialExpressionType.Sad,
        1 => Npc.FacialExpressionType.Angry,
        2 => Npc.FacialExpressionType.Normal,
        3 => Npc.FacialExpressionType.Smug,
        _ => Npc.FacialExpressionType.Happy,
    };

    /// <summary>Leader and sub-leader share a faction's wars.</summary>
    int Leader(int factionId, int pair)
    {
        var faction = master.Document.factions.Find(row => row.id == factionId);
        return faction == null ? 0 : (pair + factionId) % 2 == 0 && faction.subleaderNpcId != 0 ? faction.subleaderNpcId : faction.leaderNpcId;
    }
}
