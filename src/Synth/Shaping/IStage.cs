namespace Synth.Shaping;

/// <summary>Something a whole track runs through. It remembers what it has heard.</summary>
public interface IStage
{
    /// <param name="position">number of the first sample, for what turns or sways in time</param>
    void Process(Span<float> left, Span<float> right, int position);
}

public static class Stages
{
    const int WarmUp = 4 * Sound.Rate, Piece = 4096;

    public static void Run(this IStage stage, Sound sound, bool loop) => Run([stage], sound, loop);

    /// <summary>One after the other. A loop first hears its own end, so that its beginning continues it.</summary>
    public static void Run(this IStage[] stages, Sound sound, bool loop)
    {
        if (loop)
        {
            var from = Math.Max(0, sound.Length - WarmUp);
            Process(stages, sound.Left[from..], sound.Right[from..], from);
        }
        Process(stages, sound.Left, sound.Right, 0);
    }

    /// <summary>In pieces that stay close to the processor until all stages are through.</summary>
    static void Process(IStage[] stages, float[] left, float[] right, int position)
    {
        for (var at = 0; at < left.Length; at += Piece)
        {
            var count = Math.Min(Piece, left.Length - at);
            foreach (var stage in stages) stage.Process(left.AsSpan(at, count), right.AsSpan(at, count), position + at);
        }
    }

    /// <summary>The nearest speed that comes round exactly at the end of a loop.</summary>
    public static double Fit(double hertz, double seconds) => Math.Max(1, Math.Round(hertz * seconds)) / seconds;
}
