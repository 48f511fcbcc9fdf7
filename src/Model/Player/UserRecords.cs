using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserMyProfileData
{
    public bool isFactionExecutive { get; set; }
    public bool hasTeamNewNotice { get; set; }
    public int friendCount { get; set; }
    public bool hasFriendNewNotice { get; set; }
    public int? seasonBattleWinCount { get; set; }
    public int? rankOfWeeklyScoreRanking { get; set; }
    public int? rankOfUserMeritPointRanking { get; set; }
    public List<long> frequentlyUsedCharacterIds { get; set; }
    public List<int> frequentlyUsedSkillIds { get; set; }
    public UserBattleRankData battleRank { get; set; }
    public UserArenaRankData arenaRank { get; set; }
    public int userSymbolCount { get; set; }
}

public class UserProfileData
{
    public TeamNormalData? team { get; set; }
    public UserLargeData user { get; set; }
    public UserArenaRankData userArenaRank { get; set; }
    public bool isFriend { get; set; }
    public bool isRequestingForFriendship { get; set; }
    public bool isFactionExecutive { get; set; }
    public int? seasonBattleWinCount { get; set; }
    public int? rankOfWeeklyScoreRanking { get; set; }
    public int? rankOfUserMeritPointRanking { get; set; }
    public List<CharacterAvatarData> frequentlyUsedCharacters { get; set; }
    public UserProfile.ScoutStatus scoutStatus { get; set; }
}

public class UserNpcBondData
{
    public int npcId { get; set; }
    public int totalDevoteRuby { get; set; }
}

public class UserInfoForIconData : IdentifiableLong
{
    public long id { get; set; }
    public string name { get; set; }
    public int characterMasterId { get; set; }
}
