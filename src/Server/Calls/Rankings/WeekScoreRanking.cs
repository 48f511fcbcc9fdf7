using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The whole ranking, the part around the player, or that of his friends.</summary>
sealed class WeekScoreRanking(string part) : GetCall($"ranking/weekly_score_ranking/{part}")
{
    public override object Answer(Request request)
    {
        var rows = RankingPart.Of(request, new Rankings(request.World, request.Now).WeekScores(), part);
        return new WeeklyScoreRankingResponse
        {
            weeklyScoreRankingList = rows.ConvertAll(row =>
            {
                var user = request.People.Of<UserMinimumData>(row.Id);
                return new WeeklyScoreRankingForListData
                {
                    rank = row.Place,
                    score = row.Score,
                    userId = user.id,
                    userName = user.name,
                    userSymbolSettingData = user.userSymbolSettingData,
                };
            }),
        };
    }
}
