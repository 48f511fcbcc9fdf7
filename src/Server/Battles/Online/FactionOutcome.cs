using System;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What a battle of the faction war means for one player: score for the war, merit, class, rewards.</summary>
sealed class FactionOutcome(World world, Bout bout, Player player, Battle.OrderSequence side, DateTime now)
{
    const int ScoreByMerit = 20;

    readonly OnlineRun run = bout.Online!;

    public BattlePostInfoResponse Settle(Battle.ResultType result)
    {
        SeasonChange.CatchUp(world, player, now);
        var (war, factionId, scores) = (Warring(), player.FactionId, new WarScores(world, bout, now));
        var users = scores.Of(side);
        var own = users.Find(user => user.userId == player.Id)!;
        var deserted = run.Deserters.Contains(player.Id);
        var rankings = new Rankings(world, now);
        var (formerPlace, formerPoints, formerClass) = (rankings.WeekScores().Of(player.Id)?.Place, player.Ranks.BattleClassScore, player.Ranks.BattleClass);
        var merit = deserted ? 0 : own.totalScore / ScoreByMerit;
        player.Ranks.MeritPoint += merit;
        if (!deserted) player.Ranks.WeekScore += own.totalScore;
        new FactionLadder(world, player, now).Move(result);
        var best = Best(null);
        var leads = Scores.Categories.Select(category => (Who: Best(category), category)).Where(static one => one.Who != null).ToList();
        var bonus = (best == player.Id ? world.Master.Document.mvpAdditionalRewardPercentage : 0)
            + leads.Count(one => one.Who == player.Id) * world.Master.Document.mvpCategoryAdditionalRewardPercentage;
        var prizes = new Prizes(world, player, now);
        var rewards = deserted ? [] : prizes.Give(result == Battle.ResultType.Win, Limits.FactionBattle);
        var opponent = war?.entries.Find(entry => entry.factionId != factionId);
        return new BattlePostInfoResponse
        {
            resultType = result,
            battleRoomScoreInfo = new BattleRoomScoreForPostInfoData { totalScore = users.Sum(user => user.totalScore), userScores = users },
            mvpUser = best is { } id ? new MvpUserData { userId = id, mvpScores = Scores.Categories.Select(category => Points(id, category)).ToList() } : null,
            categoryMvpUsers = leads.ConvertAll(one => new CategoryMvpUserData { userId = one.Who!.Value, mvpScore = Points(one.Who.Value, one.category) }),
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
            // Both sides: the best may stand on the other.
            roomUsers = bout.Combatants.OrderByDescending(fighter => fighter.Side == side).DistinctBy(fighter => fighter.UserId).Select(Member).ToList(),
            acquiredMyFactionScore = scores.Total(side),
            acquiredOpponentFactionScore = scores.Total(bout.Against(side).Order),
            beforeWeeklyScoreRankingRank = formerPlace,
            afterWeeklyScoreRankingRank = new Rankings(world, now).WeekScores().Of(player.Id)?.Place ?? 0,
            battleRewards = rewards,
            battleMvpRewards = prizes.Raise(rewards, bonus),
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

    /// <summary>Of all six; nobody when nothing was done.</summary>
    long? Best(Battle.ScoreCategory? category)
    {
        var best = bout.Combatants.GroupBy(fighter => fighter.UserId!.Value)
            .Select(user => (user.Key, Score: category is { } one ? Scores.Of(user, one) : Scores.Of(user).totalScore)).MaxBy(user => user.Score);
        return best.Score > 0 ? best.Key : null;
    }

    MvpScoreData Points(long userId, Battle.ScoreCategory category) =>
        new() { scoreCategory = category, score = Scores.Of(bout.Combatants.Where(fighter => fighter.UserId == userId), category) };

    RoomUserInfoForPostBattleData Member(Combatant fighter)
    {
        var companion = new Companion(world, player, fighter, now);
        return new RoomUserInfoForPostBattleData
        {
            user = companion.User, mainCharacter = companion.Character, isTeammate = companion.IsTeammate, isFriend = companion.IsFriend,
            isRookie = WarScores.IsRookie(world, fighter.UserId!.Value),
        };
    }
}
