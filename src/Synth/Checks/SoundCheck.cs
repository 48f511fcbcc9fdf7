using Synth.Recipes;

namespace Synth.Checks;

/// <summary>Measures a sound and names what is wrong with it.</summary>
public sealed class SoundCheck
{
    const double Tolerance = 3;

    public SoundCheck(Rendered rendered, double groupLevel)
    {
        var sound = rendered.Sound;
        Seconds = sound.Seconds;
        Peak = sound.Channels.Max(channel => channel.Max(Math.Abs));
        Loudness = Levels.Measure(sound);
        Offset = sound.Channels.Max(channel => Math.Abs(channel.Average(value => (double)value)));
        Centre = Spectrum.Centre(sound);
        Seam = rendered.Loop ? sound.Channels.Max(SeamOf) : null;

        if (Peak >= 0.999) Faults.Add("clips");
        if (Peak < 0.02) Faults.Add("is silent");
        if (Offset > 0.003) Faults.Add("is off centre");
        if (Seam > 1) Faults.Add("clicks where the loop closes");
        if (!rendered.Loop && sound.Channels.Any(channel => Math.Abs(channel[0]) > 0.05 || Math.Abs(channel[^1]) > 0.003)) Faults.Add("clicks at an end");
        if (Math.Abs(Loudness - groupLevel) > Tolerance) Faults.Add($"is {Loudness - groupLevel:+0.0;-0.0} dB from its group");
        if (rendered.Score is { } score) Faults.AddRange(new HarmonyCheck(score).Faults());
    }

    public double Seconds { get; }
    public double Peak { get; }
    public double Loudness { get; }
    public double Offset { get; }
    public double Centre { get; }
    public double? Seam { get; }
    public List<string> Faults { get; } = [];

    /// <summary>The kink between last and first sample, against the sharpest kink nearby; above 1 it would be heard.</summary>
    static double SeamOf(float[] samples)
    {
        const int around = 2000;
        float At(int index) => samples[(index % samples.Length + samples.Length) % samples.Length];
        double Kink(int index) => Math.Abs(At(index + 1) - 2 * At(index) + At(index - 1));
        var seam = Math.Max(Kink(-1), Kink(0));
        return seam / Math.Max(0.003, Enumerable.Range(2, around).Max(i => Math.Max(Kink(i), Kink(-i - 1))));
    }
}
