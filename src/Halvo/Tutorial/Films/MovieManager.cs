using System;
using System.Collections;
using System.IO;
using System.Numerics;
using Engine;

namespace Halvo;

/// <summary>Plays one film over the whole screen. Every film ends in exactly one call: of <see cref="onPlayCompleted"/> or <see cref="onFailed"/>.</summary>
public sealed class MovieManager : Component
{
    const float LongestPreparation = 10;

    [Layout] Image blackBg = null!;

    [Layout] UiRect referenceRectTransform = null!;
    [Layout] RawImage rendererImg = null!;
    [Layout] VideoPlayer videoPlayer = null!;

    Routine? _coStart;
    bool _isPausePressed, _isPreparing;

    public Action? onPlayCompleted { get; set; }

    /// <summary>Gets the size of the picture.</summary>
    public Action<Vector2>? onPrepareCompleted { get; set; }

    /// <summary>The film cannot be prepared.</summary>
    public Action? onFailed { get; set; }

    public SceneObject backdrop => blackBg.Object;

    /// <summary>What the picture must fit into.</summary>
    public Vector2 area => referenceRectTransform.Size;

    /// <summary>False if there is no such film, or if the program once did not survive preparing one.</summary>
    public bool Play(string moviePath, bool isLooping)
    {
        if (Preferences.GetInt(PlayerPrefsKey.PREPARE_MOVIE_SUCCEEDED, 1) == 0 || !File.Exists(moviePath)) return false;
        StopInternal();
        _coStart = StartRoutine(CoPlay(moviePath, isLooping));
        return true;
    }

    public void StopInternal()
    {
        _coStart?.Stop();
        _coStart = null;
        // Skipped before it began: that says nothing against the next film.
        if (_isPreparing) SavePrepared(true);
        videoPlayer.Stop();
        rendererImg.Enabled = false;
    }

    public void Stop()
    {
        StopInternal();
        onPlayCompleted?.Invoke();
    }

    public void Pause()
    {
        _isPausePressed = true;
        videoPlayer.Pause();
    }

    public void Resume()
    {
        _isPausePressed = false;
        if (_coStart != null) videoPlayer.Play();
    }

    protected override void OnCreate() => rendererImg.Enabled = false;

    IEnumerator CoPlay(string path, bool isLooping)
    {
        (videoPlayer.Path, videoPlayer.Loop, _isPausePressed) = (path, isLooping, false);
        if (videoPlayer.Sound is { } heard && SoundManager.Current is { } sounds) heard.Volume = sounds.bgmVolume;
        SavePrepared(false);
        var hasFailed = false;
        void Fail(string reason) => hasFailed = true;
        videoPlayer.Failed += Fail;
        videoPlayer.Prepare();
        for (var waited = 0f; !videoPlayer.IsPrepared && !hasFailed && waited <= LongestPreparation; waited += Time.Delta) yield return null;
        videoPlayer.Failed -= Fail;
        // A file that cannot be read does no harm to the next one; a preparation that hangs does.
        if (videoPlayer.IsPrepared || hasFailed) SavePrepared(true);
        _isPreparing = false;
        if (!videoPlayer.IsPrepared)
        {
            _coStart = null;
            StopInternal();
            onFailed?.Invoke();
            yield break;
        }
        var size = new Vector2(videoPlayer.Width, videoPlayer.Height);
        rendererImg.Rect.LocalScale = new(Fit(size, area), 1);
        onPrepareCompleted?.Invoke(size);
        rendererImg.Texture = videoPlayer.Texture;
        rendererImg.Enabled = true;
        if (!_isPausePressed) videoPlayer.Play();
        while (isLooping || videoPlayer.Frame < videoPlayer.FrameCount)
        {
            yield return null;
            if (!videoPlayer.IsPrepared) break;
            if (!videoPlayer.IsPlaying && !_isPausePressed && videoPlayer.Frame < videoPlayer.FrameCount) videoPlayer.Play();
        }
        _coStart = null;
        Stop();
    }

    /// <summary>How a picture that fills the area is squeezed into its own shape.</summary>
    public static Vector2 Fit(Vector2 video, Vector2 area) => video.X * area.Y > area.X * video.Y
        ? new(1, area.X * video.Y / (video.X * area.Y))
        : new(area.Y * video.X / (video.Y * area.X), 1);

    void SavePrepared(bool succeeded)
    {
        _isPreparing = !succeeded;
        Preferences.Set(PlayerPrefsKey.PREPARE_MOVIE_SUCCEEDED, succeeded ? 1 : 0);
        Preferences.Save();
    }
}
