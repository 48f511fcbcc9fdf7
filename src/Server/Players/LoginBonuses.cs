using System;
using System.Collections.Generic;
using System.Linq;
using Halvo.Models.Data;

namespace Halvo.Server;

/// <summary>Each open series goes one step a game day, with the first look at the home screen.</summary>
sealed class LoginBonuses(World world, Player player, DateTime now)
{
    /// <summary>The lessons lead past the home without showing any.</summary>
    const int LessonsDone = 7600;

    /// <summary>Who was away for so long is welcomed back.</summary>
    const int DaysAway = 7;

    public List<LoginBonusData> Take()
    {
        if (player.TutorialProgress < LessonsDone) return [];
        var open = world.Master.World.loginBonuses.FindAll(series => (series.startAt ?? now) <= now && now < (series.endAt ?? DateTime.MaxValue));
        var (today, isBack) = (Clock.GameDay(now), IsBack());
        // The first day brings the daily series alone, and only who comes back gets a campaign.
        var isNew = Clock.GameDay(player.CreatedAt) == today;
        var chosen = open.FindAll(series => series.type == LoginBonus.Type.Normal || player.LoginBonuses.ContainsKey(series.id)
            || !isNew && (series.type == LoginBonus.Type.Event || isBack));
        foreach (var series in chosen)
            if (series.type == LoginBonus.Type.Campaign ? isBack : player.LoginBonuses.GetValueOrDefault(series.id)?.Term != Start(series)) player.LoginBonuses.Remove(series.id);
        return chosen.ConvertAll(Step);
    }

    /// <summary>What a clock that was wrong has noted for later does not count.</summary>
    bool IsBack()
    {
        var today = Clock.GameDay(now);
        return (today - player.LoginBonuses.Values.Select(state => state.Last).Where(last => last <= today).DefaultIfEmpty(today).Max()).TotalDays >= DaysAway;
    }

    /// <summary>Of the festival that a series belongs to: the next one begins it anew.</summary>
    static DateTime Start(LoginBonusData series) => series.type == LoginBonus.Type.Event ? series.startAt ?? default : default;

    LoginBonusData Step(LoginBonusData series)
    {
        var today = Clock.GameDay(now);
        var days = series.loginBonusCumulativeList;
        if (!player.LoginBonuses.TryGetValue(series.id, out var state)) player.LoginBonuses[series.id] = state = new() { Term = Start(series) };
        var last = days.Max(day => day.loginDays);
        var name = Limits.LoginBonus(series.id);
        var steps = state.Last != today && !player.Record.WasRewarded(name, Clock.Number(today)) && (state.Days < last || series.type == LoginBonus.Type.Normal);
        if (steps)
        {
            (state.Days, state.Last) = (state.Days >= last ? 1 : state.Days + 1, today);
            player.Record.Reward(name, Clock.Number(today));
            world.Stale.Add(player.Id);
            foreach (var day in days.Where(day => day.loginDays == state.Days)) new Bank(world, player, now).Give(day, "ログインボーナス");
        }
        return new LoginBonusData
        {
            id = series.id,
            priority = series.priority,
            npcId = series.npcId,
            type = series.type,
            assetBundleName = series.assetBundleName,
            startAt = series.startAt,
            endAt = series.endAt,
            loginBonusCumulativeList = days.ConvertAll(day => new LoginBonusCumulativeData
            {
                id = day.id,
                productNumber = day.productNumber,
                productType = day.productType,
                productParameters = day.productParameters,
                amount = day.amount,
                loginDays = day.loginDays,
                isFeatured = day.isFeatured,
                status = day.loginDays > state.Days ? LoginBonus.AcquireStatus.Unacquired
                    : day.loginDays == state.Days && steps ? LoginBonus.AcquireStatus.Acquisition : LoginBonus.AcquireStatus.Acquired,
            }),
        };
    }
}
