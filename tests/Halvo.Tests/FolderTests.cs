using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Xunit;

namespace Halvo.Tests;

/// <summary>The folders that screens are made of use each other in one direction only, as docs/architecture.md says.</summary>
public sealed partial class FolderTests
{
    static readonly string Root = Path.Combine(GameLayouts.Content, "..");

    [Fact]
    public void FoldersUseOnlyThoseBeforeThem()
    {
        var order = OrderLine().Match(File.ReadAllText(Path.Combine(Root, "docs/architecture.md"))).Value.Split(" < ");
        Assert.True(order.Length > 5);
        var game = Path.Combine(Root, "src/Halvo");
        var files = Directory.EnumerateFiles(game, "*.cs", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(game, file).Replace('\\', '/')).Where(file => file.Contains('/'))
            .Select(file => (Name: file, Place: Place(file), Text: Remarks().Replace(File.ReadAllText(Path.Combine(game, file)), ""))).ToList();
        // A name that stands for several things says nothing about folders.
        var homes = files.SelectMany(file => Types().Matches(file.Text).Select(type => (Type: type.Groups[1].Value, file.Place)))
            .GroupBy(type => type.Type).Where(type => type.Distinct().Count() == 1).ToDictionary(type => type.Key, type => type.First().Place);

        var wrong = from file in files
                    where file.Place < order.Length
                    from name in Words().Matches(file.Text).Select(word => word.Value).Distinct()
                    where homes.GetValueOrDefault(name) > file.Place
                    select $"{file.Name} uses {name}";
        Assert.Equal([], wrong);

        int Place(string file) => Array.IndexOf(order, file[..file.IndexOf('/')]) is >= 0 and var place ? place : order.Length;
    }

    [GeneratedRegex(@"^Core < .*$", RegexOptions.Multiline)]
    private static partial Regex OrderLine();

    /// <summary>The names of calls are no types either.</summary>
    [GeneratedRegex(@"//.*|""(\\.|[^""\\])*""|(?<=enum Api )\{[^}]*\}")]
    private static partial Regex Remarks();

    [GeneratedRegex(@"^(?:(?:public|internal|sealed|static|abstract|partial|readonly) )*(?:class|struct|record|record struct|interface|enum) (\w+)", RegexOptions.Multiline)]
    private static partial Regex Types();

    /// <summary>Neither members of something else nor methods.</summary>
    [GeneratedRegex(@"(?<=\bnew )[A-Z]\w+|(?<![.\w])[A-Z]\w+\b(?!\()")]
    private static partial Regex Words();
}
