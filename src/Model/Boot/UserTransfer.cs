/*
 * Kinds and states of account transfer, numbered from 1 so that an unset 0 matches no name.
 */
namespace Halvo.Models.Data;

public static class UserTransfer
{
    public enum SnsType { Google = 1, Line = 2 }

    public enum SnsTokenStatus { Registrable = 1, Registered = 2, AnotherTokenRegistered = 3, AlreadyUsedToken = 4 }

    public enum SnsTransferStatus { PossibleTransfer = 1, AlreadyPlayed = 2, NotRegisteredToken = 3 }

    /// <summary>
    /// Shares its first two numbers and names with SnsTransferStatus, but they remain separate
    /// types.
    /// </summary>
    public enum CodeTransferStatus { PossibleTransfer = 1, AlreadyPlayed = 2, NotRegisteredCode = 3, AlreadyUsedCode = 4 }
}
