using System;
using System.Threading.Tasks;

namespace Engine;

/// <summary>Shows a film in a texture. Its time runs while frames run, whatever the scale of the game's time.</summary>
public class VideoPlayer : Component
{
    /// <summary>Seconds between sound and picture that nobody notices.</summary>
    const double MostApart = 0.06;

    VideoDecoder? decoder;
    Sound? sound;
    TexturePage? page;
    double time;
    int request;

    /// <summary>The file; takes effect with the next preparation.</summary>
    [Layout]
    public string Path { get; set; } = "";

    [Layout]
    public bool Loop { get; set; }

    /// <summary>Through which the film is heard; without one it is silent.</summary>
    [Layout]
    public AudioSource? Sound { get; set; }

    public bool IsPrepared => decoder != null;

    public bool IsPlaying { get; private set; }

    /// <summary>Null until the film is prepared.</summary>
    public Texture? Texture { get; private set; }

    public int Width => Texture?.Width ?? 0;

    public int Height => Texture?.Height ?? 0;

    public int FrameCount { get; private set; }

    public double FrameRate { get; private set; }

    /// <summary>The picture that shows: −1 before the first one, <see cref="FrameCount"/> after the natural end.</summary>
    public int Frame { get; private set; } = -1;

    /// <summary>The film cannot be shown; tells why.</summary>
    public event Action<string>? Failed;

    /// <summary>The last picture has passed, in a loop each time.</summary>
    public event Action? Ended;

    /// <summary>Opens the file in the background; see <see cref="IsPrepared"/>.</summary>
    public void Prepare()
    {
        Close();
        var (path, mine) = (Path, ++request);
        Task.Run(() =>
        {
            try
            {
                var file = new VideoFile(path);
                var sound = file.SoundRate > 0 ? new WaveData(file.ReadSound(), file.SoundChannels, file.SoundRate) : null;
                MainThread.Post(() => Open(file, sound, mine));
            }
            catch (Exception error)
            {
                MainThread.Post(() => Fail(error.Message, mine));
            }
        });
    }

    /// <summary>Prepares first if that has not been done. After the end it begins anew.</summary>
    public void Play()
    {
        if (!IsPrepared && !IsPlaying) Prepare();
        if (Frame >= FrameCount) (time, Frame) = (0, -1);
        IsPlaying = true;
        if (Sound != null) Sound.IsPaused = false;
    }

    public void Pause()
    {
        IsPlaying = false;
        if (Sound != null) Sound.IsPaused = true;
    }

    /// <summary>Ends the film and forgets it.</summary>
    public void Stop()
    {
        request++;
        IsPlaying = false;
        Close();
    }

    protected override void OnUpdate()
    {
        if (decoder == null || !IsPlaying) return;
        if (decoder.Failure is { } failure)
        {
            Fail(failure, request);
            return;
        }
        if (Frame >= 0) Advance();
        else StartSound();
        var frame = (int)(time * FrameRate + 1e-6);
        if (frame >= FrameCount)
        {
            if (Loop) frame %= FrameCount;
            time = Loop ? frame / FrameRate : time;
            IsPlaying = Loop;
            Frame = Loop ? frame : FrameCount;
            if (Loop) StartSound();
            Ended?.Invoke();
            if (!Loop) return;
        }
        Frame = frame;
        if (decoder.Take(frame) is not { } picture) return;
        page!.Data = picture;
        page.MarkDirty(0, page.Height);
    }

    protected override void OnDestroy() => Stop();

    /// <summary>The pictures follow the sound, which the device keeps to its own time.</summary>
    void Advance()
    {
        time += Time.UnscaledDelta;
        if (Sound is not { IsPlaying: true, Position: > 0 } || Sound.Clip != sound) return;
        var behind = Sound.Position - time;
        if (Math.Abs(behind) > MostApart) time += behind * 0.2;
    }

    void StartSound()
    {
        if (Sound == null || sound == null) return;
        (Sound.Clip, Sound.Loop) = (sound, false);
        Sound.Play();
    }

    void Open(VideoFile file, WaveData? heard, int mine)
    {
        if (mine != request || this.IsGone())
        {
            file.Dispose();
            return;
        }
        (FrameCount, FrameRate) = (file.FrameCount, file.FrameRate);
        page = new TexturePage(file.Width, file.Height) { KeepData = true };
        Texture = Texture.FromTop("Video", page);
        decoder = new VideoDecoder(file);
        sound = heard == null ? null : new Sound("Video", heard);
    }

    void Fail(string reason, int mine)
    {
        if (mine != request) return;
        Stop();
        Log.Warning(reason);
        Failed?.Invoke(reason);
    }

    void Close()
    {
        decoder?.Dispose();
        Texture?.Destroy();
        if (Sound != null && sound != null && Sound.Clip == sound) Sound.Stop();
        (decoder, sound, Texture, page, FrameCount, Frame, time) = (null, null, null, null, 0, -1, 0);
    }
}
