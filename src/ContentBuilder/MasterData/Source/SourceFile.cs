/*
 * Turns indented text into a tree of SourceLine in one pass, keeping a stack of the lines still
 * open, each with its depth and the list that takes its children. A line holds only its number and
 * trimmed content here; splitting it into words and options is left to SourceLine.Read.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;

namespace Halvo.ContentBuilder;

/// <summary>Reads a source into its lines. Two spaces make a level; lines that begin with "#" are remarks.</summary>
public static class SourceFile
{
    const int Step = 2;

    public static List<SourceLine> Read(string file, string name) => Read(name, File.ReadLines(file));

    public static List<SourceLine> Read(string name, IEnumerable<string> text)
    {
        var top = new List<SourceLine>();
        var open = new Stack<(int Depth, List<SourceLine> Below)>([(-1, top)]);
        foreach (var (raw, number) in text.Select((line, i) => (line.TrimEnd(), i + 1)))
        {
            var content = raw.TrimStart(' ');
            if (content.Length == 0 || content[0] == '#' && !content.StartsWith("##"))
                continue;
            var line = new SourceLine(name, number, content);
            var depth = raw.Length - content.Length;
            if (content[0] == '\t')
                throw line.Fault("indent with spaces");
            // Closes siblings and deeper lines, so the top is the nearest shallower one. The entry
            // at -1 stays, as no depth is below 0.
            while (open.Peek().Depth >= depth)
                open.Pop();
            if (depth > open.Peek().Depth + Step && !(open.Peek().Depth < 0 && depth == 0))
                throw line.Fault($"indented too deeply: a level is {Step} spaces");
            open.Peek().Below.Add(line);
            open.Push((depth, line.Below));
        }
        return top;
    }
}
