/*
 * Describes a login bonus and its list of rewards by login days.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public partial class LoginBonusData : Identifiable
{
    public int id { get; set; }
    public int priority { get; set; }
    public int? npcId { get; set; }
    public LoginBonus.Type type { get; set; }
    public string assetBundleName { get; set; }
    /// <summary>
    /// Start and end are nullable separately, so a bonus can lack either bound.
    /// </summary>
    public DateTime? startAt { get; set; }
    public DateTime? endAt { get; set; }
    public List<LoginBonusCumulativeData> loginBonusCumulativeList { get; set; }
}
