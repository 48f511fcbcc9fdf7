namespace Synth.Music;

/// <summary>Names of notes: "c4" is 60.</summary>
public static class Pitch
{
    const string Letters = "c d ef g a b";

    public static int Modulo(int pitch) => (pitch % 12 + 12) % 12;

    /// <summary>"f#" is 6, "Bb" is 10; null when it is no note.</summary>
    public static int? Class(string name)
    {
        if (name.Length is 0 or > 2 || name[0] == ' ') return null;
        var letter = Letters.IndexOf(char.ToLowerInvariant(name[0]));
        if (letter < 0) return null;
        var sign = name.Length == 1 ? 0 : name[1] switch { '#' => 1, 'b' => -1, _ => 99 };
        return sign == 99 ? null : Modulo(letter + sign);
    }

    /// <summary>"d5", or "d" for the d that is nearest to another pitch.</summary>
    public static int? Parse(string name, int near)
    {
        var letters = name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');
        if (Class(letters) is not { } pitchClass) return null;
        if (letters.Length == name.Length) return near - 5 + Modulo(pitchClass - near + 5);
        var wrap = letters is "cb" ? -12 : letters is "b#" ? 12 : 0;
        return 12 * (int.Parse(name[letters.Length..]) + 1) + pitchClass + wrap;
    }

    public static string Name(int pitch) => $"{"c c#d d#e f f#g g#a a#b ".Substring(Modulo(pitch) * 2, 2).Trim()}{pitch / 12 - 1}";
}
