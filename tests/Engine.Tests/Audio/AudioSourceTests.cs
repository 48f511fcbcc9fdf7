/*
 * Plays generated tones through a source and checks state, position and the mixed samples.
 * Stepping the host moves the sound on, and a recording taken meanwhile holds what was heard; Left
 * and Peak turn it into one channel and its loudest value. Sample indices are fractions of Rate,
 * so Rate / 5 stands for 0.2 s, and they count from the start of the recording.
 */
using System;
using System.Linq;
using Xunit;

namespace Engine.Tests.Audio;

public sealed class AudioSourceTests : AudioTest
{
    /// <summary>Whoever waits for the end sees the sound move first, however short it is; the game's time does not matter.</summary>
    [Theory]
    [InlineData(0.002, 1, 1)]
    [InlineData(0.5, 1, 15)]
    [InlineData(0.5, 2, 7)]
    public void A_sound_ends_by_itself_after_it_has_moved(double seconds, float pitch, int frames)
    {
        // Stops the game's clock to show that sound runs on. At pitch 2 half a second lasts 0.25
        // s, or 7.5 frames: still playing after 7, over after the eighth. Even 0.002 s has to be
        // seen playing for one frame.
        Time.Scale = 0;
        (Source.Clip, Source.Pitch, Source.Volume) = (Tone(seconds), pitch, 0);
        Source.Play();
        Assert.Equal((true, 0), (Source.IsPlaying, Source.Position));
        for (var frame = 0; frame < frames; frame++)
        {
            Frames(1);
            Assert.True(Source is { IsPlaying: true, Position: > 0 }, $"frame {frame}");
        }
        Frames(1);
        Assert.Equal((false, 0), (Source.IsPlaying, Source.Position));
    }

    [Fact]
    public void It_is_heard_from_the_moment_of_the_call_and_exactly_as_it_is()
    {
        var sound = Tone(0.1);
        Source.Clip = sound;
        using var recording = Engine.Audio.Record();
        Host.Step(0.2f);
        Source.Play();
        Host.Step(0.2f);
        var heard = Left(recording);
        Assert.Equal(0, Peak(heard.AsSpan(0, Rate / 5)));
        // The 0.2 s of silence put the tone at index Rate / 5. Every sample must be the decoded
        // one scaled to the range of -1 to 1, with no fade and no change of level.
        Assert.Equal(sound.Decode().Select(sample => sample / 32768f), heard.AsSpan(Rate / 5, Rate / 10).ToArray());
    }

    /// <summary>
    /// At 50 Hz the 0.1 s hold five whole waves, so the end of the clip meets its beginning without
    /// a step.
    /// </summary>
    [Fact]
    public void A_loop_closes_and_a_stop_does_not_click()
    {
        (Source.Clip, Source.Loop) = (Tone(0.1, hertz: 50), true);
        using var recording = Engine.Audio.Record();
        Source.Play();
        Host.Step(0.3f);
        Source.Volume = 0.2f;
        Host.Step(0.1f);
        Source.Stop();
        Host.Step(0.1f);
        var heard = Left(recording);
        Assert.Equal(0.5, Peak(heard.AsSpan(Rate / 5, Rate / 10)), 0.01);
        // Volume 0.2 of a level of 0.5 is 0.1. The window starts at 0.333 s, a little after the
        // change at 0.3, and silence is asked for only from 0.41 s, 10 ms after the stop.
        Assert.Equal(0.1, Peak(heard.AsSpan(Rate / 3, Rate / 20)), 0.01);
        Assert.Equal(0, Peak(heard.AsSpan(Rate * 41 / 100)));
        var jump = heard.Zip(heard.Skip(1), (a, b) => Math.Abs(a - b)).Max();
        Assert.True(jump < 0.01, $"a jump of {jump}");
    }

    /// <summary>The mix is turned down, not cut off: a sum of one pitch keeps to that pitch.</summary>
    [Fact]
    public void Many_loud_sounds_do_not_clip()
    {
        for (var i = 0; i < 20; i++)
        {
            var source = Source.Object.Add<AudioSource>();
            // Twenty tones of 0.9 in step add up to 18, far above full scale.
            source.Clip = Tone(0.5, level: 0.9);
            source.Play();
        }
        using var recording = Engine.Audio.Record();
        Host.Step(0.5f);
        var heard = Left(recording);
        Assert.InRange(Peak(heard), 0.9, 0.98);
        var tone = Tone(0.5, level: 1).Decode();
        // The gain is taken from a short window once the level has settled. If the wave is merely
        // turned down, the same factor fits all later samples.
        var gain = Peak(heard.AsSpan(2000, 500));
        Assert.All(Enumerable.Range(2000, Rate / 3), i => Assert.Equal(tone[i] / 32768f * gain, heard[i], 0.03));
    }

    [Fact]
    public void Another_rate_keeps_pitch_and_length()
    {
        Source.Clip = Tone(0.5, hertz: 1000, rate: 44100);
        using var recording = Engine.Audio.Record();
        Source.Play();
        Host.Step(0.6f);
        var heard = Left(recording);
        var error = Enumerable.Range(1000, Rate / 3).Max(i => Math.Abs(heard[i] - 0.5 * Math.Sin(2 * Math.PI * 1000 * i / (double)Rate)));
        Assert.True(error < 0.002, $"off by {error}");
        // Half a second must stay Rate / 2 samples at the mixer's rate; ten more are left for the
        // conversion to run out.
        Assert.Equal(0, Peak(heard.AsSpan(Rate / 2 + 10)));
    }

    [Fact]
    public void The_spectrum_shows_where_a_tone_lies()
    {
        // 64 levels up to half of Rate are Rate / 128 wide each, so ten times that width falls on
        // level 10.
        Source.Clip = Tone(1, hertz: Rate / 128.0 * 10);
        Source.Play();
        Host.Step(0.5f);
        var levels = new float[64];
        Engine.Audio.Spectrum(levels);
        Assert.Equal(0.5, levels[10], 0.01);
        Assert.All(levels.Where((_, i) => i != 10), level => Assert.True(level < 0.01));
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        for (var i = 0; i < 14; i++)
        {
            var source = Source.Object.Add<AudioSource>();
            (source.Clip, source.Loop, source.Pitch) = (Tone(0.1), true, 1 + i % 2 * 0.5f);
            source.Play();
        }
        Frames(60);
        Assert.Equal(0, Steady.Cost(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                Source.Volume = i % 10 / 10f;
                Host.Step();
            }
        }));
    }
}
