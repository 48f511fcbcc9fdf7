using Halvo.Models.Data;

namespace Halvo.Server;

sealed class OrdealInfo() : PostCall("ordeal_mission/info")
{
    public override object Answer(Request request)
    {
        var ordeals = new Ordeals(request.World, request.Player, request.Now);
        return new OrdealMissionInfoResponse { missions = ordeals.List(seen: true), replaceableCount = ordeals.ReplaceableCount };
    }
}
