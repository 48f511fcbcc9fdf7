using System;
using System.Linq;

namespace Engine.Tests.Audio;

/// <summary>A source on a bare host, and sounds that are easy to find again in the mix.</summary>
public abstract class AudioTest : HostTest
{
    protected const int Rate = Mixer.Rate;

    protected AudioTest() => Source = new SceneObject("Speaker").Add<AudioSource>();

    protected AudioSource Source { get; }

    protected static Sound Tone(double seconds, double hertz = 320, double level = 0.5, int rate = Rate) =>
        new("tone", [.. Enumerable.Range(0, (int)(seconds * rate)).Select(i => (short)(Math.Sin(2 * Math.PI * hertz * i / rate) * level * 32767))], 1, rate);

    /// <summary>The left channel, without the few samples by which the limiter is late.</summary>
    protected static float[] Left(SoundRecording recording) => [.. recording.Samples.Where((_, i) => i % 2 == 0).Skip(Limiter.Delay)];

    protected static double Peak(ReadOnlySpan<float> samples)
    {
        var peak = 0f;
        foreach (var sample in samples) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }
}
