namespace Halvo.Server;

/// <summary>What the server counts of a player, by day, week and life. Missions are differences of these numbers.</summary>
public enum Counter
{
    Login = 1,
    QuestCleared = 2,
    BattlePlayed = 3,
    BattleWon = 4,
    ArenaPlayed = 5,
    ArenaWon = 6,
    FactionBattlePlayed = 7,
    SkillUsed = 8,
    DamageDealt = 9,
    EnemyDefeated = 10,
    GachaDrawn = 11,
    CardEnhanced = 12,
    GearEnhanced = 13,
    GearEquipped = 14,
    NodeUnlocked = 15,
    RubyGiven = 16,
    FriendMade = 17,
    ChatPosted = 18,
    StoryCleared = 19,
    PartsExchanged = 20,
    CoinSpent = 21,
}
