/*
 * Names the states and options of rooms and their members as numbered enums.
 */
namespace Halvo.Models.Data;

public static class Room
{
    public enum RoomStatus { OpenForJoin = 1, WaitingForReady = 2, MemberAllReady = 3, Matching = 4, InBattle = 5, Closed = 6 }

    public enum RoomUserStatus
    {
        /// <summary>
        /// Covers both getting ready and the choice of a rematch, so one status field serves for
        /// both.
        /// </summary>
        Prepare = 1, Ready = 2, ReadyForMatching = 3, RematchSelect = 4, RematchAccepted = 5, RematchCanceled = 6
    }

    public enum PrivacyType { Public = 1, SameTeamOnly = 2, Private = 3, RoomMemberOnly = 4 }

    public enum MentionType { None = 1, All = 2, Person = 3 }
}
