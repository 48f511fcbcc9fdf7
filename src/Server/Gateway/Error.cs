/*
 * Numbers that go to the client in a failed Reply, either directly through Reply.Failure or by way
 * of a thrown Refusal that Gate.Pass turns into one. They are separate from the HTTP status:
 * Malformed, for one, is sent with 400, 403 or 404, depending on where the request was stopped.
 */
namespace Halvo.Server;

/// <summary>Rows of the error table that the server names.</summary>
static class Error
{
    /// <summary>
    /// Api.Pass gives it with status 503 during maintenance, Gate.Pass for an exception it has no
    /// other answer for; the latter is logged with the request id.
    /// </summary>
    public const int Fault = 1001;
    /// <summary>
    /// Thrown by Gate.Admit when no account belongs to the session sent.
    /// </summary>
    public const int SessionEnded = 1002;
    /// <summary>Malformed, an id of somebody else, a bad signature or challenge.</summary>
    public const int Malformed = 1003;
    public const int TokenUnknown = 1005;
    public const int TextRefused = 1010;
    public const int TermsNotAccepted = 1019;
    public const int Rule = 1101;
    public const int Busy = 1102;
    /// <summary>
    /// Gate.Pass tests for this before DiskClosed, so an exception that fits both is told as a full
    /// disk.
    /// </summary>
    public const int DiskFull = 1103;
    public const int DiskClosed = 1104;

    public const int TeamFull = 2002;
    public const int TeamUnknown = 2003;
    public const int RequestWithdrawn = 2009;
    public const int OtherFaction = 2014;
    public const int NoTeam = 2901;

    public const int ScoutRefused = 6008;
    public const int RoomFull = 3003;
    public const int AlreadyLeft = 3007;
    public const int WrongPassword = 3009;
    public const int RoomUnknown = 3010;
    public const int RematchOver = 3014;
    public const int ArenaRoomFull = 26001;
    public const int ArenaRoomClosed = 26002;
    public const int ArenaRoomUnknown = 26003;
    public const int ArenaPaused = 23002;
    public const int OpponentFound = 17001;

    public const int NoSuchUser = 7001;
    public const int GearBoxFull = 7017;
    public const int PeriodOver = 8002;
    public const int BattleExpired = 4041;
    public const int BattleInvalid = 4042;
    public const int SoulsMissing = 9101;
    public const int AwakeningMissing = 9102;
    public const int FullyGrown = 9103;
    public const int NotAFriend = 11001;
    public const int OfferGone = 12005;
    public const int EnhancementClosed = 15007;
    public const int TopLevel = 15008;
    public const int TributeClosed = 18001;
    public const int EventOver = 27001;
}
