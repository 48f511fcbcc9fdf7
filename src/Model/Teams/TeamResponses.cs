/*
 * Shapes the answers to calls about teams. Some carry a team in the detail that the call needs,
 * others a page of members or the tasks of a leader. The answers to changes are empty, so a caller
 * brings its loaded team up to date with methods such as EditComment or HireSubleader.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class TeamInfoResponse
{
    public TeamLargeData team { get; set; }
    /// <summary>
    /// Null when the team has no rank.
    /// </summary>
    public int? rankOfTeamMeritPointRanking { get; set; }
    public UserForTeamTopData? leader { get; set; }
    public List<UserForTeamTopData> topUsers { get; set; }
}

public class TeamRecommendedResponse
{
    /// <summary>
    /// These teams come with their requirement, which the plain TeamLargeData of the search by code
    /// lacks.
    /// </summary>
    public List<TeamWithRequirementData> teamInfoList { get; set; }
}

public class TeamSearchByTeamCodeResponse
{
    public TeamLargeData team { get; set; }
}

public class TeamUserListResponse : WithPage
{
    public PagerData pager { get; set; }
    /// <summary>
    /// The team comes with the page, so leader and subleaders among the users can be told by
    /// GetIsLeader and GetIsSubLeader.
    /// </summary>
    public TeamNormalData team { get; set; }
    public List<UserForTeamUserListData> users { get; set; }
}

public class UserTeamTopInfoResponse
{
    public TeamLargeData team { get; set; }
    public int? rankOfTeamMeritPointRanking { get; set; }
    public DateTime latestMemberJoinAt { get; set; }
    public bool hasMemberRequest { get; set; }
    public long? latestTeamChatId { get; set; }
    /// <summary>
    /// Named leaderUser here but leader in TeamInfoResponse; both can be null.
    /// </summary>
    public UserForTeamTopData? leaderUser { get; set; }
    public List<UserForTeamTopData> topUsers { get; set; }
}

public class UserTeamLeaderInfoResponse
{
    public int memberRequestCount { get; set; }
    /// <summary>
    /// Null when there is no recruiting entry.
    /// </summary>
    public TeamRequirementData? requirement { get; set; }
}

/// <summary>
/// Holds no id of the new team, which has to come from another call.
/// </summary>
public class TeamCreateResponse;

public class TeamTransferResponse;

public class TeamMemberRecruitmentEditResponse;

public class UserTeamRunForLeaderResponse;

public class UserTeamChangePrivacyTypeResponse;

public class UserTeamEditCommentResponse;

public class UserTeamDelegateLeadershipResponse;

public class UserTeamHireSubleaderResponse;

public class UserTeamFireSubleaderResponse;

public class UserTeamKickoutResponse;
