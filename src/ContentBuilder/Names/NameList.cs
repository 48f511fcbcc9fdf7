using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Names in a text file, one a line; {a,b} stands for each of its words, {1..5} for each number, # starts a remark.</summary>
public static class NameList
{
    public static IEnumerable<string> Read(string file) =>
        (File.Exists(file) ? File.ReadLines(file) : []).Select(line => line.Split('#')[0].Trim())
            .Where(line => line.Length > 0).SelectMany(Expand);

    public static IEnumerable<string> Expand(string name)
    {
        var open = name.IndexOf('{');
        var close = name.IndexOf('}', open + 1);
        if (open < 0 || close < 0)
            return [name];
        var choices = name[(open + 1)..close];
        var words = choices.Split("..") is [var first, var last] && int.TryParse(first, out var from) && int.TryParse(last, out var to)
            ? Enumerable.Range(from, to - from + 1).Select(number => $"{number}")
            : choices.Split(',');
        return words.SelectMany(word => Expand(name[..open] + word + name[(close + 1)..]));
    }
}
