using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a battle of the faction war does to a player's standing.</summary>
sealed class FactionLadder(World world, Player player, DateTime now)
{
    const int WinPoints = 20, DrawPoints = 5, LossPoints = -10, ScoreForMerit = 20, WaitsForBattle = 8120, Fought = 8200;

    /// <param name="score">What the player's fighting was worth, bonuses included.</param>
    public void Add(Battle.ResultType result, int score)
    {
        var ranks = player.Ranks;
        ranks.Battles++;
        if (result == Battle.ResultType.Win)
        {
            ranks.Wins++;
            ranks.SeasonWins++;
        }
        ranks.WeekScore += score;
        ranks.MeritPoint += score / ScoreForMerit;
        ranks.BattleClassScore = Math.Max(0, ranks.BattleClassScore + result switch { Battle.ResultType.Win => WinPoints, Battle.ResultType.Draw => DrawPoints, _ => LossPoints });
        var (before, after) = (ranks.BattleClass, RankView.ClassOf(ranks.BattleClassScore));
        ranks.BattleClass = after;
        if (player.TutorialProgress >= WaitsForBattle) player.TutorialProgress = Math.Max(player.TutorialProgress, Fought);
        if (after < before)
            Mails.Add(world, player.Id, new MailState
            {
                Subject = "クラス昇格", Category = Mail.CategoryType.Admin, Body = $"抗争でのクラスが{after}に上がりました！\n連合のみんなも、頼りにしています。",
            }, now);
    }
}
