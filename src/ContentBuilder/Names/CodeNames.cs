using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;

namespace Halvo.ContentBuilder;

/// <summary>Asset paths that stand as texts in the program: "ItemDataIcons/icon_coin".</summary>
public static partial class CodeNames
{
    /// <param name="roots">First folders of asset paths; other texts with a slash mean something else.</param>
    public static IEnumerable<(string Name, string Where)> Find(string sources, IReadOnlySet<string> roots) =>
        Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories).SelectMany(file =>
            PathText().Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value)
                .Where(name => roots.Contains(name.Split('/')[0])).Select(name => (name, Path.GetFileName(file))));

    [GeneratedRegex("\"([A-Z][A-Za-z]+(?:/[^\"/{}\\\\]+)+)\"")]
    private static partial Regex PathText();
}
