using System;

namespace Engine;

/// <summary>One playing of a sound. Only the mixer calls it, one thread at a time; the two results may be read by all.</summary>
sealed class Voice
{
    /// <summary>A change from full volume to silence takes this many samples, or it would click.</summary>
    const float Ramp = 256;

    /// <summary>The four newest samples of both channels.</summary>
    readonly float[] recent = new float[8];
    short[] block = [];
    WaveData? data;
    int blockIndex;
    int frame;
    int beyond;
    double phase;
    double speed;
    float volume;
    float wanted;
    bool looping;
    bool halted;

    /// <summary>Somebody still looks at it.</summary>
    public bool IsHeld { get; private set; }

    public bool IsFree => data == null && !IsHeld;

    public bool HasEnded { get; private set; }

    /// <summary>In seconds of the sound.</summary>
    public float Position { get; private set; }

    public void Start(WaveData sound, AudioSource source)
    {
        if (sound.IsPacked && block.Length < sound.BlockFrames * sound.Channels) block = new short[sound.BlockFrames * sound.Channels];
        (data, blockIndex, frame, beyond) = (sound, -1, 0, 0);
        (IsHeld, HasEnded, Position, volume) = (true, false, 0, source.IsPaused ? 0 : source.Volume);
        recent.AsSpan().Clear();
        Set(source);
        if (speed == 1) return;
        // So that the first thing heard is the first sample.
        phase = 1 - speed;
        Advance();
        Advance();
    }

    public void Set(AudioSource source)
    {
        if (data == null) return;
        (wanted, looping, halted) = (source.IsPaused ? 0 : source.Volume, source.Loop, source.IsPaused);
        speed = (double)source.Pitch * data.Rate / Mixer.Rate;
    }

    /// <summary>Falls silent within a few milliseconds and is free then.</summary>
    public void LetGo()
    {
        (IsHeld, wanted, halted) = (false, 0, false);
        if (volume == 0) data = null;
    }

    public void Mix(Span<float> target)
    {
        for (var i = 0; i < target.Length && data != null; i += 2)
        {
            if (volume != wanted) Fade();
            else if (halted) break;
            if (speed == 1) Advance();
            else for (phase += speed; phase >= 1; phase--) Advance();
            target[i] += (speed == 1 ? recent[6] : Between(0)) * volume;
            target[i + 1] += (speed == 1 ? recent[7] : Between(1)) * volume;
            if (beyond < (speed == 1 ? 1 : 4)) continue;
            HasEnded = true;
            data = null;
        }
        if (data != null) Position = (float)frame / data.Rate;
    }

    void Fade()
    {
        volume = wanted > volume ? Math.Min(volume + 1 / Ramp, wanted) : Math.Max(volume - 1 / Ramp, wanted);
        if (volume == 0 && !IsHeld) beyond = 4;
    }

    /// <summary>A curve through the four newest samples, between the middle ones.</summary>
    float Between(int channel)
    {
        float a = recent[channel], b = recent[channel + 2], c = recent[channel + 4], d = recent[channel + 6], t = (float)phase;
        return b + t * 0.5f * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }

    void Advance()
    {
        recent.AsSpan(2).CopyTo(recent);
        if (frame >= data!.Frames && looping) frame = 0;
        if (frame >= data.Frames)
        {
            (recent[6], recent[7]) = (0, 0);
            beyond++;
            return;
        }
        var (index, within) = Math.DivRem(frame++, data.BlockFrames);
        if (data.IsPacked && index != blockIndex) data.Decode(index, block);
        blockIndex = index;
        var samples = data.IsPacked ? block : data.Samples;
        recent[6] = samples[within * data.Channels] / 32768f;
        recent[7] = data.Channels == 1 ? recent[6] : samples[within * 2 + 1] / 32768f;
    }
}
