namespace Synth.Shaping;

/// <summary>How loud a sound seems: low notes count less, high ones a little more. In decibels below full scale.</summary>
public static class Loudness
{
    const double Silence = -70;
    const int Piece = 4096;

    /// <summary>The mean over everything that is not much softer than the rest.</summary>
    public static double Average(Sound sound)
    {
        var blocks = Blocks(sound, 0.4, 0.1);
        var gate = Mean(blocks, Silence) - 10;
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
        // A mono sound comes out of both speakers.
        double scale = sound.IsMono ? 2 : 1;
        var sums = new double[sound.Length + 1];
        float[] left = new float[Piece], right = sound.IsMono ? [] : new float[Piece];
        // The head lifts the treble, the ear hears little bass.
        IStage[] ear = [Equaliser.HighShelf(1682, 4, 0.707), Equaliser.LowCut(38, 0.5)];
        double sum = 0;
        for (var at = 0; at < sound.Length; at += Piece)
        {
            var count = Math.Min(Piece, sound.Length - at);
            sound.Left.AsSpan(at, count).CopyTo(left);
            if (!sound.IsMono) sound.Right.AsSpan(at, count).CopyTo(right);
            foreach (var stage in ear) stage.Process(left, right, at);
            for (var i = 0; i < count; i++)
            {
                sum += left[i] * left[i] + (sound.IsMono ? 0 : right[i] * right[i]);
                sums[at + i + 1] = sum;
            }
        }
        int size = Math.Min(Sound.Samples(window), sound.Length), hop = Sound.Samples(step);
        var blocks = new List<double>();
        for (var at = 0; at + size <= sound.Length; at += hop)
            blocks.Add(scale * (sums[at + size] - sums[at]) / Sound.Samples(window));
        return [.. blocks];
    }
}
