/*
 * Answers to sign-up, login, device check, terms, tutorial and challenge calls, as plain property
 * holders; those without members carry no data of their own.
 */
namespace Halvo.Models.Data;

public class PreSignupResponse
{
    public bool isRegistered { get; set; }
    /// <summary>
    /// May be null, unlike the token declared in SignupResponse, so check it before use.
    /// </summary>
    public string? token { get; set; }
}

public class SignupResponse
{
    public string token { get; set; }
}

public class SignupData
{
    public int userID { get; set; }
}

public class LoginResponse
{
    public string session { get; set; }
}

public class CheckDeviceResponse
{
    public bool isRegisterable { get; set; }
    public string message { get; set; }
}

public class AcceptTermsOfServiceResponse;

/// <summary>
/// A separate type from AcceptTermsOfServiceResponse, whose name differs by two letters.
/// </summary>
public class AcceptedTermsOfServiceResponse;

public class TutorialProgressUpdateResponse;

public class TutorialSkipToLoginBonusResponse;

public class ChallengeResponse
{
    public string challenge { get; set; }
}
