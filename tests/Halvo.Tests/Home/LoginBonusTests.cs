/*
 * Checks what login bonuses make of their days: which reward is today's, which come next, which
 * days are on show, and which bonuses are listed at all. Bonus and Day build the records by hand,
 * and LoginBonusItemData and LoginBonusListData work out the answers from them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Ardun.Util;
using Halvo.Models.Data;
using Xunit;

namespace Halvo.Tests.Home;

public class LoginBonusTests : HostTest
{
    /// <param name="days">First and last day.</param>
    /// <param name="today">The days that this login has brought.</param>
    /// <param name="great">The featured days.</param>
    /// <param name="expected">Today, the next day, the next great day, first and last shown day; 0 for none.</param>
    [Theory]
    [InlineData(new[] { 1, 40 }, new[] { 15 }, new[] { 15, 38 }, new[] { 15, 16, 38, 5, 35 })]
    [InlineData(new[] { 1, 5 }, new[] { 5 }, new[] { 3 }, new[] { 5, 0, 0, 1, 5 })]
    [InlineData(new[] { 1, 7 }, new[] { 6, 4 }, new[] { 7 }, new[] { 4, 5, 7, 1, 7 })]
    [InlineData(new[] { 1, 60 }, new int[0], new[] { 7 }, new[] { 0, 0, 0, 1, 60 })]
    public void BonusKnowsWhatComesNext(int[] days, int[] today, int[] great, int[] expected)
    {
        // Days go in last first, so the answers can't lean on the order given. With days 1 to 40
        // and today 15, days 5 to 35 are shown, ten before and twenty after; the next great day is
        // 38, since 15 itself is not ahead.
        var bonus = new LoginBonusItemData(Bonus(1, 0, Enumerable.Range(days[0], days[1] - days[0] + 1).Reverse().Select(day => Day(day, today.Contains(day), great.Contains(day)))));
        int[] actual =
        [
            bonus.currentReward?.loginDays ?? 0, bonus.nextReward?.loginDays ?? 0, bonus.nextFeaturedReward?.loginDays ?? 0,
            bonus.displayedRewards[0].loginDays, bonus.displayedRewards[^1].loginDays,
        ];
        Assert.Equal(expected, actual);
    }

    [Fact]
    public void OnlyOpenBonusesOfThisLoginAreShownTheMostImportantFirst()
    {
        var now = DateTimeUtil.Now;
        var notYet = Bonus(1, 100, [Day(1, true)]);
        notYet.startAt = now.AddMinutes(1);
        var over = Bonus(2, 100, [Day(1, true)]);
        over.endAt = now;
        var known = Bonus(3, 100, [Day(1, false)]);
        List<LoginBonusData> all = [notYet, Bonus(4, 5, [Day(1, true)]), over, Bonus(5, 9, [Day(1, true)]), known, Bonus(6, 7, [Day(1, true)])];
        // Bonus 3 drops out because none of its days came with this login; the rest go by falling
        // priority: 9, 7, 5.
        Assert.Equal([5, 6, 4], new LoginBonusListData(all).loginBonusList.Select(bonus => bonus.loginBonusData.id));
    }

    static LoginBonusData Bonus(int id, int priority, IEnumerable<LoginBonusCumulativeData> days) =>
        new() { id = id, priority = priority, loginBonusCumulativeList = [.. days] };

    /// <summary>
    /// A day that isn't today's is marked Acquired, even one still ahead.
    /// </summary>
    static LoginBonusCumulativeData Day(int day, bool isToday, bool isGreat = false) =>
        new(day, day, isToday ? LoginBonus.AcquireStatus.Acquisition : LoginBonus.AcquireStatus.Acquired, isGreat, Product.Type.Coin, 1, 1);
}
