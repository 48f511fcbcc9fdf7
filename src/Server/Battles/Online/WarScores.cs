using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a battle of the faction war is worth to each side: the deeds of its players with everything that raises them. The war counts the same points.</summary>
sealed class WarScores(World world, Bout bout, DateTime now)
{
    const int RookieBattles = 10, RookieRate = 20;

    public static bool IsRookie(World world, long userId) => world.FindPlayer(userId) is { Ranks.Battles: <= RookieBattles };

    public List<BattleUserScoreForPostInfoData> Of(Battle.OrderSequence side) =>
        bout.Combatants.Where(fighter => fighter.Side == side).GroupBy(fighter => fighter.UserId!.Value).Select(user => Score(side, user.Key, user)).ToList();

    public int Total(Battle.OrderSequence side) => Of(side).Sum(user => user.totalScore);

    /// <summary>Once, before anybody is told how the war stands.</summary>
    public void Book()
    {
        var run = bout.Online!;
        world.WarMap.Bring(run.WarId, run.LeftFactionId, Total(run.LeftOrder));
        world.WarMap.Bring(run.WarId, run.RightFactionId, Total(bout.Against(run.LeftOrder).Order));
    }

    BattleUserScoreForPostInfoData Score(Battle.OrderSequence side, long userId, IEnumerable<Combatant> fighters)
    {
        var score = Scores.Of(fighters);
        var grade = Verdict.Grade(bout, side);
        var bonus = score.totalScore * grade switch { Battle.ResultScoreBonusType.BigWin => 50, Battle.ResultScoreBonusType.Win => 30, Battle.ResultScoreBonusType.Draw => 10, _ => 0 } / 100;
        var boost = Boost(userId);
        var boosted = score.totalScore * boost / 100;
        var isRookie = IsRookie(world, userId);
        var helped = isRookie ? score.totalScore * RookieRate / 100 : 0;
        return new BattleUserScoreForPostInfoData
        {
            userId = userId,
            totalScore = score.totalScore + bonus + boosted + helped,
            bondBoostScoreBonusRate = boost > 0 ? boost : null,
            bondBoostScore = boost > 0 ? boosted : null,
            additionalScoreBonuses = isRookie ? [new() { type = Battle.AdditionalScoreBonusType.Rookie, rate = RookieRate, score = helped }] : [],
            resultScoreBonusType = grade,
            resultScoreBonus = bonus,
            categoryScores = score.categoryScores,
        };
    }

    int Boost(long userId)
    {
        if (world.Society.TeamOf(userId) is not { } team) return 0;
        var bonds = new Bonds(world, now);
        return Bonds.Leaders(world.Master, team.FactionId).Select(npcId => bonds.ScoreBonus(team, npcId, bout.Online!.BeganAt)).DefaultIfEmpty().Max();
    }
}
