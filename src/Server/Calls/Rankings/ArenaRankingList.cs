using Halvo.Models.Data;

namespace Halvo.Server;

sealed class ArenaRankingList(string part) : GetCall($"arena/ranking/{part}")
{
    public override object Answer(Request request)
    {
        var former = request.Input.Int("ranking_season_type") == (int)Arena.RankingSeasonType.Prev;
        var rows = RankingPart.Of(request, new Rankings(request.World, request.Now).Arena(former), part);
        return new ArenaRankingResponse
        {
            arenaRankingList = rows.ConvertAll(row =>
            {
                var (user, rank) = (request.People.Of<UserMinimumData>(row.Id), request.People.ArenaRank(row.Id, former));
                rank.rankOfRanking = row.Place;
                return new ArenaRankingListData
                {
                    rank = row.Place,
                    score = rank.score ?? 0,
                    userId = user.id,
                    userName = user.name,
                    userSymbolSettingData = user.userSymbolSettingData,
                    arenaRank = rank,
                };
            }),
        };
    }
}
