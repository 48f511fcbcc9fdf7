namespace Halvo.Models.Data;

public static class UserProfile
{
    public enum ScoutStatus { None = 0, PossibleScout = 1, MyTeamMember = 2, AlreadyScoutRequested = 3 }
}
