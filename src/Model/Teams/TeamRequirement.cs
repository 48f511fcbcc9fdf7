/*
 * Numbers the choices for finding and describing a team, with Any as 0 in each enum.
 */
namespace Halvo.Models.Data;

public static class TeamRequirement
{
    public enum TeamSearchPrivacyType { Any = 0, Public = 1, Private = 2 }

    public enum PlayStyle { Any = 0, Unspecified = 1, AimAtTheTop = 2, Friendly = 3, MyPace = 4 }

    public enum ActivityTime { Any = 0, Unspecified = 1, Daytime = 2, Nighttime = 3 }
}
