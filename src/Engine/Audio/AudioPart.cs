using System;
using System.Collections.Generic;

namespace Engine;

/// <summary>Lets sounds go on: through the device, or without one by the clock of the frames.</summary>
sealed class AudioPart : FramePart
{
    /// <summary>Seconds that are mixed at most for one frame, with nothing to hear and with something.</summary>
    const double ShortFrame = 0.05, LongFrame = 120;

    readonly List<AudioSource> playing = [];
    readonly float[] piece = new float[1024];
    readonly AudioDevice? device;
    double owed;

    public AudioPart(bool audible) : base(FramePhase.Input)
    {
        Audio.Part = this;
        if (audible) device = AudioDevice.Open(Mixer);
    }

    public Mixer Mixer { get; } = new();

    public Voice Start(AudioSource source, WaveData sound)
    {
        playing.Add(source);
        return Mixer.Start(sound, source);
    }

    public void Stop(AudioSource source, Voice voice)
    {
        playing.Remove(source);
        Mixer.LetGo(voice);
    }

    public override void Step(EngineHost host)
    {
        if (device is not { IsRunning: true }) MixFrame();
        for (var i = playing.Count - 1; i >= 0; i--) playing[i].Follow();
    }

    public override void Pause(bool paused) => device?.Pause(paused);

    public override void Quit() => device?.Dispose();

    void MixFrame()
    {
        owed += Math.Min(Time.UnscaledDelta, Mixer.IsIdle ? ShortFrame : LongFrame) * Mixer.Rate;
        while (owed >= 1)
        {
            var count = Math.Min((int)owed, piece.Length / 2);
            Mixer.Mix(piece.AsSpan(0, count * 2));
            owed -= count;
        }
    }
}
