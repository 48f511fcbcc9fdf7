using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>The steps of the arena: stars for wins, fewer for losses.</summary>
static class ArenaLadder
{
    const int FirstStep = 5, WinInHighest = 20, LossInHighest = 15, StreakForBonus = 3;

    /// <summary>Of the computer players that belong to this place; the first ones are easily beaten.</summary>
    public static int Strength(ArenaStanding standing) => standing.Code == User.ArenaRankCode.RankS ? 10
        : Math.Clamp(((int)standing.Code - 1) * 2 + (standing.No <= 2 ? 2 : 1), 1, 9);

    /// <returns>Stars won beyond the first: for the third win in a row and every further one.</returns>
    public static int StreakBonus(int streak) => streak >= StreakForBonus ? 1 : 0;

    /// <param name="challengeBonus">A star more for a win against stronger opponents.</param>
    public static void Win(Master master, Ranks ranks, int challengeBonus = 0)
    {
        var standing = ranks.Arena;
        standing.Wins++;
        var stars = 1 + StreakBonus(++ranks.ArenaStreak) + challengeBonus;
        if (standing.Code == User.ArenaRankCode.RankS) standing.Score += WinInHighest;
        else while (stars-- > 0) Rise(master, standing);
        if (standing.Code > ranks.HighestCode || (standing.Code == ranks.HighestCode && standing.No < ranks.HighestNo)) (ranks.HighestCode, ranks.HighestNo) = (standing.Code, standing.No);
    }

    /// <summary>Nothing is lost in the lowest class.</summary>
    public static void Lose(Master master, Ranks ranks)
    {
        var standing = ranks.Arena;
        ranks.ArenaStreak = 0;
        if (standing.Code == User.ArenaRankCode.RankS) standing.Score = Math.Max(0, standing.Score - LossInHighest);
        else if (standing.Code != User.ArenaRankCode.RankE && --standing.Stars < 0) Fall(master, standing);
    }

    static void Rise(Master master, ArenaStanding standing)
    {
        if (standing.Code == User.ArenaRankCode.RankS || ++standing.Stars < Row(master, standing)) return;
        standing.Stars = 0;
        if (standing.No > 1) standing.No--;
        else (standing.Code, standing.No) = (standing.Code + 1, standing.Code + 1 == User.ArenaRankCode.RankS ? null : FirstStep);
    }

    /// <summary>A step back, to a full row less one star.</summary>
    static void Fall(Master master, ArenaStanding standing)
    {
        if (standing.No < FirstStep) standing.No++;
        else (standing.Code, standing.No) = (standing.Code - 1, 1);
        standing.Stars = Row(master, standing) - 1;
    }

    /// <summary>Stars that lead to the next step.</summary>
    static int Row(Master master, ArenaStanding standing) =>
        master.Document.arenaRankMasters.FirstOrDefault(row => row.rankCode == standing.Code && row.rankNo == standing.No)?.starCount ?? 3;
}
