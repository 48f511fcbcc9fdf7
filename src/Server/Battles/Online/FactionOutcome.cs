using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a battle of the faction war means for one player: score for the war, merit, class, rewards.</summary>
sealed class FactionOutcome(World world, Bout bout, Player player, Battle.OrderSequence side, Lobby? lobby, DateTime now)
{
    const int RookieBattles = 10, RookieRate = 20, ScoreByMerit = 20;

    readonly OnlineRun run = bout.Online!;

    public BattlePostInfoResponse Settle(Battle.ResultType result)
    {
        SeasonChange.CatchUp(world, player, now);
        var (war, factionId) = (Warring(), player.FactionId);
        var users = bout.Combatants.Where(fighter => fighter.Side == side).GroupBy(fighter => fighter.UserId!.Value).Select(user => Score(user.Key, user)).ToList();
        var own = users.Find(user => user.userId == player.Id)!;
        var deserted = run.Deserters.Contains(player.Id);
        var rankings = new Rankings(world, now);
        var (formerPlace, formerPoints, formerClass) = (rankings.WeekScores().Of(player.Id)?.Place, player.Ranks.BattleClassScore, player.Ranks.BattleClass);
        var merit = deserted ? 0 : own.totalScore / ScoreByMerit;
        player.Ranks.MeritPoint += merit;
        if (!deserted) player.Ranks.WeekScore += own.totalScore;
        // Once a battle, however many players fought in it.
        if (lobby != null && bout.Combatants.Find(fighter => fighter.Side == side && !fighter.IsBot)?.UserId == player.Id) world.WarMap.Bring(lobby.PhaseWarId, factionId, users.Sum(user => user.totalScore));
        new FactionLadder(world, player, now).Move(result);
        var best = Best(null);
        var opponent = war?.entries.Find(entry => entry.factionId != factionId);
        return new BattlePostInfoResponse
        {
            resultType = result,
            battleRoomScoreInfo = new BattleRoomScoreForPostInfoData { totalScore = users.Sum(user => user.totalScore), userScores = users },
            mvpUser = best is { } id ? new MvpUserData { userId = id, mvpScores = Scores.Categories.Select(category => Points(id, category)).ToList() } : null,
            categoryMvpUsers = Scores.Categories.Select(category => (Who: Best(category), category)).Where(one => one.Who != null)
                .Select(one => new CategoryMvpUserData { userId = one.Who!.Value, mvpScore = Points(one.Who.Value, one.category) }).ToList(),
            bondBoostScoreBonusRate = own.bondBoostScoreBonusRate,
            acquiredBondBoostScore = own.bondBoostScore,
            additionalScoreBonuses = own.additionalScoreBonuses,
            acquiredScore = own.totalScore,
            receivedMeritPoint = merit,
            userMeritPointRanking = rankings.MeritPoints().Of(player.Id) is { } place ? new() { rank = place.Place, meritPoint = place.Score } : new(),
            spot = Spot(war)!,
            situation = new PhaseWarSituationData
            {
                ally = new() { factionId = factionId, score = war?.entries.Find(entry => entry.factionId == factionId)?.score ?? 0 },
                opponent = new() { factionId = opponent?.factionId ?? Opponents, score = opponent?.score ?? 0 },
            },
            roomUsers = bout.Combatants.Where(fighter => fighter.Side == side).DistinctBy(fighter => fighter.UserId).Select(Member).ToList(),
            acquiredMyFactionScore = users.Sum(user => user.totalScore),
            acquiredOpponentFactionScore = Scores.Of(bout.Combatants.Where(fighter => fighter.Side != side)).totalScore,
            beforeWeeklyScoreRankingRank = formerPlace,
            afterWeeklyScoreRankingRank = new Rankings(world, now).WeekScores().Of(player.Id)?.Place ?? 0,
            battleRewards = deserted ? [] : new Prizes(world, player, now).Give(result == Battle.ResultType.Win, Limits.FactionBattle),
            battleMvpRewards = best == player.Id && !deserted ? new Prizes(world, player, now).GiveToBest() : [],
            beforeBattleRankScore = formerPoints,
            afterBattleRankScore = player.Ranks.BattleClassScore,
            beforeBattleRank = RankView.BattleClass(formerClass),
            afterBattleRank = RankView.BattleClass(player.Ranks.BattleClass),
            ordealMissionInfo = new OrdealMissionInfoData { missions = new Ordeals(world, player, now).List(seen: true) },
        };
    }

    int Opponents => side == run.LeftOrder ? run.RightFactionId : run.LeftFactionId;

    PhaseWarData? Warring() => new Wars(world, now).Today.Find(war => war.id == run.WarId);

    /// <summary>After a phase has ended, the home of the faction stands for the spot.</summary>
    SeasonSpotData? Spot(PhaseWarData? war)
    {
        var id = war?.spot.spotId ?? world.Master.World.homes.Find(home => home.factionId == player.FactionId)?.spotId;
        return world.WarMap.Spots.Find(spot => spot.SpotId == id) is { } spot ? new Wars(world, now).Spot<SeasonSpotData>(spot) : null;
    }

    BattleUserScoreForPostInfoData Score(long userId, IEnumerable<Combatant> fighters)
    {
        var score = Scores.Of(fighters);
        var grade = Verdict.Grade(bout, side);
        var bonus = score.totalScore * grade switch { Battle.ResultScoreBonusType.BigWin => 50, Battle.ResultScoreBonusType.Win => 30, Battle.ResultScoreBonusType.Draw => 10, _ => 0 } / 100;
        var boost = Boost(userId);
        var boosted = score.totalScore * boost / 100;
        var isRookie = world.FindPlayer(userId) is { Ranks.Battles: <= RookieBattles };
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
        return Bonds.Leaders(world.Master, team.FactionId).Select(npcId => bonds.ScoreBonus(team, npcId)).DefaultIfEmpty().Max();
    }

    /// <summary>Of all six; nobody when nothing was done.</summary>
    long? Best(Battle.ScoreCategory? category)
    {
        var best = bout.Combatants.GroupBy(fighter => fighter.UserId!.Value)
            .Select(user => (user.Key, Score: category is { } one ? Scores.Of(user, one) : Scores.Of(user).totalScore)).MaxBy(user => user.Score);
        return best.Score > 0 ? best.Key : null;
    }

    MvpScoreData Points(long userId, Battle.ScoreCategory category) =>
        new() { scoreCategory = category, score = Scores.Of(bout.Combatants.Where(fighter => fighter.UserId == userId), category) };

    RoomUserInfoForPostBattleData Member(Combatant ally)
    {
        var companion = new Companion(world, player, ally, now);
        return new RoomUserInfoForPostBattleData
        {
            user = companion.User, mainCharacter = companion.Character, isTeammate = companion.IsTeammate, isFriend = companion.IsFriend,
            isRookie = world.FindPlayer(ally.UserId!.Value) is { Ranks.Battles: <= RookieBattles },
        };
    }
}
