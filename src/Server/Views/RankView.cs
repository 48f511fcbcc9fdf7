using System;
using Halvo.Models.Data;

namespace Halvo.Server;

static class RankView
{
    /// <summary>The least score of the classes 12 to 1; each ends where the next begins.</summary>
    static readonly int[] Thresholds = [0, 100, 250, 450, 700, 1000, 1400, 1900, 2500, 3200, 4000, 5000];
    const int Highest = 999_999;

    public static UserBattleRankData BattleClass(int classNo) => new()
    {
        classNo = classNo,
        label = $"クラス{classNo}",
        requireScoreMin = Thresholds[12 - classNo],
        requireScoreMax = classNo == 1 ? Highest : Thresholds[13 - classNo] - 1,
    };

    public static int ClassOf(int score) => 12 - Array.FindLastIndex(Thresholds, least => least <= score);

    /// <summary>The score with which a class begins.</summary>
    public static int LeastScore(int classNo) => Thresholds[12 - classNo];

    public static UserArenaRankData Arena(ArenaStanding standing, int? place = null) => new()
    {
        rankCode = standing.Code,
        rankNo = standing.No,
        initRankCode = standing.StartCode,
        initRankNo = 5,
        starCount = standing.Stars,
        score = standing.Score,
        // None yet: the season's end has no reward to announce.
        winCount = standing.Wins > 0 ? standing.Wins : null,
        rankOfRanking = place,
    };
}
