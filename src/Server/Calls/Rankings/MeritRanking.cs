using Halvo.Models.Data;

namespace Halvo.Server;

sealed class MeritRanking(string part) : GetCall($"ranking/user_merit_point_ranking/{part}")
{
    public override object Answer(Request request)
    {
        var rows = RankingPart.Of(request, new Rankings(request.World, request.Now).MeritPoints(), part);
        return new UserMeritPointRankingResponse
        {
            userMeritPointRankingList = rows.ConvertAll(row =>
            {
                var user = request.People.Of<UserMinimumData>(row.Id);
                return new UserMeritPointRankingForListData
                {
                    rank = row.Place,
                    meritPoint = row.Score,
                    userId = user.id,
                    userName = user.name,
                    userSymbolSettingData = user.userSymbolSettingData,
                };
            }),
        };
    }
}
