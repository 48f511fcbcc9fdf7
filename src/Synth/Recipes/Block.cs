/*
 * Splits recipe text into blocks: an unindented line opens one, and indented lines join the Inner
 * list of the block above. The number readers and Error tie a bad value to its line.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Synth.Recipes;

/// <summary>A line of a recipe with the indented lines below it.</summary>
public sealed partial record Block(int Line, string Word, string Rest)
{
    /// <summary>
    /// One level deep: a deeper indent still lands in the same list.
    /// </summary>
    public List<Block> Inner { get; } = [];

    /// <summary># with a blank on both sides begins a remark; f#5 and #4 are music.</summary>
    [GeneratedRegex(@"(^|\s)#(\s.*)?$")]
    static partial Regex Remark { get; }

    public static List<Block> Read(string text)
    {
        var blocks = new List<Block>();
        var number = 0;
        foreach (var raw in text.Split('\n'))
        {
            // Blank lines and remarks count too, so that errors name the line seen in an editor.
            number++;
            // Trimming the end also removes the carriage return of Windows line ends.
            var line = Remark.Replace(raw, "").TrimEnd();
            if (line.Length == 0) continue;
            var indented = char.IsWhiteSpace(line[0]);
            var words = line.Trim().Split((char[]?)null, 2, StringSplitOptions.RemoveEmptyEntries);
            var block = new Block(number, words[0], words.Length > 1 ? words[1].Trim() : "");
            if (!indented) blocks.Add(block);
            else if (blocks.Count > 0) blocks[^1].Inner.Add(block);
            else throw new RecipeException(number, "an indented line needs a line above it");
        }
        return blocks;
    }

    /// <summary>
    /// In an inner row the first word is often content, so this joins it to the rest again.
    /// </summary>
    public string Text => Rest.Length == 0 ? Word : $"{Word} {Rest}";

    public string[] Words => Rest.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public double Number => ToNumber(Rest);

    /// <summary>
    /// The decimal sign is a point, whatever the system's language.
    /// </summary>
    public double ToNumber(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var value)
        ? value
        : throw Error($"'{text}' is not a number");

    public RecipeException Error(string message) => new(Line, message);
}
