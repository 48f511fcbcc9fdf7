/*
 * Shapes the answers about requests to join a team: the request, the request with its sender, and
 * a page of these.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>
/// Holds no user, which is why the list pairs it with a UserWithTeamData.
/// </summary>
public class TeamJoinRequestMinimumData
{
    public long id { get; set; }
    public DateTime expiresAt { get; set; }
    public DateTime createdAt { get; set; }
}

public class TeamJoinRequestWithUserDetailData
{
    public UserWithTeamData userWithTeamData { get; set; }
    public TeamJoinRequestMinimumData teamJoinRequest { get; set; }
}

public class TeamJoinRequestListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<TeamJoinRequestWithUserDetailData> teamJoinRequests { get; set; }
}

/// <summary>
/// This and the three types after it carry no data, so nothing about the changed request can be
/// read from them.
/// </summary>
public class TeamJoinRequestRequestResponse;

public class TeamJoinRequestCancelResponse;

public class TeamJoinRequestAcceptResponse;

public class TeamJoinRequestRejectResponse;
