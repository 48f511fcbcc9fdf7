using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Who owns which spot, what today's battles have brought and what was voted: one document in the saved game.</summary>
sealed class WarMap
{
    public int SeasonId { get; set; }
    public List<OwnedSpot> Spots { get; set; } = [];
    /// <summary>The last phase whose wars are decided.</summary>
    public int SettledPhaseId { get; set; }
    public List<SpotVote> Votes { get; set; } = [];

    /// <summary>Scores of players' battles in the running phase: by war, then by faction.</summary>
    public Dictionary<int, Dictionary<int, long>> Brought { get; set; } = [];

    /// <summary>What a battle of players counts for a faction.</summary>
    public void Bring(int warId, int factionId, long score)
    {
        if (!Brought.TryGetValue(warId, out var war)) Brought[warId] = war = [];
        war[factionId] = war.GetValueOrDefault(factionId) + score;
    }

    /// <summary>Every faction begins a season with its home and the spots nearest to it.</summary>
    public void Begin(Master master, int seasonId)
    {
        SeasonId = seasonId;
        Brought.Clear();
        Spots = master.Document.spots.ConvertAll(spot => new OwnedSpot
        {
            SpotId = spot.id,
            OwnerFactionId = master.World.homes.MinBy(home => Distance(master.Spots[home.spotId], spot))?.factionId,
        });
    }

    static long Distance(SpotData one, SpotData other) =>
        (long)(one.mapX - other.mapX) * (one.mapX - other.mapX) + (long)(one.mapY - other.mapY) * (one.mapY - other.mapY);
}
