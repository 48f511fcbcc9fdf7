/*
 * Shapes a sound into a vowel by sending it through four band filters side by side and adding
 * their outputs at falling levels. One of the two Tune methods has to set the filters before Next
 * is of use, and can be called again while a note sounds to move the mouth. The filters remember
 * past input, so each voice needs its own Vowel.
 */
using Synth.Shaping;

namespace Synth.Instruments;

/// <summary>The shape of a mouth: four resonances. An n is a closed one.</summary>
public sealed class Vowel
{
    static readonly Dictionary<char, double[]> Shapes = new()
    {
        ['a'] = [780, 1250, 2600, 3500],
        ['i'] = [300, 2250, 3000, 3700],
        ['u'] = [340, 1150, 2350, 3400],
        ['e'] = [500, 1850, 2550, 3600],
        ['o'] = [480, 850, 2500, 3400],
        ['n'] = [270, 1150, 2250, 3300],
    };
    static readonly double[] Levels = [1, 0.6, 0.3, 0.15];

    readonly Filter[] filters = [new(Pass.Band), new(Pass.Band), new(Pass.Band), new(Pass.Band)];

    /// <param name="size">1 a grown man, 1.2 a girl</param>
    public void Tune(char from, char to, double share, double size)
    {
        // Halfway from o to a, the first resonance lies at 630 hertz, between 480 and 780. A
        // letter missing from Shapes throws.
        for (var i = 0; i < filters.Length; i++)
            filters[i].Tune((Shapes[from][i] * (1 - share) + Shapes[to][i] * share) * size, 5 + 2 * i);
    }

    /// <summary>
    /// Hands out the stored array itself, so callers must only read it.
    /// </summary>
    public static double[] ShapeOf(char vowel) => Shapes[vowel];

    /// <summary>
    /// Needs at least four resonances in hertz; further ones are ignored.
    /// </summary>
    public void Tune(ReadOnlySpan<double> hertz, double size)
    {
        for (var i = 0; i < filters.Length; i++) filters[i].Tune(hertz[i] * size, 5 + 2 * i);
    }

    public float Next(float input)
    {
        float sum = 0;
        for (var i = 0; i < filters.Length; i++) sum += filters[i].Next(input) * (float)Levels[i];
        return sum;
    }
}
