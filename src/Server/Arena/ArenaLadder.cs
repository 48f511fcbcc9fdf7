using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A player's way up and down the arena: stars for wins, fewer for losses.</summary>
sealed class ArenaLadder(World world, Player player, DateTime now)
{
    const int FirstStep = 5, WinInHighest = 20, LossInHighest = 15, StreakForBonus = 3, LessonsDone = 7600, RisenProgress = 8000;

    readonly ArenaStanding standing = player.Ranks.Arena;

    /// <summary>Of the computer players that belong to this place; the first ones are easily beaten.</summary>
    public static int Strength(ArenaStanding standing) => standing.Code == User.ArenaRankCode.RankS ? 10
        : Math.Clamp(((int)standing.Code - 1) * 2 + (standing.No <= 2 ? 2 : 1), 1, 9);

    /// <returns>Stars beyond the first: for the third win in a row and every further one. The highest class counts points instead.</returns>
    public static int StreakBonus(User.ArenaRankCode code, int streak) => code != User.ArenaRankCode.RankS && streak >= StreakForBonus ? 1 : 0;

    /// <param name="challengeBonus">A star more for a win against stronger opponents.</param>
    public void Win(int challengeBonus = 0)
    {
        var (ranks, before) = (player.Ranks, standing.Code);
        standing.Wins++;
        var stars = 1 + StreakBonus(before, ++ranks.ArenaStreak) + challengeBonus;
        if (standing.Code == User.ArenaRankCode.RankS) standing.Score += WinInHighest;
        else while (stars-- > 0) Rise();
        if (standing.Code > ranks.HighestCode || (standing.Code == ranks.HighestCode && standing.No < ranks.HighestNo)) (ranks.HighestCode, ranks.HighestNo) = (standing.Code, standing.No);
        // The lessons lead through an arena battle of their own.
        if (player.TutorialProgress >= LessonsDone && standing is not { Code: User.ArenaRankCode.RankE, No: FirstStep }) player.TutorialProgress = Math.Max(player.TutorialProgress, RisenProgress);
        if (standing.Code > before)
            Mails.Add(world, player.Id, new MailState
            {
                Subject = "アリーナランク昇格", Category = Mail.CategoryType.Admin,
                Body = $"アリーナランクが{standing.Code.ToString()[^1]}に上がりました！\n相手も強くなりますが、この調子でいきましょう。",
            }, now);
    }

    /// <summary>Nothing is lost in the lowest class.</summary>
    public void Lose()
    {
        player.Ranks.ArenaStreak = 0;
        if (standing.Code == User.ArenaRankCode.RankS) standing.Score = Math.Max(0, standing.Score - LossInHighest);
        else if (standing.Code != User.ArenaRankCode.RankE && --standing.Stars < 0) Fall();
    }

    void Rise()
    {
        if (standing.Code == User.ArenaRankCode.RankS || ++standing.Stars < Row()) return;
        standing.Stars = 0;
        if (standing.No > 1) standing.No--;
        else (standing.Code, standing.No) = (standing.Code + 1, standing.Code + 1 == User.ArenaRankCode.RankS ? null : FirstStep);
    }

    /// <summary>A step back, to a full row less one star.</summary>
    void Fall()
    {
        if (standing.No < FirstStep) standing.No++;
        else (standing.Code, standing.No) = (standing.Code - 1, 1);
        standing.Stars = Row() - 1;
    }

    /// <summary>Stars that lead to the next step.</summary>
    int Row() => world.Master.Document.arenaRankMasters.FirstOrDefault(row => row.rankCode == standing.Code && row.rankNo == standing.No)?.starCount ?? 3;
}
