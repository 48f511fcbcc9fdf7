using System;

namespace Engine;

/// <summary>What is heard as a whole.</summary>
public static class Audio
{
    internal const int SpectrumFrames = 128;

    static readonly float[] recent = new float[SpectrumFrames];

    internal static AudioPart Part { get; set; } = null!;

    /// <summary>Keeps all that is heard from now on. There is one recording at a time.</summary>
    public static SoundRecording Record() => new(Part.Mixer);

    /// <summary>How much of each pitch the left channel has right now, from the lowest to the highest: 64 values from 0 to 1.</summary>
    public static void Spectrum(Span<float> levels)
    {
        Part.Mixer.Latest(recent);
        for (var i = 0; i < Math.Min(levels.Length, SpectrumFrames / 2); i++)
        {
            var (sine, cosine) = (0.0, 0.0);
            for (var n = 0; n < SpectrumFrames; n++)
            {
                var (s, c) = Math.SinCos(2 * Math.PI * i * n / SpectrumFrames);
                sine += recent[n] * s;
                cosine += recent[n] * c;
            }
            levels[i] = (float)(Math.Sqrt(sine * sine + cosine * cosine) * (i == 0 ? 1 : 2) / SpectrumFrames);
        }
    }
}
