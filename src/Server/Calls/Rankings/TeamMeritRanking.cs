using Halvo.Models.Data;

namespace Halvo.Server;

sealed class TeamMeritRanking(string part) : GetCall($"ranking/team_merit_point_ranking/{part}")
{
    public override object Answer(Request request)
    {
        var (ranking, society) = (new Rankings(request.World, request.Now).TeamMeritPoints(), request.World.Society);
        var rows = part == RankingPart.Top ? ranking.Page(request.Input, "team") : ranking.Around(Teams.Own(request).Id);
        return new TeamMeritPointRankingResponse
        {
            teamMeritPointRankingList = rows.ConvertAll(row =>
            {
                var team = society.Find((int)row.Id)!;
                return new TeamMeritPointRankingForListData
                {
                    rank = row.Place,
                    meritPoint = row.Score,
                    teamId = team.Id,
                    teamName = team.Name,
                    teamSymbolSettingData = team.Symbol,
                };
            }),
        };
    }
}
