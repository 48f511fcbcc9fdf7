using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>All that is heard from <see cref="Audio.Record"/> until it is disposed: for tests and demonstrations.</summary>
public sealed class SoundRecording : IDisposable
{
    readonly List<float> samples = [];
    readonly List<(double Seconds, string Name)> begun = [];
    readonly Mixer mixer;

    internal SoundRecording(Mixer mixer)
    {
        this.mixer = mixer;
        mixer.Record(this);
    }

    /// <summary>Samples a second.</summary>
    public int Rate => Mixer.Rate;

    public double Seconds
    {
        get
        {
            lock (samples) return samples.Count / 2.0 / Rate;
        }
    }

    /// <summary>From -1 to 1, left and right beside one another.</summary>
    public float[] Samples
    {
        get
        {
            lock (samples) return [.. samples];
        }
    }

    /// <summary>What began to play, and when.</summary>
    public IReadOnlyList<(double Seconds, string Name)> Begun
    {
        get
        {
            lock (samples) return [.. begun];
        }
    }

    public void Dispose() => mixer.Record(null);

    internal void Begin(string name)
    {
        lock (samples) begun.Add((samples.Count / 2.0 / Rate, name));
    }

    internal void Add(ReadOnlySpan<float> mixed)
    {
        lock (samples) samples.AddRange(mixed);
    }
}
