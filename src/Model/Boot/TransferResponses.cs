/*
 * Answers to the calls that move an account to another device, by social login or by code, and to
 * the tutorial's take-over calls. The confirm answers carry a status from UserTransfer, while the
 * transfer answers themselves are empty. The last record differs: it describes a user's team and
 * faction transfer, not the account.
 */
using System;
using System.Collections.Generic;

namespace Halvo.Models.Data;

public class SnsTransferInfoData
{
    public UserTransfer.SnsType snsType { get; set; }
    public bool isRegistered { get; set; }
}

public class SnsTransferInfoResponse
{
    public List<SnsTransferInfoData> transferInfoList { get; set; }
}

public class SnsConfirmTokenResponse
{
    public UserTransfer.SnsTokenStatus tokenStatus { get; set; }
}

public class SnsSaveTokenResponse;

public class SnsConfirmTransferResponse
{
    public UserTransfer.SnsTransferStatus transferStatus { get; set; }
}

public class SnsTransferResponse;

/// <summary>
/// Uses a status enum of its own, which also knows an already used code; do not mix it with the
/// social login one.
/// </summary>
public class CodeConfirmTransferResponse
{
    public UserTransfer.CodeTransferStatus transferStatus { get; set; }
}

public class CodeTransferResponse;

public class UserTakeOverResponse
{
    public string token { get; set; }
}

public class TutorialTakeOverResponse
{
    public string token { get; set; }
}

public class TutorialTakeOverConfirmResponse
{
    public string userName { get; set; }
}

public class UserTransferInfoResponse
{
    public PhaseData currentPhase { get; set; }
    public bool isScoutWishRegistered { get; set; }
    /// <summary>
    /// May be null, like the join request and the recommended team below, so check it before
    /// reading its members.
    /// </summary>
    public TeamRequirementData? scoutWishRequirement { get; set; }
    public int scoutRequestCount { get; set; }
    public bool isRequestingForJoin { get; set; }
    /// <summary>
    /// The expiry and the target team are separately nullable; a value in one does not prove that
    /// the other is set.
    /// </summary>
    public DateTime? joinRequestExpiresAt { get; set; }
    public TeamLargeData? joinRequestTargetTeam { get; set; }
    public TeamWithRequirementData? recommendedTeam { get; set; }
    public int factionPossibleTransferNum { get; set; }
    public bool factionTransferIsFirst { get; set; }
    public int factionTransferPoint { get; set; }
}
