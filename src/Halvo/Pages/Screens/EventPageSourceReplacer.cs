using System.Collections.Generic;
using Halvo.Xml;

namespace Halvo.EventPage;

/// <summary>The values of a page, by the keys that stand in its texts.</summary>
public sealed class EventPageSourceReplacer : SourceReplacer
{
    public Dictionary<string, string> dict { get; } = [];

    /// <summary>What a placeholder says besides its key makes no difference.</summary>
    protected override string? GetValue(string key, IReadOnlyList<string> args) => dict.GetValueOrDefault(key, "");
}
