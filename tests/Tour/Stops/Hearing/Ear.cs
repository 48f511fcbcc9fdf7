using System;
using System.Collections.Generic;
using System.Linq;
using Engine;

namespace Tour.Stops.Hearing;

/// <summary>Listens to the program and finds known sounds in what it hears, also when others play along.</summary>
public sealed class Ear(Visitor visitor) : IDisposable
{
    /// <summary>Seconds of a sound by which it is recognised, and how late it may be: a tap takes a tenth.</summary>
    const double Known = 0.35, MostLate = 0.14;

    /// <summary>How much alike two pieces must be: 1 is the same, unrelated ones stay below a tenth.</summary>
    const double Alike = 0.3;

    readonly IReadOnlyDictionary<string, Sound> sounds = AllSounds.Load();
    readonly SoundRecording recording = Audio.Record();

    public double Now => recording.Seconds;

    /// <summary>The sound begins at that moment of the recording.</summary>
    /// <param name="alike">More than usual tells brothers apart, if nothing else is heard.</param>
    public void Expect(string name, double at, double alike = Alike)
    {
        var sound = sounds[name];
        var samples = sound.Decode();
        var length = (int)Math.Min(Known * recording.Rate, sound.SampleCount);
        float[] piece = [.. Enumerable.Range(0, length).Select(i => samples[i * sound.Channels] / 32768f)];
        float[] heard = [.. recording.Samples.Where((_, i) => i % 2 == 0)];
        int first = (int)(at * recording.Rate), last = Math.Min(first + (int)(MostLate * recording.Rate), heard.Length - length);
        if (last < first) throw new TourException($"{name} cannot have been heard yet");
        var likeness = Enumerable.Range(first, last - first).AsParallel().Max(start => Compare(piece, heard.AsSpan(start, length)));
        if (likeness < alike) visitor.Complaints.Add($"{name} is not heard at {at:0.00} s");
    }

    public void Dispose() => recording.Dispose();

    static double Compare(ReadOnlySpan<float> piece, ReadOnlySpan<float> heard)
    {
        double both = 0, own = 1e-9, others = 1e-9;
        for (var i = 0; i < piece.Length; i++)
        {
            both += piece[i] * heard[i];
            own += piece[i] * piece[i];
            others += heard[i] * heard[i];
        }
        return both / Math.Sqrt(own * others);
    }
}
