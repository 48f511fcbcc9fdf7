using System.Globalization;
using System.Text.RegularExpressions;
using Synth.Recipes;

namespace Synth.Speech;

/// <summary>
/// A syllable as it is written: "ta+7:240!" ends seven semitones above the speaker's own pitch, lasts 240 ms and is called
/// out. An n alone is hummed, a "." is a short stop.
/// </summary>
public sealed partial record Syllable(Phone[] Phones, double Rise, double Force)
{
    const double Usual = 130;

    [GeneratedRegex(@"^(?<start>[a-z]*?)(?<vowel>[aiueon.])(?<rise>[+-]\d+)?(:(?<time>\d+))?(?<call>!)?$")]
    private static partial Regex Form { get; }

    public double Seconds => Phones.Sum(phone => phone.Seconds);

    public static Syllable Read(string text, Block line)
    {
        var match = Form.Match(text);
        if (!match.Success) throw line.Error($"'{text}' is no syllable");
        var vowel = match.Groups["vowel"].Value[0];
        var seconds = Number(match, "time", Usual) / 1000;
        var last = vowel == '.' ? Phone.Closed(Number(match, "time", 70) / 1000) : new Phone(seconds, vowel, vowel == 'n' ? 0.55 : 1, 0.04);
        var start = Phone.Begin(match.Groups["start"].Value, vowel) ?? throw line.Error($"'{text}' begins with no known sound");
        return new Syllable([.. start, last], Number(match, "rise", 0), match.Groups["call"].Success ? 1.35 : 1);
    }

    static double Number(Match match, string name, double otherwise) =>
        match.Groups[name] is { Success: true } group ? double.Parse(group.Value, CultureInfo.InvariantCulture) : otherwise;
}
