using Engine;

namespace Halvo.Models;

/// <summary>The body of a call that answers a challenge of the server instead of naming a session.</summary>
public abstract record ChallengeRequest : RequestBase
{
    [JsonKey] public string challenge => SessionText("challenge");

    [JsonKey] public string response => SessionText("response");
}
