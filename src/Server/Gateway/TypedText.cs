using System.Linq;
using System.Text;

namespace Halvo.Server;

/// <summary>What players type: trimmed, freed of control characters, limited, and otherwise kept as it is.</summary>
static class TypedText
{
    /// <summary>As long as the field into which the game lets it be typed.</summary>
    const int NameLength = 12;

    const int CommentLength = 60;

    public static bool IsName(string text) => Clean(text) is { } name && Count(name) is > 0 and <= NameLength;

    public static string Name(string text) => Limited(text, 1, NameLength, lines: false);
    public static string Comment(string text) => Limited(text, 1, CommentLength);

    public static string Limited(string text, int least, int most, bool lines = true)
    {
        var clean = Clean(text, lines);
        return Count(clean) >= least && Count(clean) <= most ? clean : throw new Refusal(Error.TextRefused);
    }

    /// <param name="width">In half characters: a Japanese one counts twice.</param>
    public static string Wide(string text, int width)
    {
        var clean = Clean(text, lines: true);
        var taken = clean.EnumerateRunes().Sum(rune => rune.Value < 0x1100 || rune.Value is >= 0xFF61 and <= 0xFF9F ? 1 : 2);
        return taken > 0 && taken <= width ? clean : throw new Refusal(Error.TextRefused);
    }

    static int Count(string text) => text.EnumerateRunes().Count();

    static string Clean(string text, bool lines = false)
    {
        var clean = new StringBuilder(text.Length);
        foreach (var rune in text.EnumerateRunes())
            if (!Rune.IsControl(rune) || (lines && rune.Value == '\n')) clean.Append(rune);
        return clean.ToString().Trim();
    }
}
