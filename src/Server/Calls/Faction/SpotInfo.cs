using Halvo.Models.Data;

namespace Halvo.Server;

sealed class SpotInfo() : GetCall("spot/info")
{
    public override object Answer(Request request) =>
        new SpotInfoResponse { seasonSpot = new Wars(request.World, request.Now).Spot<SeasonSpotData>(Asked(request, "spot_id")) };

    /// <summary>Spots have one number, on the map and in the season.</summary>
    public static OwnedSpot Asked(Request request, string name)
    {
        var id = request.Input.Int(name);
        return request.World.WarMap.Spots.Find(spot => spot.SpotId == id) ?? throw Refusal.Malformed();
    }
}
