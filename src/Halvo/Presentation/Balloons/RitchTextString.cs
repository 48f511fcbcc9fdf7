using System.Collections.Generic;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;

namespace Halvo;

/// <summary>A line cut into the steps in which it is typed. However many of them are shown, all tags open there are closed again.</summary>
public sealed partial class RitchTextString
{
    readonly List<RitchTextStringItem> strings = [];

    public RitchTextString(string rawString)
    {
        var open = new List<string>();
        var pending = "";
        var i = 0;
        while (i < rawString.Length)
        {
            if (rawString[i] == '<' && ReadTag(rawString, i, open) is { } tag)
            {
                pending += tag;
                i += tag.Length;
                continue;
            }
            // A space before ? or ! comes together with it.
            var length = rawString[i] == ' ' && i + 1 < rawString.Length && rawString[i + 1] is '?' or '!' ? 2 : 1;
            Add(pending + rawString.Substring(i, length), open);
            pending = "";
            i += length;
        }
        if (pending != "") Add(pending, open);
    }

    /// <summary>How many steps there are.</summary>
    public int Length => strings.Count;

    /// <summary>The text after so many steps.</summary>
    public string GetString(int length)
    {
        if (length <= 0) return "";
        if (length > Length) length = Length;
        if (length == 0) return "";
        var text = new StringBuilder();
        for (var i = 0; i < length - 1; i++) text.Append(strings[i].GetString());
        return text.Append(strings[length - 1].GetLastString()).ToString();
    }

    void Add(string text, List<string> open) => strings.Add(new RitchTextStringItem(text, string.Concat(Enumerable.Reverse(open))));

    /// <summary>The tag at a place, or null: then its characters are typed like others.</summary>
    static string? ReadTag(string text, int start, List<string> open)
    {
        if (start + 1 < text.Length && text[start + 1] == '/')
        {
            if (ClosingTag().Match(text, start, text.Length - start) is not { Success: true } closing) return null;
            var place = open.LastIndexOf(closing.Value);
            if (place >= 0) open.RemoveAt(place);
            return closing.Value;
        }
        if (OpeningTag().Match(text, start, text.Length - start) is not { Success: true } opening) return null;
        var end = text.IndexOf("</" + opening.Groups[1].Value, start, System.StringComparison.Ordinal);
        var close = end < 0 ? -1 : text.IndexOf('>', end);
        if (close < 0) return null;
        open.Add(text[end..(close + 1)]);
        return opening.Value;
    }

    [GeneratedRegex("^</(?:b|i|size|color).*?>")]
    private static partial Regex ClosingTag();

    [GeneratedRegex("^<(b|i|size|color).*?>")]
    private static partial Regex OpeningTag();
}
