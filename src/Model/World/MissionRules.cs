using System;
using System.Collections.Generic;
using Halvo.Models.Data;

namespace Halvo.Models.World;

/// <summary>A mission and what moves it on. A received one gives way to the next of its chain.</summary>
public class MissionRules
{
    public MissionData mission { get; set; }
    public WorldCounter counter { get; set; }
    public int? nextMissionId { get; set; }
    /// <summary>False for those that appear only when the mission before them is done.</summary>
    public bool isFirst { get; set; }
    /// <summary>Game days on which it begins; none: every day.</summary>
    public List<DayOfWeek> days { get; set; } = [];
    /// <summary>Only for those who have won so many quests, and fewer than <see cref="below"/>.</summary>
    public int from { get; set; }
    public int? below { get; set; }
}

/// <summary>A mission of an ordeal slot; they follow one another by <c>order</c>. Those of newcomers come once, before all others.</summary>
public class OrdealRules
{
    public MissionData mission { get; set; }
    public WorldCounter counter { get; set; }
    public int slot { get; set; }
    public int order { get; set; }
    public Mission.OrdealBonusType bonusType { get; set; }
    /// <summary>Dealt only while this event is open.</summary>
    public int? eventId { get; set; }
}

/// <summary>What the server counts for missions.</summary>
public enum WorldCounter
{
    Login = 1, QuestCleared = 2, StoryRead = 3, BattlePlayed = 4, BattleWon = 5, ArenaWon = 6, SkillUsed = 7, DamageDealt = 8,
    HpHealed = 9, EnemyKnockedOut = 10, ChainBurst = 11, AdditionalAttack = 12, GachaDrawn = 13, CardEnhanced = 14,
    GearEnhanced = 15, NodeUnlocked = 16, RubyGiven = 17, FriendMade = 18, ChatPosted = 19, CoinSpent = 20
}
