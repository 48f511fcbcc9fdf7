/*
 * Numbers the sort columns of the team, join request and friend lists, and the direction.
 */
namespace Halvo.Models.Data;

public static class TeamUserList
{
    /// <summary>
    /// The numbers belong to their own list: 2 is TeamJoinedAt here, but RequestedAt and
    /// FriendRegistrationAt in the other two.
    /// </summary>
    public enum SortColumn { LastAccessedAt = 1, TeamJoinedAt = 2, BattleRank = 3, Leader = 4 }
}

public static class TeamJoinRequestList
{
    public enum SortColumn { LastAccessedAt = 1, RequestedAt = 2 }
}

public static class FriendList
{
    public enum SortColumn { LastAccessedAt = 1, FriendRegistrationAt = 2, PlayStartAt = 3 }
}

public static class Sort
{
    public enum OrderType { Asc = 1, Desc = 2 }
}
