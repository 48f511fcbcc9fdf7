/*
 * Shapes of the answers about friends and friend requests. The paged lists expose their pager
 * through WithPage, so paging code can treat them alike, and they carry friendOfferCount beside
 * the entries.
 */
using System.Collections.Generic;

namespace Halvo.Models.Data;

/// <summary>
/// Adds the request's own id to the user's data, so an entry identifies the request as well as the
/// person.
/// </summary>
public class FriendRequestWithUserDetailData : UserWithTeamData
{
    public long friendRequestId { get; set; }
}

public class FriendInfoResponse
{
    public int friendCount { get; set; }
    public bool hasNewFriend { get; set; }
    public bool hasOutgoingFriendRequest { get; set; }
    public bool hasIncomingFriendRequest { get; set; }
}

public class FriendListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<UserWithTeamData> friends { get; set; }
    public int friendOfferCount { get; set; }
}

public class FriendOfferListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<FriendRequestWithUserDetailData> friendRequests { get; set; }
    public int friendOfferCount { get; set; }
}

public class FriendRequestListResponse : WithPage
{
    public PagerData pager { get; set; }
    public List<FriendRequestWithUserDetailData> friendRequests { get; set; }
    public int friendOfferCount { get; set; }
}

public class FriendSearchResponse
{
    /// <summary>
    /// May be null, unlike the user beside it.
    /// </summary>
    public TeamMinimumData? team { get; set; }
    public UserNormalData user { get; set; }
    public bool isFriend { get; set; }
    public bool isRequestingForFriendship { get; set; }
}

/// <summary>
/// This and the following answers are empty, so a caller must get changed lists or counts
/// elsewhere.
/// </summary>
public class FriendRequestResponse;

public class FriendRequestCancelResponse;

public class FriendOfferAcceptResponse;

public class FriendOfferRejectResponse;

public class FriendBreakUpResponse;
