using System.Collections.Generic;
using Engine;

namespace Halvo.EventPage;

/// <summary>Shows its object only on pages that are opened with a certain parameter.</summary>
[PageElement]
public sealed class HasKeySwitch : PageContentsComponent
{
    [Layout("key")] string source = "";

    public string key { get; set; } = "";

    public override void ReplaceSource(ReplaceDelegate replace) => key = replace(source);

    public void Switch(IReadOnlyDictionary<string, string> parameters) => Object.Active = parameters.ContainsKey(key);
}
