using Synth.Sources;

namespace Synth.Drums;

/// <summary>A stretched skin: the stroke tightens it, so the pitch falls back.</summary>
public sealed class Skin(double hertz) : ILayer
{
    static readonly (double Pitch, double Level, double Length)[] Round =
        [(1, 1, 1), (1.59, 0.45, 0.6), (2.14, 0.28, 0.42), (2.3, 0.16, 0.36), (2.65, 0.14, 0.28), (2.92, 0.1, 0.22), (3.5, 0.08, 0.16)];

    /// <summary>Semitones the pitch starts above, and seconds until it is down.</summary>
    public (double Semitones, double Seconds) Drop { get; init; } = (3, 0.04);
    /// <summary>Seconds until it is 60 dB weaker.</summary>
    public double Fade { get; init; } = 0.5;
    public double Level { get; init; } = 1;
    /// <summary>0: one pure tone, 1: all the overtones of a drum.</summary>
    public double Overtones { get; init; } = 1;

    public double Length => Fade;

    public void Add(float[] samples, double force, int seed)
    {
        var dice = new Noise(seed);
        var tuned = hertz * (1 + dice.Next() * 0.004);
        var tension = Math.Pow(2, Drop.Semitones * (0.4 + 0.8 * force) / 12) - 1;
        double phase = 0;
        var count = Math.Min(samples.Length, Sound.Samples(Fade));
        for (var i = 0; i < count; i++)
        {
            var time = (double)i / Sound.Rate;
            phase += 2 * Math.PI * tuned * (1 + tension * Math.Exp(-time / Drop.Seconds)) / Sound.Rate;
            double sum = 0;
            for (var n = 0; n < Round.Length; n++)
            {
                var (pitch, level, share) = Round[n];
                if (n > 0) level *= Overtones * force;
                if (level > 0) sum += level * Math.Exp(-6.9 * time / (Fade * share)) * Math.Sin(phase * pitch);
            }
            samples[i] += (float)(sum * Level * force);
        }
    }
}
