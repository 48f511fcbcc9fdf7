using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamUsers() : GetCall("team/user_list")
{
    public override object Answer(Request request)
    {
        var (input, people, team) = (request.Input, request.People, Teams.Asked(request, "team_id"));
        var users = team.Members.ConvertAll(member =>
        {
            var user = people.Of<UserMinimumData>(member.UserId);
            return new UserForTeamUserListData
            {
                id = user.id, name = user.name, userSymbolSettingData = user.userSymbolSettingData, teamJoinedAt = member.JoinedAt,
                battleRank = user.battleRank, arenaRank = people.ArenaRank(user.id), lastAccessedAt = user.lastAccessedAt,
            };
        });
        var sorted = (TeamUserList.SortColumn?)input.OptionalInt("sort_column") switch
        {
            TeamUserList.SortColumn.TeamJoinedAt => users.OrderBy(user => user.teamJoinedAt),
            TeamUserList.SortColumn.BattleRank => users.OrderByDescending(user => user.battleRank.classNo),
            TeamUserList.SortColumn.Leader => users.OrderBy(user => user.id == team.LeaderId ? 2 : team.SubleaderIds.Contains(user.id) ? 1 : 0),
            _ => users.OrderBy(user => user.lastAccessedAt),
        };
        var list = sorted.ToList();
        if (input.OptionalInt("sort_order") != (int)Sort.OrderType.Asc) list.Reverse();
        var (pager, page) = Pages.Cut(list, input.OptionalInt("page"));
        return new TeamUserListResponse { pager = pager, team = TeamView.Of(team), users = page };
    }
}
