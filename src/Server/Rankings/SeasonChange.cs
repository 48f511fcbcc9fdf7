using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>What ends with a week, a season or a month: the player starts anew, and the rewards of his place wait in the present box.</summary>
static class SeasonChange
{
    const int FirstStep = 5;

    public static void CatchUp(World world, Player player, DateTime now)
    {
        var ranks = player.Ranks;
        if (ranks.Week != Clock.GameWeek(now)) EndWeek(world, player, now);
        if (ranks.MeritSeason != FactionCalendar.Season(now).id) EndSeason(world, player, now);
        if (ranks.ArenaSeason != ArenaCalendar.Id(now)) EndMonth(world, player, now);
    }

    static void EndWeek(World world, Player player, DateTime now)
    {
        var (ranks, week, document) = (player.Ranks, Clock.GameWeek(now), world.Master.Document);
        // A week, a season or a month that was left by mistake is paid when it is left first.
        if (ranks.WeekScore > 0 && player.Record.Reward(Limits.WeekRanking, Clock.Number(ranks.Week) / 7) && new Rankings(world, ranks.Week.AddDays(7).AddHours(5).AddSeconds(-1)).WeekScores().Of(player.Id) is { } place)
        {
            var section = document.weeklyScoreRankingRewardSections.OrderBy(row => row.lowestRank).FirstOrDefault(row => place.Place <= row.lowestRank);
            Give(world, player, document.weeklyScoreRankingRewardSectionProducts.Where(row => row.sectionId == section?.id), $"週間ランキング{place.Place}位の報酬", now);
        }
        ranks.FormerWeekScore = ranks.Week == week.AddDays(-7) ? ranks.WeekScore : 0;
        (ranks.Week, ranks.WeekScore) = (week, 0);
    }

    static void EndSeason(World world, Player player, DateTime now)
    {
        var (ranks, document) = (player.Ranks, world.Master.Document);
        var end = FactionCalendar.SeasonEnd(ranks.MeritSeason);
        if (ranks.MeritPoint > 0 && player.Record.Reward(Limits.SeasonRanking, ranks.MeritSeason) && new Rankings(world, end).MeritPoints().Of(player.Id) is { } place)
        {
            var faction = world.WarHistory.Find(FactionCalendar.EndedPhase(end))?.Rankings.Find(row => row.factionId == player.FactionId)?.rank ?? FactionData.RANKING_COUNT;
            var section = document.seasonMeritPointRankingRewardSections.Where(row => row.factionRank == faction).OrderBy(row => row.lowestRank)
                .FirstOrDefault(row => place.Place <= row.lowestRank);
            Give(world, player, document.seasonMeritPointRankingRewardSectionProducts.Where(row => row.sectionId == section?.id), $"貢献ランキング{place.Place}位の報酬", now);
        }
        var season = FactionCalendar.Season(now).id;
        ranks.FormerMeritPoint = ranks.MeritSeason == season - 1 ? ranks.MeritPoint : 0;
        (ranks.MeritSeason, ranks.MeritPoint, ranks.SeasonWins) = (season, 0, 0);
    }

    static void EndMonth(World world, Player player, DateTime now)
    {
        var (ranks, document) = (player.Ranks, world.Master.Document);
        var former = ranks.Arena;
        // Back from a month that was a mistake: the steps won in this one are still his.
        if (ranks.ArenaSeason > ArenaCalendar.Id(now) && ranks.FormerArena != null) (ranks.Arena, ranks.FormerArena) = (ranks.FormerArena, null);
        else if (ranks.ArenaSeason != 0)
        {
            // In the list of the last season: he is shown that one, also when he was away for longer.
            var place = new Rankings(world, now.AddDays(-now.Day)).Arena(former: false).Of(player.Id)?.Place ?? int.MaxValue;
            var section = document.arenaRankRewardSections.Where(row => row.rankCode == former.Code).OrderBy(row => row.lowestRank ?? int.MaxValue)
                .FirstOrDefault(row => place <= (row.lowestRank ?? int.MaxValue));
            if (former.Wins > 0 && player.Record.Reward(Limits.ArenaSeason, ranks.ArenaSeason)) Give(world, player, document.arenaRankRewardSectionProducts.Where(row => row.sectionId == section?.id), "アリーナシーズンの報酬", now);
            // The letter stays, its steps are to be won again; the highest class is for one season.
            var code = former.Code == User.ArenaRankCode.RankS ? User.ArenaRankCode.RankA : former.Code;
            (ranks.FormerArena, ranks.Arena) = (former, new ArenaStanding { Code = code, No = FirstStep, StartCode = code });
        }
        ranks.ArenaSeason = ArenaCalendar.Id(now);
    }

    static void Give(World world, Player player, IEnumerable<Product> rewards, string reason, DateTime now)
    {
        foreach (var reward in rewards) Gifts.Add(world, player.Id, reward, reason, now);
    }
}
