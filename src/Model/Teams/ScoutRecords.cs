/*
 * Describes scouting between teams and players from both sides. One record pairs the request with
 * the team, the other with the targeted player, and two more describe players who can be scouted.
 */
using System;

namespace Halvo.Models.Data;

public class TeamScoutRequestMinimumData : IdentifiableLong
{
    public long id { get; set; }
    public DateTime expiresAt { get; set; }
}

public class TeamScoutRequestWithTeamDetailData
{
    public UserNormalData user { get; set; }
    /// <summary>
    /// Same type as scoutRequest in TeamScoutRequestWithUserData; just the name of the property
    /// differs.
    /// </summary>
    public TeamScoutRequestMinimumData scoutOffer { get; set; }
    public TeamLargeData team { get; set; }
    public string teamLeaderUserName { get; set; }
}

public class TeamScoutRequestWithUserData
{
    public UserWithTeamData targetUser { get; set; }
    public UserNormalData requestedUser { get; set; }
    public TeamScoutRequestMinimumData scoutRequest { get; set; }
}

public class UserScoutWithRequirementData
{
    public UserNormalData user { get; set; }
    public TeamMinimumData? team { get; set; }
    public long? teamScoutRequestId { get; set; }
    public TeamRequirementData requirement { get; set; }

    /// <summary>
    /// Lets a list entry follow a request that was sent or withdrawn without a new search; null
    /// takes the id away.
    /// </summary>
    public void SetTeamScoutRequestId(long? id) => teamScoutRequestId = id;
}

/// <summary>
/// Like UserScoutWithRequirementData, but without the requirement and without a method to set the
/// id.
/// </summary>
public class UserScoutData
{
    public UserNormalData user { get; set; }
    public TeamMinimumData? team { get; set; }
    public long? teamScoutRequestId { get; set; }
}
