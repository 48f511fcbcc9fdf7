using System;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>A player's way through the classes of the faction war.</summary>
sealed class FactionLadder(World world, Player player, DateTime now)
{
    const int WinPoints = 20, DrawPoints = 5, LossPoints = -10, WaitsForBattle = 8120, Fought = 8200;

    public void Move(Battle.ResultType result)
    {
        var (ranks, before) = (player.Ranks, player.Ranks.BattleClass);
        if (result == Battle.ResultType.Win) ranks.SeasonWins++;
        ranks.BattleClassScore = Math.Max(0, ranks.BattleClassScore + result switch { Battle.ResultType.Win => WinPoints, Battle.ResultType.Draw => DrawPoints, _ => LossPoints });
        ranks.BattleClass = RankView.ClassOf(ranks.BattleClassScore);
        if (player.TutorialProgress >= WaitsForBattle) player.TutorialProgress = Math.Max(player.TutorialProgress, Fought);
        if (ranks.BattleClass < before)
            Mails.Add(world, player.Id, new MailState
            {
                Subject = "クラス昇格", Category = Mail.CategoryType.Admin, Body = $"抗争でのクラスが{ranks.BattleClass}に上がりました！\n連合のみんなも、頼りにしています。",
            }, now);
    }
}
