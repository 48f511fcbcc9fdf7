using System;

namespace Engine;

/// <summary>The tags of rich texts: b, i, size, color. Material and quad are read over; everything else is text.</summary>
public static class Markup
{
    const char Invisible = '\u200b';

    /// <summary>Text from people, to be put into a marked-up line: its "&lt;" begin no tags.</summary>
    public static string Escape(string text) => text.Contains('<') ? text.Replace("<", "<" + Invisible) : text;

    internal enum TagKind : byte
    {
        None,
        Bold,
        Italic,
        Size,
        Color,
        Skipped,
    }

    internal readonly record struct Tag(TagKind Kind, bool Closes, int Length, float Size = 0, Color32 Color = default);

    /// <summary>The tag that begins at a "&lt;"; kind None when it is plain text.</summary>
    internal static Tag ReadTag(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        if (end < 2) return default;
        var inner = text[1..end];
        var closes = inner[0] == '/';
        if (closes) inner = inner[1..];
        var equals = inner.IndexOf('=');
        var name = equals < 0 ? inner : inner[..equals];
        var value = equals < 0 ? default : inner[(equals + 1)..].Trim().Trim("\"'");
        var length = end + 1;
        if (closes && equals >= 0) return default;
        if (Is(name, "b")) return equals < 0 ? new Tag(TagKind.Bold, closes, length) : default;
        if (Is(name, "i")) return equals < 0 ? new Tag(TagKind.Italic, closes, length) : default;
        if (Is(name, "size"))
        {
            if (closes) return new Tag(TagKind.Size, true, length);
            return float.TryParse(value, System.Globalization.CultureInfo.InvariantCulture, out var size) && size is >= 0 and < 1000
                ? new Tag(TagKind.Size, false, length, size)
                : default;
        }
        if (Is(name, "color"))
        {
            if (closes) return new Tag(TagKind.Color, true, length);
            return Color.TryParse(value, out var color) ? new Tag(TagKind.Color, false, length, Color: color) : default;
        }
        if (Is(name, "material") || name.StartsWith("quad", StringComparison.OrdinalIgnoreCase) && (name.Length == 4 || name[4] == ' '))
            return new Tag(TagKind.Skipped, closes, length);
        return default;
    }

    static bool Is(ReadOnlySpan<char> name, string tag) => name.Equals(tag, StringComparison.OrdinalIgnoreCase);
}
