namespace Halvo.Server;

/// <param name="Uuid">The device that plays it; none when another account took its place there.</param>
sealed record Account(long Id, string? Uuid, string UserCode, bool HasAcceptedTerms);
