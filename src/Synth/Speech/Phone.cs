namespace Synth.Speech;

/// <summary>What a mouth does for a moment.</summary>
/// <param name="Shape">the vowel that it forms</param>
/// <param name="Cords">how much the vocal cords sound</param>
/// <param name="Breath">how much air passes through the mouth</param>
/// <param name="Hiss">noise at the teeth or lips: hertz and level</param>
public readonly record struct Phone(double Seconds, char Shape, double Cords, double Breath = 0, (double Hertz, double Level) Hiss = default)
{
    static readonly Dictionary<string, Func<char, Phone[]>> Consonants = new()
    {
        ["k"] = vowel => [Closed(0.032), Burst(vowel, 1900, 0.9), new(0.018, vowel, 0.1, 0.5)],
        ["t"] = vowel => [Closed(0.032), Burst(vowel, 4300, 0.8), new(0.01, vowel, 0.2, 0.4)],
        ["p"] = vowel => [Closed(0.032), Burst(vowel, 900, 0.9), new(0.01, vowel, 0.2, 0.4)],
        ["ch"] = vowel => [Closed(0.025), new(0.05, 'i', 0, 0, (3400, 0.75))],
        ["ts"] = vowel => [Closed(0.025), new(0.045, 'u', 0, 0, (5600, 0.6))],
        ["g"] = vowel => [new(0.022, 'n', 0.25), Burst(vowel, 1800, 0.4)],
        ["d"] = vowel => [new(0.022, 'n', 0.25), Burst(vowel, 3600, 0.3)],
        ["b"] = vowel => [new(0.022, 'n', 0.25), Burst(vowel, 800, 0.3)],
        ["j"] = vowel => [new(0.015, 'n', 0.25), new(0.04, 'i', 0.3, 0, (3200, 0.45))],
        ["s"] = vowel => [new(0.085, vowel, 0, 0, (5800, 0.6))],
        ["sh"] = vowel => [new(0.085, 'i', 0, 0, (3300, 0.65))],
        ["z"] = vowel => [new(0.06, vowel, 0.3, 0, (5400, 0.35))],
        ["h"] = vowel => [new(0.055, vowel, 0.05, 0.75)],
        ["f"] = vowel => [new(0.06, 'u', 0, 0.3, (1500, 0.25))],
        ["n"] = _ => [new(0.055, 'n', 0.5)],
        ["m"] = _ => [new(0.06, 'n', 0.5)],
        ["r"] = vowel => [new(0.024, vowel, 0.3)],
        ["y"] = _ => [new(0.045, 'i', 0.75)],
        ["w"] = _ => [new(0.045, 'u', 0.7)],
    };

    /// <summary>The beginning of a syllable; null if nobody speaks like that.</summary>
    public static Phone[]? Begin(string consonant, char vowel) =>
        consonant.Length == 0 ? [] : Consonants.TryGetValue(consonant, out var phones) ? phones(vowel) : null;

    /// <summary>Nothing is heard, as before a t or in the middle of "matte".</summary>
    public static Phone Closed(double seconds) => new(seconds, 'n', 0);

    static Phone Burst(char vowel, double hertz, double level) => new(0.012, vowel, 0, 0, (hertz, level));
}
