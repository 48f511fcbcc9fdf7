using System;

namespace Engine;

/// <summary>Plays one sound at a time. It goes on when it is not heard, whatever the scale of the game's time.</summary>
public sealed class AudioSource : Component
{
    Voice? voice;
    bool hasMoved;

    /// <summary>What the next <see cref="Play"/> plays.</summary>
    [Layout]
    public Sound? Clip { get; set; }

    [Layout]
    public bool Loop
    {
        get;
        set
        {
            field = value;
            Tell();
        }
    }

    /// <summary>2 is an octave higher and twice as fast.</summary>
    [Layout]
    public float Pitch
    {
        get;
        set
        {
            field = Math.Clamp(value, 0.01f, 16);
            Tell();
        }
    } = 1;

    /// <summary>0 to 1.</summary>
    [Layout]
    public float Volume
    {
        get;
        set
        {
            var volume = Math.Clamp(value, 0, 1);
            if (field == volume) return;
            field = volume;
            Tell();
        }
    } = 1;

    /// <summary>Stands still until it is set back.</summary>
    public bool IsPaused
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Tell();
        }
    }

    /// <summary>False after the natural end, but never before <see cref="Position"/> has been above 0 for a frame.</summary>
    public bool IsPlaying => voice != null;

    /// <summary>Seconds from the beginning of the sound; 0 when nothing plays.</summary>
    public float Position { get; private set; }

    /// <summary>From the beginning, also when it plays already.</summary>
    public void Play()
    {
        Stop();
        if (Clip == null || Clip.IsGone() || !IsActiveAndEnabled) return;
        voice = Audio.Part.Start(this, Clip.Data);
        hasMoved = false;
    }

    public void Stop()
    {
        if (voice == null) return;
        Audio.Part.Stop(this, voice);
        (voice, Position) = (null, 0);
    }

    protected override void OnDisable() => Stop();

    /// <summary>Takes over how far the sound has come, once a frame.</summary>
    internal void Follow()
    {
        if (voice!.HasEnded && hasMoved)
        {
            Stop();
            return;
        }
        // A sound shorter than a frame shows itself for one all the same.
        Position = voice.HasEnded ? Math.Max(Clip?.Length ?? 0, 0.001f) : voice.Position;
        hasMoved |= Position > 0;
    }

    void Tell()
    {
        if (voice != null) Audio.Part.Mixer.Set(voice, this);
    }
}
