namespace Synth.Shaping;

/// <summary>How loud a sound seems: low notes count less, high ones a little more. In decibels below full scale.</summary>
public static class Loudness
{
    const double Silence = -70;

    /// <summary>The mean over everything that is not much softer than the rest.</summary>
    public static double Average(Sound sound)
    {
        double[] blocks = Blocks(sound, 0.4, 0.1);
        double gate = Mean(blocks, Silence) - 10;
        return Mean(blocks, gate);
    }

    /// <summary>The loudest tenth of a second.</summary>
    public static double Loudest(Sound sound) => Blocks(sound, 0.1, 0.02).Max(ToDecibels);

    static double Mean(double[] blocks, double gate)
    {
        double[] heard = [.. blocks.Where(power => ToDecibels(power) > gate)];
        return heard.Length == 0 ? Silence : ToDecibels(heard.Average());
    }

    static double ToDecibels(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    static double[] Blocks(Sound sound, double window, double step)
    {
        var sums = new double[sound.Length + 1];
        foreach (float[] channel in sound.Channels)
        {
            var weighted = (float[])channel.Clone();
            Weigh(weighted);
            double sum = 0;
            for (int i = 0; i < channel.Length; i++)
            {
                sum += (double)weighted[i] * weighted[i];
                sums[i + 1] += sum;
            }
        }
        // A mono sound comes out of both speakers.
        double scale = sound.IsMono ? 2 : 1;
        int size = Math.Min(Sound.Samples(window), sound.Length), hop = Sound.Samples(step);
        var blocks = new List<double>();
        for (int at = 0; at + size <= sound.Length; at += hop)
            blocks.Add(scale * (sums[at + size] - sums[at]) / Sound.Samples(window));
        return [.. blocks];
    }

    /// <summary>The head lifts the treble, the ear hears little bass.</summary>
    static void Weigh(float[] samples)
    {
        Equaliser.HighShelf(1682, 4, 0.707).Process(samples, [], 0);
        Equaliser.LowCut(38, 0.5).Process(samples, [], 0);
    }
}
