/*
 * Ranking records for merit points and battle points of users and teams, with the replies that
 * carry the merit lists. The short merit records hold a rank and its points, while the list
 * variants add the name and symbol needed to draw a row.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class UserMeritPointRankingData
{
    public int rank { get; set; }
    public int meritPoint { get; set; }
}

public class TeamMeritPointRankingData
{
    public int rank { get; set; }
    public int meritPoint { get; set; }
}

public class UserMeritPointRankingForListData
{
    public int rank { get; set; }
    public int meritPoint { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    public long userId { get; set; }
    public string userName { get; set; }
}

public class TeamMeritPointRankingForListData
{
    public int rank { get; set; }
    public int meritPoint { get; set; }
    public TeamSymbolSettingData teamSymbolSettingData { get; set; }
    /// <summary>
    /// Nullable although the name beside it is not, so a row can be shown even when there is no
    /// team to open.
    /// </summary>
    public int? teamId { get; set; }
    public string teamName { get; set; }
}

/// <summary>
/// Battle points are long, unlike the int merit points, so do not pass them through an int.
/// </summary>
public class UserSeasonBattlePointRankingData
{
    public int rank { get; set; }
    public long battlePoint { get; set; }
}

/// <summary>
/// One shape serves both teams and users: teamId and userId are each nullable, so test the id
/// before linking to either.
/// </summary>
public class BattlePointRankingData
{
    public int rank { get; set; }
    public long battlePoint { get; set; }
    public int factionId { get; set; }
    public string teamName { get; set; }
    public int? teamId { get; set; }
    public long? userId { get; set; }
    public string userName { get; set; }
    public int characterMasterId { get; set; }
}

public class UserMeritPointRankingResponse
{
    public List<UserMeritPointRankingForListData> userMeritPointRankingList { get; set; }
}

public class TeamMeritPointRankingResponse
{
    public List<TeamMeritPointRankingForListData> teamMeritPointRankingList { get; set; }
}
