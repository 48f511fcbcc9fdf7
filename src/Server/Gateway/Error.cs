namespace Halvo.Server;

/// <summary>Rows of the error table that the server names.</summary>
static class Error
{
    public const int Fault = 1001;
    public const int SessionEnded = 1002;
    /// <summary>Malformed, an id of somebody else, a bad signature or challenge.</summary>
    public const int Malformed = 1003;
    public const int TokenUnknown = 1005;
    public const int TextRefused = 1010;
    public const int TermsNotAccepted = 1019;
    public const int Rule = 1101;
    public const int Busy = 1102;
}
