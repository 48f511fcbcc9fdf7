using Engine;

namespace Halvo.Models;

/// <summary>The body of a call made by a player who is logged in.</summary>
public abstract record SessionRequest : RequestBase
{
    [JsonKey] public string session => SessionText("session");
}
