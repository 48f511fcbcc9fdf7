using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ScoutSearchByCode() : GetCall("scout/search_by_user_code")
{
    public override object Answer(Request request)
    {
        var team = Teams.LedOrAssisted(request);
        var id = request.People.ByCode(request.Input.Text("user_code").Trim());
        var person = request.People.WithTeam(id);
        return new ScoutSearchByUserCodeResponse
        {
            user = person.user, team = person.team, teamScoutRequestId = new Scouting(request.World, request.Now).SentBy(team.Id).Find(offer => offer.Owner == id)?.Id,
        };
    }
}
