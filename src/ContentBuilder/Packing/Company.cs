using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>
/// Which built-in pictures are seen together: those of one screen, else those of one area, else those of a folder. They share pages, so that
/// a screen needs few draw calls and the device holds little that nobody looks at.
/// </summary>
public sealed class Company
{
    /// <summary>What every screen is made of, much of it chosen by code.</summary>
    public const string Everywhere = "";

    static readonly string[] everywhere = ["Widgets/Buttons", "Widgets/Controls", "Widgets/Plates", "Widgets/Shapes", "Widgets/Signs"];

    /// <summary>Pixels up to which an area keeps its screens together: one page then serves all of them.</summary>
    const int SmallArea = 1 << 19;

    static readonly char[] ends = ['"', ' ', '\r', '\n', '\t'];

    readonly Dictionary<string, string[]> names;
    readonly Dictionary<string, HashSet<string>> screens = [];
    readonly HashSet<string> smallAreas;

    /// <param name="build">Whose layouts and compositions say what a screen shows.</param>
    /// <param name="assets">All that are built in.</param>
    public Company(Build build, IEnumerable<Asset> assets)
    {
        names = build.Files("layouts", "*.xml").Concat(build.Files("compositions", "*.comp"))
            .DistinctBy(static file => PathOf(file.Name)).AsParallel().ToDictionary(static file => PathOf(file.Name), static file => NamesIn(File.ReadAllText(file.File)));
        var parts = names.SelectMany(static layout => layout.Value.Where(name => name != layout.Key)).ToHashSet();
        foreach (var (file, name) in build.Files("layouts", "*.xml"))
            if (!parts.Contains(PathOf(name))) Visit(PathOf(name), PathOf(name), []);
        smallAreas = [.. assets.Where(PagePlan.CanShare).GroupBy(asset => AreaOf(GroupOf(asset)))
            .Where(static area => area.Sum(static asset => asset.Picture!.Width * asset.Picture.Height) < SmallArea).Select(static area => area.Key)];
    }

    public string Of(Asset asset) => GroupOf(asset) is var group && smallAreas.Contains(AreaOf(group)) ? AreaOf(group) : group;

    string GroupOf(Asset asset)
    {
        var name = PathOf(asset.Sheet ?? asset.Name);
        var folder = Path.GetDirectoryName(name)!.Replace('\\', '/');
        if (everywhere.Contains(folder)) return Everywhere;
        // What no layout names is chosen by code, few of it at a time.
        if ((screens.GetValueOrDefault(name) ?? screens.GetValueOrDefault(folder)) is not { } users) return $"{AreaOf(name)}/";
        if (users.Count == 1) return users.First();
        return users.Select(AreaOf).Distinct().ToList() is [var area] ? area : AreaOf(name);
    }

    void Visit(string name, string screen, HashSet<string> visited)
    {
        if (!visited.Add(name)) return;
        if (names.TryGetValue(name, out var found))
            foreach (var part in found) Visit(part, screen, visited);
        else if (screens.TryGetValue(name, out var known)) known.Add(screen);
        else screens[name] = [screen];
    }

    /// <summary>Also of all pictures of a folder or sheet, "Numbers/Home/time/*".</summary>
    static string[] NamesIn(string text) => [.. text.Split(ends).Where(static word => word.Contains('/')).Select(static word => word.EndsWith("/*") ? word[..^2] : word).Distinct()];

    static string PathOf(string name) => Path.ChangeExtension(name, null);

    static string AreaOf(string name) => name.Split('/')[0];
}
