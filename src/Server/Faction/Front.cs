using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Where factions meet on the map.</summary>
sealed class Front(World world)
{
    readonly Master master = world.Master;
    readonly Dictionary<int, int?> owners = world.WarMap.Spots.ToDictionary(spot => spot.SpotId, spot => spot.OwnerFactionId);

    /// <summary>Spots of one faction that touch the other's; without any, whatever the two own besides their homes.</summary>
    public List<OwnedSpot> Between(int a, int b)
    {
        var own = world.WarMap.Spots.FindAll(spot => spot.OwnerFactionId == a || spot.OwnerFactionId == b);
        var border = own.FindAll(spot => Touches(spot, spot.OwnerFactionId == a ? b : a));
        if (border.Count == 0) border = own.FindAll(spot => master.Spots[spot.SpotId].spotType != Spot.SpotType.Home);
        return border.Count > 0 ? border : own;
    }

    public bool Touches(OwnedSpot spot, int factionId) =>
        (master.Spots[spot.SpotId].adjacentSpotIds ?? []).Exists(id => owners.GetValueOrDefault(id) == factionId);

    /// <summary>Territories around a spot that one faction owns altogether.</summary>
    public int BonusAreas(OwnedSpot spot) => master.Document.spotMeshMasters.Count(area =>
        area.vertexSpotIds.Contains(spot.SpotId) && area.vertexSpotIds.TrueForAll(id => owners.GetValueOrDefault(id) == spot.OwnerFactionId));
}
