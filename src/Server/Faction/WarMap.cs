using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Who owns which spot, one document in the saved game.</summary>
sealed class WarMap
{
    public List<OwnedSpot> Spots { get; set; } = [];

    /// <summary>Every faction begins with its home and the spots nearest to it.</summary>
    public static WarMap Begin(Master master) => new()
    {
        Spots = master.Document.spots.ConvertAll(spot => new OwnedSpot
        {
            SpotId = spot.id,
            OwnerFactionId = master.World.homes.MinBy(home => Distance(master.Spots[home.spotId], spot))?.factionId,
        }),
    };

    static long Distance(SpotData one, SpotData other) =>
        (long)(one.mapX - other.mapX) * (one.mapX - other.mapX) + (long)(one.mapY - other.mapY) * (one.mapY - other.mapY);
}
