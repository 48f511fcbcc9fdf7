/*
 * Describes a login bonus with its term and daily rewards, and tells whether it runs and whether
 * any bonus has something to show. ShouldDisplayLoginBonus looks for a day in the Acquisition
 * state; days already Acquired do not count.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Halvo.Models.Data;

public class LoginBonusData : Identifiable
{
    public int id { get; set; }
    public int priority { get; set; }
    public int? npcId { get; set; }
    public LoginBonus.Type type { get; set; }
    public string assetBundleName { get; set; }
    /// <summary>
    /// A null bound leaves that side open, because comparing null with a time is false. From 10:00
    /// to 12:00, IsOpen holds at 10:00 but no longer at 12:00.
    /// </summary>
    public DateTime? startAt { get; set; }
    public DateTime? endAt { get; set; }
    public List<LoginBonusCumulativeData> loginBonusCumulativeList { get; set; }

    public LoginBonusData()
    {
    }

    /// <summary>
    /// Leaves priority at 0 and npcId null.
    /// </summary>
    public LoginBonusData(int id, DateTime startAt, DateTime endAt, LoginBonus.Type type,
        List<LoginBonusCumulativeData> loginBonusCumulativeList, string assetBundleName)
    {
        this.id = id;
        this.startAt = startAt;
        this.endAt = endAt;
        this.type = type;
        this.loginBonusCumulativeList = loginBonusCumulativeList;
        this.assetBundleName = assetBundleName;
    }

    /// <summary>Ends at the very moment of <see cref="endAt"/>, a second earlier than other terms.</summary>
    public bool IsOpen(DateTime now) => !(startAt > now) && !(endAt <= now);

    /// <summary>Something was received with this login.</summary>
    public static bool ShouldDisplayLoginBonus(List<LoginBonusData> loginBonusList) => loginBonusList.Any(bonus =>
        bonus.loginBonusCumulativeList.Any(day => day.status == LoginBonus.AcquireStatus.Acquisition));
}
