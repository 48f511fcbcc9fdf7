/*
 * Describes users as the team screens need them, and the entries of a team's news. An entry's type
 * selects the line to show, and its data holds the details, most of them nullable because they do
 * not apply to each type.
 */
using System;

namespace Halvo.Models.Data;

public class UserForTeamTopData : IdentifiableLong
{
    public long id { get; set; }
    public string name { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    /// <summary>
    /// Null when the user has no rank.
    /// </summary>
    public int? rankOfUserMeritPointRanking { get; set; }
}

public class UserForTeamUserListData : IdentifiableLong
{
    public long id { get; set; }
    public string name { get; set; }
    public UserSymbolSettingData userSymbolSettingData { get; set; }
    /// <summary>
    /// Nullable, unlike lastAccessedAt, so sorting or showing it must allow for a missing time.
    /// </summary>
    public DateTime? teamJoinedAt { get; set; }
    public UserBattleRankData battleRank { get; set; }
    public UserArenaRankData arenaRank { get; set; }
    public DateTime lastAccessedAt { get; set; }
}

public class UserWithTeamData
{
    /// <summary>
    /// Null for a user without a team.
    /// </summary>
    public TeamMinimumData? team { get; set; }
    public UserNormalData user { get; set; }
}

public class TeamActivityData : IdentifiableLong, DateModifiedAudit
{
    public long id { get; set; }
    public DateTime createdAt { get; set; }
    public DateTime updatedAt { get; set; }
    public Team.ActivityType type { get; set; }
    public TeamActivityMetaData data { get; set; }
}

public class TeamActivityMetaData
{
    public long? roomId { get; set; }
    public long? userId { get; set; }
    public string userName { get; set; }
    public int? characterMasterId { get; set; }

    /// <summary>
    /// Sets the nullable property from a definite id; "this" is needed because the parameter has
    /// the same name.
    /// </summary>
    public void SetCreateRoomId(long roomId) => this.roomId = roomId;
}
