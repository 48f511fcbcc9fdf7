using System.Collections.Concurrent;
using Synth.Shaping;

namespace Synth.Drums;

/// <summary>A struck sound.</summary>
/// <param name="loudness">decibels of a firm stroke, measured: so a kit is in balance by itself</param>
/// <param name="place">between left (-1) and right (1)</param>
public sealed class Drum(double loudness, double place, params ILayer[] layers)
{
    const int Strokes = 5;
    const double Firm = 0.8;

    readonly ConcurrentDictionary<(int Force, int Stroke), float[]> played = new();
    float gain;

    public double Place => place;

    /// <summary>A few different strokes for each force are enough; they are kept.</summary>
    public float[] Play(double force, int seed)
    {
        var step = (int)Math.Clamp(Math.Round(force * 10), 1, 12);
        var stroke = (int)((uint)seed * 2654435761 >> 8) % Strokes;
        return played.GetOrAdd((step, stroke), _ => Strike(step / 10.0, stroke + 1));
    }

    float[] Strike(double force, int seed)
    {
        if (gain == 0) gain = Sound.FromDecibels(loudness - Loudness.Loudest(new Sound(Sum(Firm, 1))));
        var samples = Sum(force, seed);
        for (var i = 0; i < samples.Length; i++) samples[i] *= gain * Math.Min(1, (samples.Length - i) / 200f);
        return samples;
    }

    float[] Sum(double force, int seed)
    {
        var samples = new float[Sound.Samples(layers.Max(layer => layer.Length) + 0.005)];
        foreach (var layer in layers) layer.Add(samples, force, seed);
        return samples;
    }
}
