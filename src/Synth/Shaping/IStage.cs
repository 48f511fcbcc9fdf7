namespace Synth.Shaping;

/// <summary>Something a whole track runs through. It remembers what it has heard.</summary>
public interface IStage
{
    /// <param name="position">number of the first sample, for what turns or sways in time</param>
    void Process(Span<float> left, Span<float> right, int position);
}

public static class Stages
{
    const int WarmUp = 4 * Sound.Rate;

    /// <summary>A loop first hears its own end, so that its beginning continues it.</summary>
    public static void Run(this IStage stage, Sound sound, bool loop)
    {
        if (loop)
        {
            int from = Math.Max(0, sound.Length - WarmUp);
            float[] left = sound.Left[from..], right = sound.Right[from..];
            stage.Process(left, right, from);
        }
        stage.Process(sound.Left, sound.Right, 0);
    }

    /// <summary>The nearest speed that comes round exactly at the end of a loop.</summary>
    public static double Fit(double hertz, double seconds) => Math.Max(1, Math.Round(hertz * seconds)) / seconds;
}
