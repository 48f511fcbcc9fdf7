using System;
using Engine;

namespace Halvo;

public sealed partial class SoundManager
{
    /// <summary>What a channel does, for developers.</summary>
    public readonly record struct ChannelState(string? name, bool isPlaying, bool isLoop, float volume, float loadDelay);

    /// <summary>Plays one clip at a time; free again when it has ended, was stopped or has faded out.</summary>
    sealed class Channel(AudioSource source) : IDisposable
    {
        bool playRequested;
        bool hasActuallyStarted;
        bool paused;
        float delay;
        float loadDelay;
        float fadeSpeed;
        float fadedVolume;
        float baseVolume;

        public enum Type
        {
            Bgm = 0,
            Se = 1,
            Voice = 2,
        }

        public Clip? clip { get; private set; }

        public bool isPlaying { get; private set; }

        public bool isBusy => playRequested || isPlaying;

        /// <summary>For its delay, or until it has been loaded.</summary>
        public bool isWaiting => playRequested;

        public bool isLoop => source.Loop;

        public long speakerId { get; private set; }

        /// <summary>By <see cref="Time.Real"/>; a loop never ends.</summary>
        public float estimatedEndTime { get; private set; }

        public Type type { get; private set; }

        public ChannelState state => new(clip?.name, isPlaying, source.Loop, source.Volume, loadDelay);

        public void RequestPlay(Clip clip, Type type, float volume, float volumeMultiplier, bool loop, float pitch, float delay, long speakerId, float fadeDuration, bool startWithPaused)
        {
            if (clip.error) return;
            StopImmediately();
            this.clip = clip;
            clip.playerReferenceCount++;
            baseVolume = Math.Clamp(volume, 0, 1);
            (source.Loop, source.Pitch) = (loop, pitch);
            (fadeSpeed, fadedVolume) = fadeDuration == 0 ? (0f, volume) : (volume / fadeDuration, 0f);
            source.Volume = fadedVolume * volumeMultiplier;
            (this.type, this.speakerId, this.delay, loadDelay, paused, playRequested) = (type, speakerId, delay, 0, startWithPaused, true);
            UpdatePerFrame(0, volumeMultiplier);
            estimatedEndTime = loop ? float.MaxValue : (float)Time.Real + clip.length;
        }

        public void Continue() => paused = false;

        public void Stop(float fadeDuration)
        {
            if (fadeDuration == 0) StopImmediately();
            else fadeSpeed = -baseVolume / fadeDuration;
        }

        public void StopImmediately()
        {
            source.Stop();
            if (clip != null) clip.playerReferenceCount--;
            clip = null;
            (playRequested, hasActuallyStarted, isPlaying) = (false, false, false);
        }

        public void UpdatePerFrame(float deltaTime, float volumeMultiplier)
        {
            if (paused) return;
            if (playRequested) TryPlay(deltaTime);
            if (!isPlaying) return;
            if (fadeSpeed != 0) fadedVolume = Math.Min(fadedVolume + fadeSpeed * deltaTime, baseVolume);
            if (fadeSpeed < 0 && fadedVolume <= 0 || !source.IsPlaying && hasActuallyStarted)
            {
                StopImmediately();
                return;
            }
            source.Volume = fadedVolume * volumeMultiplier;
            hasActuallyStarted |= source.Position > 0;
        }

        public void Dispose()
        {
            StopImmediately();
            source.Destroy();
        }

        void TryPlay(float deltaTime)
        {
            var waiting = delay > 0;
            delay -= deltaTime;
            if (waiting) return;
            clip!.Update(0);
            if (clip.isLoading)
            {
                loadDelay += deltaTime;
                return;
            }
            playRequested = false;
            if (clip.audioClip == null) return;
            source.Clip = clip.audioClip;
            source.Play();
            isPlaying = true;
        }
    }
}
