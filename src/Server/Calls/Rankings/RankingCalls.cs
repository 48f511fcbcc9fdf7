namespace Halvo.Server;

static class RankingCalls
{
    public static readonly Call[] All =
    [
        new WeekScoreRanking(RankingPart.Top), new WeekScoreRanking(RankingPart.AroundSelf), new WeekScoreRanking(RankingPart.Friend),
        new MeritRanking(RankingPart.Top), new MeritRanking(RankingPart.AroundSelf), new MeritRanking(RankingPart.Friend),
        new TeamMeritRanking(RankingPart.Top), new TeamMeritRanking("around_my_team"),
        new ArenaRankingList(RankingPart.Top), new ArenaRankingList(RankingPart.AroundSelf),
    ];
}
