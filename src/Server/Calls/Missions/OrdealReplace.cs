using Halvo.Models.Data;

namespace Halvo.Server;

sealed class OrdealReplace() : PostCall("ordeal_mission/replace")
{
    public override object Answer(Request request)
    {
        var ordeals = new Ordeals(request.World, request.Player, request.Now);
        ordeals.Replace(request.Input.Long("user_mission_id"));
        return new OrdealMissionReplaceResponse { missions = ordeals.List(seen: true), replaceableCount = ordeals.ReplaceableCount };
    }
}
