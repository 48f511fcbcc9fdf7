using Synth.Shaping;

namespace Synth.Music;

/// <summary>The last touch on a mix: colour, density, warmth.</summary>
public static class Master
{
    /// <summary>The share of each octave in a mix that is pleasant for long, in decibels, and how far a mix is bent towards it.</summary>
    static readonly (double Hertz, double Share)[] Pleasant =
        [(62, -6.5), (125, -7), (250, -9), (500, -9), (1000, -10), (2000, -13), (4000, -17), (8000, -21)];
    const double Trust = 0.65, Most = 5;

    /// <summary>The power of what differs between left and right, against what both have: less sounds like one speaker.</summary>
    const double Wide = 0.18;

    public static void Finish(Sound mix, bool loop)
    {
        IStage[] stages = [Equaliser.LowCut(30), .. Colour(mix), new Widener(Spread(mix)), new Compressor(-19, 1.7, 0.025, 0.18), new Drive(1.1)];
        mix.Scale(Sound.FromDecibels(-17 - Loudness.Average(mix)));
        stages.Run(mix, loop);
    }

    static IEnumerable<IStage> Colour(Sound mix)
    {
        var shares = Octaves(mix);
        for (var i = 0; i < Pleasant.Length; i++)
        {
            var (hertz, share) = Pleasant[i];
            var change = Math.Clamp((share - shares[i]) * Trust, -Most, Most);
            yield return i == Pleasant.Length - 1 ? Equaliser.HighShelf(hertz * 0.7, change) : Equaliser.Peak(hertz, change, 1.4);
        }
    }

    static double Spread(Sound mix)
    {
        double middle = 1e-12, sides = 1e-12;
        for (var i = 0; i < mix.Length; i++)
        {
            float sum = mix.Left[i] + mix.Right[i], difference = mix.Left[i] - mix.Right[i];
            middle += sum * sum;
            sides += difference * difference;
        }
        return Math.Max(1, Math.Pow(Wide * middle / sides, Trust / 2));
    }

    /// <summary>The power of each octave against the whole, in decibels.</summary>
    public static double[] Octaves(Sound mix)
    {
        (double Hertz, double Power)[] spectrum = [.. Spectrum.Mean(mix)];
        var whole = spectrum.Sum(point => point.Power) + 1e-12;
        return [.. Pleasant.Select(octave => 10 * Math.Log10(1e-6 + spectrum
            .Where(point => point.Hertz >= octave.Hertz / Math.Sqrt(2) && point.Hertz < octave.Hertz * Math.Sqrt(2))
            .Sum(point => point.Power) / whole))];
    }
}
