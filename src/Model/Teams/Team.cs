/*
 * Names the events of a team's news, which ActivityTypeExtension turns into text.
 */
namespace Halvo.Models.Data;

public static class Team
{
    public enum ActivityType
    {
        None = 1, RoomCreatedByTeammate = 2, MemberRequirementEdited = 3, MemberJoined = 4, LeaderChanged = 5,
        SubleaderHired = 6, SubleaderFired = 7
    }
}
