/*
 * Splits a line into words once, in the constructor, and then hands them out in order. Of its
 * state only next moves after that: Word and the readers built on it take a word, Ahead and
 * HasMore only look, and Take moves on only when the word fits. Numbers are read with the
 * invariant culture, so a text means the same on every machine. End refuses leftover words.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Numerics;
using System.Text;
using Engine;

namespace Halvo;

/// <summary>One line of a composition's text, read word by word. Faults name file and line.</summary>
sealed class CompositionLine
{
    readonly string file;
    readonly int number;
    readonly List<string> words = [];
    int next;

    public CompositionLine(string file, int number, string text)
    {
        (this.file, this.number) = (file, number);
        Indent = text.Length - text.TrimStart(' ').Length;
        Split(text);
    }

    public int Indent { get; }

    public bool IsEmpty => words.Count == 0;

    public bool HasMore => next < words.Count;

    /// <summary>The word that <see cref="Word"/> would take.</summary>
    public string Ahead => HasMore ? words[next] : "";

    public string Word(string what = "a word") => HasMore ? words[next++] : throw Error($"{what} is missing");

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Take(string word)
    {
        if (Ahead != word) return false;
        next++;
        return true;
    }

    public float Number(string what = "a number") => Number(Word(what), what);

    public int Frame() => Frame(Word("a frame"));

    /// <summary>"12+48": start and length.</summary>
    public (int Start, int Length) Section(int usualLength)
    {
        var text = Word("a start");
        // The search begins at the second letter, so a leading sign is not taken for the parting:
        // "+12+48" gives 12 and 48, while "12" gives 12 and the usual length.
        var plus = text.IndexOf('+', 1);
        return plus < 0 ? (Frame(text), usualLength) : (Frame(text[..plus]), Frame(text[(plus + 1)..]));
    }

    public Vector2 Pair(string what) => Pair(Word(what), what);

    /// <summary>"10,20" or one number for both.</summary>
    public Vector2 Pair(string text, string what)
    {
        var comma = text.IndexOf(',');
        return comma < 0 ? new Vector2(Number(text, what)) : new Vector2(Number(text[..comma], what), Number(text[(comma + 1)..], what));
    }

    /// <summary>
    /// Whole numbers from -32768 to 32767; a fraction or anything beyond is an error.
    /// </summary>
    public int Frame(string text) =>
        short.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var frame) ? frame : throw Error($"\"{text}\" is no frame");

    public void End()
    {
        if (HasMore) throw Error($"\"{Ahead}\" has no meaning here");
    }

    public LayoutException Error(string message) => new(file, number, message);

    float Number(string text, string what) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : throw Error($"\"{text}\" is no number for {what}");

    /// <summary>Words are parted by blanks; text stands in quotes; a lone # begins a remark.</summary>
    void Split(string text)
    {
        var word = new StringBuilder();
        var quoted = false;
        // One step beyond the end, with a blank as its letter, closes the last word.
        for (var i = 0; i <= text.Length; i++)
        {
            var letter = i < text.Length ? text[i] : ' ';
            if (letter == '"')
            {
                // Added even when empty, so a pair of quotes with nothing inside is a word of its
                // own.
                if (quoted) words.Add(word.Replace("\\n", "\n").ToString());
                word.Clear();
                quoted = !quoted;
            }
            else if (letter != ' ' || quoted && i < text.Length) word.Append(letter);
            else if (word.Length > 0)
            {
                // A # with letters after it begins a remark only as the first word; later it stays
                // a word, so that one such as #ff0000 can follow another.
                if (word[0] == '#' && (word.Length == 1 || words.Count == 0)) return;
                words.Add(word.ToString());
                word.Clear();
            }
        }
        if (quoted) throw Error("a quote is not closed");
    }
}
