using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ScoutTopInfo() : GetCall("scout/top_info")
{
    public override object Answer(Request request) =>
        new ScoutTopInfoResponse { scoutRequestingCount = new Scouting(request.World, request.Now).SentBy(Teams.LedOrAssisted(request).Id).Count };
}
