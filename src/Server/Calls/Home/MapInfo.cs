using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class MapInfo() : GetCall("map/info")
{
    public override object Answer(Request request)
    {
        var now = request.Now;
        return new MapInfoResponse
        {
            season = FactionCalendar.Season(now),
            nextSeason = FactionCalendar.NextSeason(now),
            currentPhase = FactionCalendar.Phase(now),
            phases = FactionCalendar.Phases(now),
            completedMissionCount = new Missions(request.World, request.Player, now).Completed().Count(),
            havingGiftAmount = News.Gifts(request),
            unreadMailCount = News.Mails(request),
            hasTeamNewNotice = News.OfTeam(request),
            hasTransferNewNotice = News.OfTransfer(request),
            isFactionExecutive = true,
            canSendCollectionPart = News.CanSendPart(request),
        };
    }
}
