using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamLeaderInfo() : GetCall("user/team/leader_info")
{
    public override object Answer(Request request)
    {
        var team = Teams.LedOrAssisted(request);
        return new UserTeamLeaderInfoResponse
        {
            memberRequestCount = new JoinRequests(request.World, request.Now).Of(team).Count,
            requirement = team.Requirement,
        };
    }
}
