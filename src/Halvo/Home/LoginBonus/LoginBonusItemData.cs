using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo;

/// <summary>One bonus as it is presented: what there is today, tomorrow, and on the next great day.</summary>
public sealed class LoginBonusItemData
{
    const int ShownDaysBefore = 10;
    const int ShownDaysAfter = 20;

    public LoginBonusItemData(LoginBonusData data)
    {
        loginBonusData = data;
        // Where a day comes twice, the later one counts.
        var days = new SortedDictionary<int, LoginBonusCumulativeData>();
        foreach (var day in data.loginBonusCumulativeList) days[day.loginDays] = day;
        displayedRewards = [.. days.Values];
        currentReward = displayedRewards.Find(day => day.status == LoginBonus.AcquireStatus.Acquisition);
        if (currentReward is not { loginDays: var today }) return;
        nextReward = days.GetValueOrDefault(today + 1);
        nextFeaturedReward = displayedRewards.Find(day => day.isFeatured && day.loginDays > today);
        displayedRewards.RemoveAll(day => day.loginDays < today - ShownDaysBefore || day.loginDays > today + ShownDaysAfter);
    }

    public LoginBonusData loginBonusData { get; }

    public List<LoginBonusCumulativeData> displayedRewards { get; }

    public LoginBonusCumulativeData? currentReward { get; }

    public LoginBonusCumulativeData? nextReward { get; }

    /// <summary>May lie beyond the days that are shown.</summary>
    public LoginBonusCumulativeData? nextFeaturedReward { get; }

    public bool hasCurrentReward => currentReward != null;

    public bool hasNextReward => nextReward != null;

    public bool hasNextFeaturedReward => nextFeaturedReward != null;
}
