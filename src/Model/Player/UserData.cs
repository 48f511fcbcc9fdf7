using System;

namespace Halvo.Models.Data;

public class UserMinimumData : IdentifiableLong
{
    public long id { get; set; }
    public string name { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    public string userCode { get; set; }
    public int factionId { get; set; }
    public int teamId { get; set; }
    public DateTime? teamJoinedAt { get; set; }
    public UserBattleRankData battleRank { get; set; }
    public DateTime lastAccessedAt { get; set; }
}

public class UserNormalData : UserMinimumData
{
    public int coin { get; set; }
    public int ruby { get; set; }
    public string comment { get; set; }
    public int maxFriendCount { get; set; }

    public void UpdateRuby(DevoteResponse response) => ruby = response.rubyHavingAmount;

    public void UpdateRuby(SpotEnhanceResponse response) => ruby = response.rubyHavingAmount;
}

public class UserLargeData : UserNormalData
{
    public int tutorialProgress { get; set; }
    public int totalBattleCount { get; set; }
}
