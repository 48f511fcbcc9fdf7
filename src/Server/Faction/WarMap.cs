using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Who owns which spot, one document in the saved game.</summary>
sealed class WarMap
{
    public List<OwnedSpot> Spots { get; set; } = [];

    /// <summary>Every faction begins with its home and the spots nearest to it.</summary>
    public static WarMap Begin(Master master)
    {
        var homes = master.Document.spots.Where(spot => spot.spotType == Spot.SpotType.Home).OrderBy(spot => spot.id).ToList();
        return new WarMap
        {
            Spots = master.Document.spots.ConvertAll(spot => new OwnedSpot
            {
                SpotId = spot.id,
                OwnerFactionId = homes.Count == 0 ? null : 1 + homes.IndexOf(homes.MinBy(home => Distance(home, spot))!),
            }),
        };
    }

    static long Distance(SpotData one, SpotData other) =>
        (long)(one.mapX - other.mapX) * (one.mapX - other.mapX) + (long)(one.mapY - other.mapY) * (one.mapY - other.mapY);
}
