using System.Collections.Generic;

namespace Halvo.Server;

/// <summary>A request as it came in, whatever brought it.</summary>
sealed record Incoming(string Verb, string Path, byte[] Body)
{
    public IReadOnlyDictionary<string, string[]> Query { get; init; } = new Dictionary<string, string[]>();
    public string? Session { get; init; }
    public string? Signature { get; init; }
}
