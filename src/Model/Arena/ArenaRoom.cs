namespace Halvo.Models.Data;

public static class ArenaRoom
{
    public enum PrivacyType { Public = 1, PrivateRandom = 2, PrivateFixed = 3 }

    public enum RoomUserStatus
    {
        Prepare = 1, Ready = 2, ReadyForMatching = 3, RematchSelect = 4, RematchAccepted = 5, RematchCanceled = 6
    }

    public enum RoomDissolveType { MatchingTimeout = 1, RematchUserLeave = 2, RematchUserCancel = 3 }
}
