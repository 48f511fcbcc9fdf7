namespace Ardun.Net.Http;

/// <summary>Names of the properties of a request that steer the filters.</summary>
public static class HttpRequestProperties
{
    /// <summary>The type of the expected answer.</summary>
    public const string ContractType = "Contract-Type";

    /// <summary>A function from bytes to <see cref="IHttpContent"/>, called on the worker that has received the body of the answer; null leaves the bytes as they are.</summary>
    public const string ContentReader = "Content-Reader";

    /// <summary>The object to send as JSON.</summary>
    public const string JsonContent = "Json-Content";

    /// <summary>A list of session-data keys, each optionally followed by "|" and the name of its parameter.</summary>
    public const string SessionParameters = "Session-Parameters";

    /// <summary>"true" when a challenge of the server must be answered first.</summary>
    public const string RequireChallenge = "Require-Challenge";

    /// <summary>"true" when the caller deals with a refusal himself: nobody else hears of it.</summary>
    public const string IsRefusalQuiet = "Is-Refusal-Quiet";

    /// <summary>"true" when nobody is to be asked whether it shall be sent once more.</summary>
    public const string IsLossQuiet = "Is-Loss-Quiet";
}
