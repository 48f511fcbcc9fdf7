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

    /// <summary>The display of a battle.</summary>
    const string Display = "Battle/Display";

    /// <summary>What stands together, though many layouts name some of it, by the beginnings of the names. The first that fits counts.</summary>
    static readonly (string Group, string[] Starts)[] families =
    [
        ("Widgets/Cards", ["Widgets/Cards/", "Battle/Status/"]),
        // Rooms have them, too.
        ("Battle/Emoticons", ["Battle/emo_", "Battle/Hand/tab", "Battle/Hand/word", "Battle/Hud/call_"]),
        (Display, ["Battle/Bars/", "Battle/Hand/", "Battle/Hud/", "Battle/btm_", "Battle/skill_icon_", "Numbers/BattleControlPlayerWindow/"]),
    ];

    /// <summary>The frame around all screens. Of what it holds besides the bar, little is ever seen.</summary>
    const string Frame = "Root/BaseScene";

    /// <summary>How a button's plates and signs for its states differ in name.</summary>
    static readonly string[] states = ["_pressed", "_ink"];

    /// <summary>Pixels up to which an area keeps its screens together: one page then serves all of them.</summary>
    const int SmallArea = 1 << 19;

    static readonly char[] ends = ['"', ' ', '\r', '\n', '\t'];

    readonly Dictionary<string, string[]> names;
    readonly ILookup<string, string> looks;
    readonly Dictionary<string, HashSet<string>> screens = [];
    readonly HashSet<string> smallAreas;

    /// <param name="build">Whose layouts and compositions say what a screen shows.</param>
    /// <param name="assets">All that are built in.</param>
    public Company(Build build, IEnumerable<Asset> assets)
    {
        looks = assets.Select(static asset => PathOf(asset.Name)).Where(static name => everywhere.Contains(FolderOf(name))).ToLookup(LookOf);
        names = build.Files("layouts", "*.xml").Concat(build.Files("compositions", "*.comp"))
            .DistinctBy(static file => PathOf(file.Name)).AsParallel().ToDictionary(static file => PathOf(file.Name), file => NamesIn(File.ReadAllText(file.File)));
        var parts = names.SelectMany(static layout => layout.Value.Where(name => name != layout.Key)).ToHashSet();
        foreach (var (file, name) in build.Files("layouts", "*.xml"))
            if (!parts.Contains(PathOf(name))) Visit(PathOf(name), PathOf(name), []);
        smallAreas = [.. assets.Where(PagePlan.CanShare).GroupBy(asset => AreaOf(GroupOf(asset)))
            .Where(static area => area.Sum(static asset => asset.Picture!.Width * asset.Picture.Height) < SmallArea).Select(static area => area.Key)];
    }

    public string Of(Asset asset) => GroupOf(asset) is var group && smallAreas.Contains(AreaOf(group)) ? AreaOf(group) : group;

    /// <summary>All of it is always seen: one large page saves draw calls.</summary>
    public static bool IsWhole(string group) => group is Everywhere or Display;

    string GroupOf(Asset asset)
    {
        var name = PathOf(asset.Sheet ?? asset.Name);
        foreach (var (family, starts) in families)
            if (starts.Any(name.StartsWith)) return family;
        var folder = FolderOf(name);
        var users = screens.GetValueOrDefault(name) ?? screens.GetValueOrDefault(folder);
        if (everywhere.Contains(folder) && (users is { Count: > 1 } || IsOfAllButtons(name))) return Everywhere;
        // What no layout names is chosen by code, few of it at a time.
        if (users == null) return $"{AreaOf(name)}/";
        if (users.Count == 1 && users.Contains(Frame)) return AreaOf(name) == AreaOf(Frame) ? Everywhere : $"{Frame}/{AreaOf(name)}";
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

    /// <summary>Also of all pictures of a folder or sheet, "Numbers/Home/time/*", and of a button's look, "yellow_medium".</summary>
    string[] NamesIn(string text) => [.. text.Split(ends).Distinct().SelectMany(word => !word.Contains('/') ? looks[word] : [word.EndsWith("/*") ? word[..^2] : word]).Distinct()];

    /// <summary>Under which layouts name a plate or sign, without its folder and in all its states.</summary>
    static string LookOf(string name) => states.Aggregate(Path.GetFileName(name), static (look, state) => look.EndsWith(state) ? look[..^state.Length] : look);

    /// <summary>Every plate of a size has the same shadow, and the same look while nobody may press it.</summary>
    static bool IsOfAllButtons(string name) => Path.GetFileName(name) is var look && (look.StartsWith("shadow_") || look.StartsWith("disabled_"));

    static string FolderOf(string name) => Path.GetDirectoryName(name)!.Replace('\\', '/');

    static string PathOf(string name) => Path.ChangeExtension(name, null);

    static string AreaOf(string name) => name.Split('/')[0];
}
