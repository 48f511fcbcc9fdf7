using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using Engine;

namespace Tour;

/// <summary>TOUR_SOUNDS=1 keeps what a stop sounds like: all of it as a WAV file, and a list of what began when and how loud it was then.</summary>
sealed class Hearing : IDisposable
{
    const double Beside = 0.3;

    readonly SoundRecording recording = Audio.Record();

    public static bool IsWanted { get; } = Environment.GetEnvironmentVariable("TOUR_SOUNDS") == "1";

    /// <param name="picture">The stop's picture without extension.</param>
    public void Save(string picture)
    {
        var samples = recording.Samples;
        if (samples.Length == 0) return;
        var heard = new Synth.Sound(samples.Length / 2);
        for (var i = 0; i < heard.Left.Length; i++) (heard.Left[i], heard.Right[i]) = (samples[i * 2], samples[i * 2 + 1]);
        File.WriteAllBytes(picture + ".wav", Synth.WaveFile.Make(heard));
        File.WriteAllLines(picture + "-sounds.txt", Lines(recording.Begun, samples));
    }

    public void Dispose() => recording.Dispose();

    /// <summary>Two of a kind within a second are marked: the player hears a stutter.</summary>
    IEnumerable<string> Lines(IReadOnlyList<(double Seconds, string Name)> begun, float[] samples)
    {
        var last = new Dictionary<string, double>();
        foreach (var (seconds, name) in begun)
        {
            var mark = last.TryGetValue(name, out var before) && seconds - before < 1 ? " again" : "";
            last[name] = seconds;
            yield return string.Create(CultureInfo.InvariantCulture, $"{seconds,8:0.00} {Loudness(samples, seconds),6:0.0} dB  {name}{mark}");
        }
    }

    double Loudness(float[] samples, double seconds)
    {
        var start = Math.Min((int)(seconds * recording.Rate) * 2, samples.Length);
        var piece = samples.AsSpan(start, Math.Min((int)(Beside * recording.Rate) * 2, samples.Length - start));
        var sum = 1e-10;
        foreach (var sample in piece) sum += sample * sample;
        return 10 * Math.Log10(sum / Math.Max(1, piece.Length));
    }
}
