using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;

namespace Halvo.ContentBuilder;

/// <summary>
/// A line of a master-data source with the lines indented below it: words, then options like <c>turns=2</c>,
/// then after ": " a text to its end.
/// </summary>
public sealed class SourceLine(string file, int number, string content)
{
    readonly Dictionary<string, string> options = [];
    readonly HashSet<string> used = [];

    public string File { get; } = file;
    public int Number { get; } = number;
    /// <summary>The whole line without its indentation.</summary>
    public string Content { get; } = content;
    public List<SourceLine> Below { get; } = [];

    public IReadOnlyList<string> Words { get; private set; } = [];

    /// <summary>What follows ": ", with \n as line breaks.</summary>
    public string? Text { get; private set; }

    public string Kind => Words.Count > 0 ? Words[0] : "";

    public SourceFault Fault(string message) => new($"{File}:{Number}: {message}");

    /// <summary>Takes the line apart. Lines of grids and tables are left as they are.</summary>
    public SourceLine Read()
    {
        var head = Content;
        var colon = Content.IndexOf(": ", StringComparison.Ordinal);
        if (colon >= 0)
            (head, Text) = (Content[..colon], Unescape(Content[(colon + 2)..].Trim()));
        else if (Content.EndsWith(':'))
            (head, Text) = (Content[..^1], Paragraph());
        var words = new List<string>();
        foreach (var part in head.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (part.IndexOf('=') is > 0 and var equals)
                options[part[..equals]] = part[(equals + 1)..];
            else
                words.Add(part);
        Words = words;
        return this;
    }

    public string Word(int index, string what) => index < Words.Count ? Words[index] : throw Fault($"{what} is missing");

    public int Int(int index, string what) => ToInt(Word(index, what));

    public int ToInt(string word) => int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
        ? value
        : throw Fault($"\"{word}\" is no number");

    public string? Option(string name)
    {
        used.Add(name);
        return options.GetValueOrDefault(name);
    }

    public int? IntOption(string name) => Option(name) is { } value ? ToInt(value) : null;

    public string NeededText => Text ?? throw Fault("a text is missing after \": \"");

    /// <summary>Options that nothing asked for are mistyped.</summary>
    public void CheckOptions()
    {
        if (options.Keys.FirstOrDefault(name => !used.Contains(name)) is { } unknown)
            throw Fault($"\"{unknown}=\" means nothing here");
    }

    public static string Unescape(string text) => text.Replace("\\n", "\n");

    string Paragraph()
    {
        var text = new StringBuilder();
        foreach (var line in Below)
            text.Append(text.Length > 0 ? "\n" : "").Append(line.Content);
        Below.Clear();
        return text.ToString();
    }
}
