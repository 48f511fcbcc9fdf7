using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ScoutRequestList() : GetCall("scout/request/list")
{
    public override object Answer(Request request)
    {
        var (pager, page) = Pages.Cut(new Scouting(request.World, request.Now).SentBy(Teams.LedOrAssisted(request).Id), request.Input.OptionalInt("page"));
        return new ScoutRequestListResponse
        {
            pager = pager,
            scoutRequests = page.ConvertAll(entry => new TeamScoutRequestWithUserData
            {
                targetUser = request.People.WithTeam(entry.Owner),
                requestedUser = request.People.Of<UserNormalData>(entry.Value.From),
                scoutRequest = new TeamScoutRequestMinimumData { id = entry.Id, expiresAt = entry.ExpiresAt ?? request.Now },
            }),
        };
    }
}
