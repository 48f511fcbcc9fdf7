using System;
using System.Collections.Generic;

namespace Halvo;

/// <summary>Reads "key：value" pairs, parted by wide spaces. A value in quotes may hold wide spaces itself.</summary>
public static class StoryAdvArguments
{
    const char Colon = '：', Space = '　', Quote = '"';

    public static List<(string Key, string Value)> Read(string text, int line)
    {
        var pairs = new List<(string, string)>();
        for (var start = 0; start < text.Length;)
        {
            var colon = text.IndexOf(Colon, start);
            // What has no colon is no argument.
            if (colon < 0) break;
            if (colon == text.Length - 1) throw new StoryAdvCmdParseException($"{line}行目: 「{text[start..]}」のあとに値がありません");
            var isQuoted = text[colon + 1] == Quote;
            var from = colon + (isQuoted ? 2 : 1);
            var end = isQuoted ? text.IndexOf($"{Quote}{Space}", from, StringComparison.Ordinal) : text.IndexOf(Space, from);
            var next = end < 0 ? text.Length : end + (isQuoted ? 2 : 1);
            if (end < 0 || !isQuoted && end == text.Length - 1)
            {
                // A quote that never closes drops its value.
                if (isQuoted && (text[^1] != Quote || text.Length - 1 < from)) break;
                (end, next) = (isQuoted ? text.Length - 1 : text.Length, text.Length);
            }
            pairs.Add((text[start..colon], text[from..end]));
            start = next;
        }
        return pairs;
    }
}
