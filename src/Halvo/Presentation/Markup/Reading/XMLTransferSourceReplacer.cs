using System.Collections.Generic;

namespace Halvo.Xml;

/// <summary>Pages show the keys themselves.</summary>
public sealed class XMLTransferSourceReplacer : SourceReplacer
{
    protected override string GetValue(string key, IReadOnlyList<string> args) => key;
}
