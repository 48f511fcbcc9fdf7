using System;
using System.Collections.Generic;
using System.Threading;

namespace Engine;

/// <summary>Adds up all that plays. The device's thread asks for the sound, or the frame does when there is no device.</summary>
sealed class Mixer
{
    /// <summary>That of the game's own sounds, so they are played as they are. The device's library converts the whole mix once.</summary>
    public const int Rate = 32000;

    const int FirstVoices = 24;

    readonly Lock gate = new();
    readonly List<Voice> voices = [];
    readonly Limiter limiter = new();
    readonly float[] latest = new float[Audio.SpectrumFrames];
    SoundRecording? recording;

    public Mixer()
    {
        for (var i = 0; i < FirstVoices; i++) voices.Add(new Voice());
    }

    /// <summary>Nothing plays, and nobody records the silence.</summary>
    public bool IsIdle
    {
        get
        {
            lock (gate) return recording == null && voices.TrueForAll(static voice => voice.IsFree);
        }
    }

    public Voice Start(WaveData sound, AudioSource source)
    {
        lock (gate)
        {
            var voice = voices.Find(static voice => voice.IsFree);
            if (voice == null) voices.Add(voice = new Voice());
            voice.Start(sound, source);
            recording?.Begin(source.Clip!.Name);
            return voice;
        }
    }

    public void Set(Voice voice, AudioSource source)
    {
        lock (gate) voice.Set(source);
    }

    public void LetGo(Voice voice)
    {
        lock (gate) voice.LetGo();
    }

    /// <summary>The next piece for both channels beside one another.</summary>
    public void Mix(Span<float> target)
    {
        target.Clear();
        lock (gate)
        {
            foreach (var voice in voices) voice.Mix(target);
            limiter.Run(target);
            recording?.Add(target);
            Remember(target);
        }
    }

    public void Record(SoundRecording? into)
    {
        lock (gate) recording = into;
    }

    /// <summary>The newest samples of the left channel.</summary>
    public void Latest(Span<float> target)
    {
        lock (gate) latest.AsSpan().CopyTo(target);
    }

    void Remember(ReadOnlySpan<float> mixed)
    {
        var count = Math.Min(latest.Length, mixed.Length / 2);
        latest.AsSpan(count).CopyTo(latest);
        for (var i = 0; i < count; i++) latest[^(count - i)] = mixed[(mixed.Length / 2 - count + i) * 2];
    }
}
