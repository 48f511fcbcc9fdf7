/*
 * Carries one player's account, team, characters and belongings as plain data.
 * UserinfoResponseExtension answers questions over it and walks characters, skillCards, userItems
 * and userBattleItems without a null check, so those lists must be set, if only to empty ones.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserinfoResponse
{
    public UserLargeData user { get; set; }
    public int stoneHavingAmount { get; set; }
    public List<CharacterLargeData> characters { get; set; }
    /// <summary>
    /// Null means no team; the extension then reports neither leader nor sub-leader and shows the
    /// NoTeam text.
    /// </summary>
    public TeamLargeData? team { get; set; }
    public List<UserBattleItemData> userBattleItems { get; set; }
    public List<UserItemData> userItems { get; set; }
    public List<int> assembledItemIds { get; set; }
    public List<SkillCardData> skillCards { get; set; }
    public List<UserSoulData> userSouls { get; set; }
    public DateTime? ageAuthExpiresAt { get; set; }
    public int? battleWinCount { get; set; }
    public User.ArenaRankCode highestArenaRankCode { get; set; }
    public int? highestArenaRankNo { get; set; }
    public bool isBattleRookie { get; set; }
    public BattleRewardData? dailyBattleReward { get; set; }
    public BattleRewardData? dailyArenaReward { get; set; }
    public bool isReceivedDailyBattleReward { get; set; }
    public bool isReceivedDailyArenaReward { get; set; }
}
