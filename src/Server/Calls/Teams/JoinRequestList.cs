using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class JoinRequestList() : GetCall("team/join_request/list")
{
    public override object Answer(Request request)
    {
        var input = request.Input;
        var views = new JoinRequests(request.World, request.Now).Of(Teams.LedOrAssisted(request)).ConvertAll(entry => new TeamJoinRequestWithUserDetailData
        {
            userWithTeamData = request.People.WithTeam(entry.Value.UserId),
            teamJoinRequest = new TeamJoinRequestMinimumData
            {
                id = entry.Id,
                createdAt = entry.Value.CreatedAt,
                expiresAt = entry.ExpiresAt ?? entry.Value.CreatedAt,
            },
        });
        var byAccess = input.OptionalInt("sort_column") == (int)TeamJoinRequestList.SortColumn.LastAccessedAt;
        views = views.OrderBy(view => byAccess ? view.userWithTeamData.user.lastAccessedAt : view.teamJoinRequest.createdAt).ToList();
        if (input.OptionalInt("sort_order") != (int)Sort.OrderType.Asc) views.Reverse();
        var (pager, page) = Pages.Cut(views, input.OptionalInt("page"));
        return new TeamJoinRequestListResponse { pager = pager, teamJoinRequests = page };
    }
}
