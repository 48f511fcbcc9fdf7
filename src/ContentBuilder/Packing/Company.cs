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
    static readonly char[] ends = ['"', ' ', '\r', '\n', '\t'];

    readonly Dictionary<string, string[]> names;
    readonly Dictionary<string, HashSet<string>> screens = [];

    public Company(Build build)
    {
        names = build.Files("layouts", "*.xml").Concat(build.Files("compositions", "*.comp"))
            .DistinctBy(static file => PathOf(file.Name)).AsParallel().ToDictionary(static file => PathOf(file.Name), static file => NamesIn(File.ReadAllText(file.File)));
        var parts = names.SelectMany(static layout => layout.Value.Where(name => name != layout.Key)).ToHashSet();
        foreach (var (file, name) in build.Files("layouts", "*.xml"))
            if (!parts.Contains(PathOf(name))) Visit(PathOf(name), PathOf(name), []);
    }

    public string Of(Asset asset)
    {
        var name = PathOf(asset.Sheet ?? asset.Name);
        var users = screens.GetValueOrDefault(name);
        if (users is { Count: 1 }) return users.First();
        return users?.Select(AreaOf).Distinct().ToList() is [var area] ? area : AreaOf(name);
    }

    void Visit(string name, string screen, HashSet<string> visited)
    {
        if (!visited.Add(name)) return;
        if (names.TryGetValue(name, out var found))
            foreach (var part in found) Visit(part, screen, visited);
        else if (screens.TryGetValue(name, out var known)) known.Add(screen);
        else screens[name] = [screen];
    }

    static string[] NamesIn(string text) => [.. text.Split(ends).Where(static word => word.Contains('/')).Distinct()];

    static string PathOf(string name) => Path.ChangeExtension(name, null);

    static string AreaOf(string name) => name.Split('/')[0];
}
