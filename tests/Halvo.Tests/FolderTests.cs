/*
 * Holds the game's folders against the rules in the architecture page. Regexes turn the page into
 * an order of folders, shared folders, groups of neighbours and a table of excepted classes, and
 * the references in the compiled assembly are checked against these. A second test scans the
 * source text for partial classes whose layout fields are spread over several files. The page is
 * input here, so rewording it can fail a test as well as a change of code can.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Xunit;

namespace Halvo.Tests;

/// <summary>What docs/architecture.md says of the game's folders holds for everything that the compiler saw.</summary>
public sealed partial class FolderTests
{
    /// <summary>
    /// Has to stand before Order: static fields are initialised in the order of the text, and Lines
    /// reads this one.
    /// </summary>
    static readonly string Page = File.ReadAllText(Path.Combine(GameLayouts.Content, "../docs/architecture.md"));
    static readonly string[] Order = Lines("Order", " < ").Single();

    [Fact]
    public void FoldersUseOnlyThoseBeforeThemAndAreasOnlyWhatOpensOthers()
    {
        var (shared, neighbours) = (Lines("Shared", " ").Single(), Lines("Neighbours", " "));
        // Reasons gives the first cell of a table row and Names the words in backticks within it,
        // so one row can except several classes.
        var named = Reasons().Matches(Page).SelectMany(static row => Names().Matches(row.Value)).Select(static name => name.Value).ToHashSet();
        // Rules that the regexes no longer find would come out empty and distort the check, so a
        // minimum is demanded first.
        Assert.True(Order.Length > 5 && shared.Length > 3 && neighbours.Count > 1 && named.Count > 0);
        var needed = new HashSet<string>();

        using var references = new AssemblyReferences(typeof(SceneRoot).Assembly);
        var wrong = new List<string>();
        foreach (var (path, type) in references.All())
        {
            var homes = references.FilesOf(type).Select(Folder).Where(static home => home != "").ToList();
            // Passes over files directly in the game's root, which have no folder, and types
            // without a known home. One permitted home is enough for a type whose files stand in
            // several folders.
            if (Folder(path) is not { Length: > 0 } folder || homes.Count == 0 || homes.Exists(home => MayUse(folder, home))) continue;
            // Types that open something and the excepted classes help just the areas, that is,
            // folders missing from Order. A folder within Order that reaches too far is reported
            // regardless.
            if (Place(folder) == Order.Length)
            {
                if (Opens(type)) continue;
                var name = Outermost(type).Name;
                // Noted before the exception is granted, so that the last check can find names in
                // the table that nothing needs.
                needed.Add(name);
                if (named.Contains(name)) continue;
            }
            wrong.Add($"{path[path.IndexOf($"/{folder}/", StringComparison.Ordinal)..]} uses {Outermost(type).Name} of {homes[0]}");
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong.Distinct().Order()));
        Assert.Equal([], named.Except(needed));

        // An area has the place Order.Length, behind the ordered folders, and may use those: with
        // six in Order, 5 < 6 holds. Between two areas 6 < 6 fails, and it takes the Developer
        // folder, a shared home or a common group.
        bool MayUse(string folder, string home) => folder == home || Place(home) < Place(folder)
            || Place(folder) == Order.Length && (folder == "Developer" || shared.Contains(home) || neighbours.Exists(group => group.Contains(folder) && group.Contains(home)));
    }

    [Fact]
    public void AllThatALayoutFillsStandsInOneFileOfAClass()
    {
        var files = Directory.GetFiles(Path.Combine(GameLayouts.Content, "../src/Halvo"), "*.cs", SearchOption.AllDirectories)
            .Select(static path => (Name: Path.GetFileName(path), Text: File.ReadAllText(path))).Where(static file => LayoutField().IsMatch(file.Text)).ToList();
        Assert.True(files.Count > 500);
        // The list holds just files with a layout field, so a class may have many parts as long as
        // one of them has such fields. Files without a partial class share the empty key and are
        // left out.
        var scattered = files.GroupBy(static file => PartialClass().Match(file.Text).Value).Where(static parts => parts.Key != "" && parts.Count() > 1)
            .Select(static parts => string.Join(' ', parts.Select(static file => file.Name).Order())).Order().ToList();
        Assert.True(scattered.Count == 0, string.Join('\n', scattered));
    }

    static int Place(string folder) => Array.IndexOf(Order, folder) is >= 0 and var place ? place : Order.Length;

    /// <summary>Screens, popups, what they are opened with, and what they remember; with all that is declared inside of them.</summary>
    static bool Opens(Type type) => type.IsEnum || type.Name.EndsWith("Param", StringComparison.Ordinal)
        || typeof(SceneRoot).IsAssignableFrom(type) || typeof(HalvoStateBase).IsAssignableFrom(type) || IsPopup(type) || type.DeclaringType is { } outer && Opens(outer);

    /// <summary>
    /// Compares generic definitions, because a base class with its type argument filled in is not
    /// equal to the open type; climbs until BaseType is null.
    /// </summary>
    static bool IsPopup(Type? type) => type != null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PopupCustomContentBase<>) || IsPopup(type.BaseType));

    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    static string Folder(string path) => GameFolder().Match(path).Value;

    static List<string[]> Lines(string key, string separator) =>
        [.. Rules().Matches(Page).Where(line => line.Groups["key"].Value == key).Select(line => line.Groups["folders"].Value.Split(separator))];

    /// <summary>
    /// A line needs two folders at least to count. The page has to end its lines with a line feed
    /// alone, as a carriage return would become part of the last folder.
    /// </summary>
    [GeneratedRegex(@"^(?<key>\w+): +(?<folders>\w+( < | )\w+.*)$", RegexOptions.Multiline)]
    private static partial Regex Rules();

    /// <summary>
    /// Gives the first folder below the game's root, however deep the file lies; a file directly in
    /// the root does not match and leads to an empty string.
    /// </summary>
    [GeneratedRegex(@"(?<=/src/Halvo/)\w+(?=/)")]
    private static partial Regex GameFolder();

    /// <summary>Of the outermost class: what is further inside stands further right. Methods have a parenthesis before anything else ends.</summary>
    [GeneratedRegex(@"^    \[Layout(\(""\w+""\))?\][^;={(]*[;={]", RegexOptions.Multiline)]
    private static partial Regex LayoutField();

    [GeneratedRegex(@"(?<=partial class )\w+")]
    private static partial Regex PartialClass();

    /// <summary>The first column of the table that gives a reason for each.</summary>
    [GeneratedRegex(@"(?<=\| Also used elsewhere \|.*\n\|---\|---\|\n(\|.*\n)*)\|[^|]+")]
    private static partial Regex Reasons();

    [GeneratedRegex(@"(?<=`)\w+(?=`)")]
    private static partial Regex Names();
}
