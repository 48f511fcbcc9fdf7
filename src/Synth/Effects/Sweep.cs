/*
 * Renders one sound into a new buffer: the Pitch curve sets a frequency that drives filtered noise
 * when Wave is null, a sine bent by a second sine when Metal.Depth is above zero, or else a plain
 * oscillator. Level shapes the loudness and also the depth of the metal bend, so that sound loses
 * its edge as it fades.
 */
using Synth.Shaping;
using Synth.Sources;

namespace Synth.Effects;

/// <summary>A tone or a noise whose pitch moves along a curve.</summary>
public sealed class Sweep
{
    public Wave? Wave { get; init; }
    public Pass Pass { get; init; } = Pass.Band;
    public required Curve Pitch { get; init; }
    public double Width { get; init; } = 1.5;
    public double Attack { get; init; } = 0.002;
    public double Hold { get; init; }
    public double Fade { get; init; } = 0.1;
    /// <summary>Sways a second, and semitones up and down.</summary>
    public (double Hertz, double Semitones) Wobble { get; init; }
    /// <summary>A second sine that bends the first: its pitch against it, and how much.</summary>
    public (double Ratio, double Depth) Metal { get; init; }

    public float[] Play(double semitones, int seed)
    {
        var samples = new float[Sound.Samples(Attack + Hold + Fade)];
        // Each wave starts where it crosses zero.
        var tone = new Oscillator(Wave ?? Sources.Wave.Sine, Wave switch { Sources.Wave.Triangle => 0.25, Sources.Wave.Saw => 0.5, _ => 0 });
        var noise = new Noise(seed + samples.Length);
        var filter = new Filter(Pass);
        double up = Math.Pow(2, semitones / 12), phase = 0, hertz = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var time = (double)i / Sound.Rate;
            // Pitch and filter are refreshed every eighth sample and held between, to save work;
            // sample 0 counts, so both are set before their first use.
            if (i % 8 == 0)
            {
                hertz = Pitch.At(time) * up * Math.Pow(2, Wobble.Semitones * Math.Sin(2 * Math.PI * Wobble.Hertz * time) / 12);
                if (Wave is null) filter.Tune(hertz, Width);
            }
            phase += 2 * Math.PI * hertz / Sound.Rate;
            var value = Wave is null ? filter.Next(noise.Next())
                : Metal.Depth > 0 ? (float)Math.Sin(phase + Metal.Depth * Level(time) * Math.Sin(phase * Metal.Ratio))
                : tone.Next(hertz);
            samples[i] = value * (float)Level(time);
        }
        var end = Math.Min(samples.Length, 100);
        // Brings the tail to exactly zero against a click: the last sample gets 0, the 50th before
        // it 0.5. An empty buffer skips the loop and its division.
        for (var i = 0; i < end; i++) samples[^(i + 1)] *= i / (float)end;
        return samples;
    }

    double Level(double time)
    {
        if (time < Attack) return Math.Pow(Math.Sin(Math.PI / 2 * time / Attack), 2);
        // As exp(-6.9) is about 0.001, Fade is the time to drop to a thousandth.
        return time < Attack + Hold ? 1 : Math.Exp(-6.9 * (time - Attack - Hold) / Fade);
    }
}
