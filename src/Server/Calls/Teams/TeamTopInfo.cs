using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamTopInfo() : GetCall("user/team/top_info")
{
    public override object Answer(Request request)
    {
        var team = Teams.Own(request);
        return new UserTeamTopInfoResponse
        {
            team = TeamView.Of(team),
            rankOfTeamMeritPointRanking = new Rankings(request.World, request.Now).TeamMeritPoints().Of(team.Id)?.Place,
            latestMemberJoinAt = team.Members.Max(member => member.JoinedAt),
            hasMemberRequest = News.OfTeam(request),
            latestTeamChatId = request.World.Entries.Newest(team.Id, EntryKind.TeamChat),
            leaderUser = Teams.Top(request, team.LeaderId),
            topUsers = Teams.TopMembers(request, team),
        };
    }
}
