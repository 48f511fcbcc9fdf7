/*
 * Shapes the answers to scouting calls. Requests list the targeted players, offers list the teams,
 * and both come in pages. The search by user code returns its one player directly in the response,
 * not in a list.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class ScoutTopInfoResponse
{
    public int scoutRequestingCount { get; set; }
}

public class ScoutSearchResponse
{
    public List<UserScoutWithRequirementData> userScouts { get; set; }
}

public class ScoutSearchByUserCodeResponse
{
    public UserNormalData user { get; set; }
    /// <summary>
    /// Null for a player without a team.
    /// </summary>
    public TeamMinimumData? team { get; set; }
    public long? teamScoutRequestId { get; set; }
}

public class ScoutRequestListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<TeamScoutRequestWithUserData> scoutRequests { get; set; }
}

public class ScoutOfferListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<TeamScoutRequestWithTeamDetailData> scoutOffers { get; set; }
}

/// <summary>
/// This type and those after it have no members; a caller that shows the changed state must update
/// its own data or ask for a list again.
/// </summary>
public class ScoutRequestResponse;

public class ScoutRequestCancelResponse;

public class ScoutOfferAcceptResponse;

public class ScoutOfferRejectResponse;

public class ScoutWishRegisterResponse;

public class ScoutWishEditResponse;

public class ScoutWishCancelResponse;
