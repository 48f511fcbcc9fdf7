using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamInfo() : GetCall("team/info")
{
    public override object Answer(Request request)
    {
        var team = Teams.Asked(request, "team_id");
        return new TeamInfoResponse
        {
            team = TeamView.Of(team),
            rankOfTeamMeritPointRanking = new Rankings(request.World, request.Now).TeamMeritPoints().Of(team.Id)?.Place,
            leader = Teams.Top(request, team.LeaderId),
            topUsers = Teams.TopMembers(request, team),
        };
    }
}
