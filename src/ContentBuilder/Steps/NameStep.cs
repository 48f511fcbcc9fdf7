using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>
/// Every name that the program asks for must exist: paths in its code, names it puts together (content/needed.txt), and
/// what steps have asked for with <see cref="Build.Need"/>.
/// </summary>
public sealed class NameStep : IStep
{
    public string Name => "names";

    public void Run(Build build)
    {
        var existing = Existing(build);
        var roots = existing.Select(name => name.Split('/')[0]).ToHashSet();
        var needed = NameList.Read(Path.Combine(build.Content, "needed.txt")).Select(name => (name, "needed.txt"))
            .Concat(CodeNames.Find(Path.Combine(build.Content, "../src/Halvo"), roots))
            .Concat(build.Needed).DistinctBy(need => need.Item1);
        foreach (var (name, who) in needed.Where(need => !existing.Contains(need.Item1) && !IsDownloadedEffect(need.Item1, existing)))
            build.Error($"{name} does not exist ({who})");
        foreach (var group in build.Assets.Where(asset => asset.Pack.Contains("__")).Distinct().GroupBy(asset => (GroupOf(asset.Pack), Path.ChangeExtension(asset.Name, null))))
            if (group.Count() > 1)
                build.Error($"{group.Key.Item1}: {group.Key.Item2} occurs in several bundles or with several extensions");
    }

    /// <summary>
    /// Built-in assets by path, "{bundle}/{path}" for downloads, and "{group}__/{path}" for bundles that answer together.
    /// A folder answers for all it holds.
    /// </summary>
    static HashSet<string> Existing(Build build)
    {
        var names = new HashSet<string>();
        foreach (var asset in build.Assets.Where(asset => asset.Pack != Asset.Drawn))
        {
            var path = Path.ChangeExtension(asset.Sheet ?? asset.Name, null);
            var group = GroupOf(asset.Pack);
            string[] places = asset.Pack == Asset.BuiltIn ? [path] : [$"{asset.Pack}/{path}", $"{group}/{path}"];
            // Whoever plays a sound need not know whether it is downloaded.
            if (group == "sound__")
                names.Add($"Sound/{path}");
            foreach (var place in places)
                for (var name = place; !string.IsNullOrEmpty(name); name = Path.GetDirectoryName(name)?.Replace('\\', '/'))
                    names.Add(name);
        }
        foreach (var (_, name) in build.Files("layouts", "*.xml"))
            names.Add(Path.ChangeExtension(name, null));
        return names;
    }

    /// <summary>Effects of fights are asked for by the same name, built in or not.</summary>
    static bool IsDownloadedEffect(string name, HashSet<string> existing) =>
        name.StartsWith("Effects/", StringComparison.Ordinal) && existing.Contains("skill_effects_bytes__/" + Path.GetFileName(name).ToLowerInvariant());

    static string GroupOf(string bundle) =>
        bundle.IndexOf("__", StringComparison.Ordinal) is var end and > 0 ? bundle[..(end + 2)] : bundle;
}
