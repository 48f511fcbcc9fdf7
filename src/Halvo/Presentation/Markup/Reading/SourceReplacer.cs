using System;
using System.Collections.Generic;

namespace Halvo.Xml;

/// <summary>Puts values in the place of marks such as <c>&lt;:key,argument:&gt;</c>, which may lie within each other. What a key means, subclasses know.</summary>
public abstract class SourceReplacer
{
    public const string START_MARK = "<:";
    public const string END_MARK = ":>";
    public const string argCommna = ",";

    /// <exception cref="FormatException">An end without a beginning, or the other way round.</exception>
    public string Replace(string source)
    {
        var text = source;
        var parts = Find(source);
        parts.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
        for (var i = 0; i < parts.Count; i++)
        {
            var value = GetValue(parts[i].Text);
            if (string.IsNullOrEmpty(value)) continue;
            var mark = START_MARK + parts[i].Text + END_MARK;
            text = text.Replace(mark, value);
            for (var k = i; k < parts.Count; k++) parts[k] = parts[k] with { Text = parts[k].Text.Replace(mark, value) };
        }
        return text;
    }

    /// <summary>Nothing leaves the mark as it is.</summary>
    protected abstract string? GetValue(string key, IReadOnlyList<string> args);

    /// <summary>Empty pieces stay.</summary>
    protected static string[] GetArgs(string baseKey, string separator) => baseKey.Split(separator);

    string? GetValue(string baseKey)
    {
        var pieces = GetArgs(baseKey, argCommna);
        return GetValue(pieces[0], pieces[1..]);
    }

    /// <summary>All marks that are complete.</summary>
    static List<Part> Find(string text)
    {
        var found = new List<Part>();
        var open = new Stack<int>();
        for (var place = 0; place < text.Length;)
        {
            var start = text.IndexOf(START_MARK, place, StringComparison.Ordinal);
            var end = text.IndexOf(END_MARK, place, StringComparison.Ordinal);
            if (start < 0 && end < 0)
            {
                if (open.Count > 0) Debug.LogError($"[{text}] couldn't be replaced.");
                break;
            }
            if (start >= 0 && start < end)
            {
                open.Push(start + START_MARK.Length);
                place = start + START_MARK.Length;
                continue;
            }
            if (end < 0 || !open.TryPop(out var begin)) throw new FormatException($"[{text}] has a mark without its partner.");
            found.Add(new Part(text[begin..end], open.Count));
            place = end + END_MARK.Length;
        }
        return found;
    }

    readonly record struct Part(string Text, int Depth);
}
