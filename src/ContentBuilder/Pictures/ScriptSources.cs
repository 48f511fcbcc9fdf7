using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;

namespace Halvo.ContentBuilder;

/// <summary>Finds all files that a script is made of, so that only what uses a changed file is drawn again.</summary>
public sealed partial class ScriptSources
{
    readonly Dictionary<string, string[]> imports = [];

    public Fingerprint FingerprintOf(string script)
    {
        var found = new HashSet<string>();
        var open = new Stack<string>([Path.GetFullPath(script)]);
        while (open.TryPop(out var file))
            if (found.Add(file))
                foreach (var import in ImportsOf(file))
                    open.Push(import);
        return new Fingerprint().AddFiles(Path.GetDirectoryName(script)!, found);
    }

    string[] ImportsOf(string file) => imports.TryGetValue(file, out var known) ? known
        : imports[file] = [.. Import().Matches(File.ReadAllText(file))
            .Select(match => Path.GetFullPath(match.Groups[1].Value, Path.GetDirectoryName(file)!))];

    [GeneratedRegex(@"\bfrom '(\.[^']+)'")]
    private static partial Regex Import();
}
