using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamSearch() : GetCall("team/search_by_team_code")
{
    public override object Answer(Request request)
    {
        var code = request.Input.Text("team_code").Trim();
        return new TeamSearchByTeamCodeResponse
        {
            team = TeamView.Of(request.World.Society.Teams.Find(team => team.Code == code) ?? throw new Refusal(Error.TeamUnknown)),
        };
    }
}
