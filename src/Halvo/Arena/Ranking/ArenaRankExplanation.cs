using Engine;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One letter of the ladder: a rung for each of its numbers.</summary>
public sealed class ArenaRankExplanation : BaseScript
{
    [Layout] User.ArenaRankCode rankCode = User.ArenaRankCode.RankE;

    /// <summary>From number 1 at the top.</summary>
    [Layout] ArenaRankRung[] rungs = [];

    public void Setup(UserArenaRankData mine)
    {
        for (var i = 0; i < rungs.Length; i++)
        {
            var number = i + 1;
            var stars = ArenaRankMasterData.Get(rankCode, number)?.starCount ?? 0;
            var isHere = mine.rankCode == rankCode && mine.rankNo == number;
            var isDone = mine.rankCode > rankCode || mine.rankCode == rankCode && mine.rankNo < number;
            rungs[i].Setup(number, stars, isHere ? mine.starCount ?? 0 : isDone ? stars : 0, isHere, isDone);
        }
    }
}
