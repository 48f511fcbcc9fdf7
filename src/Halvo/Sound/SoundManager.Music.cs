namespace Halvo;

public sealed partial class SoundManager
{
    /// <summary>As an overlap: the new track begins when the old one has ended by itself.</summary>
    public const float OverlapDurationUntilEnd = float.NegativeInfinity;

    const float DefaultFadeDuration = 0.5f;

    int nextBgmChannelIndex;
    bool bgmReserved;

    public bool isBgmPlaying => bgmChannels[0].isPlaying || bgmChannels[1].isPlaying;

    public bool isBgmLooping => currentBgmChannel is { isPlaying: true, isLoop: true };

    Channel currentBgmChannel => bgmChannels[1 - nextBgmChannelIndex];

    /// <summary>
    /// Fades the music out and begins another track when it is silent, or by <paramref name="overlapDuration"/> seconds earlier.
    /// With <paramref name="ignoreSame"/> a track that plays already goes on.
    /// </summary>
    public void PlayBgm(string name, float volume = 1, bool loop = true, float fadeOutDuration = DefaultFadeDuration, float fadeInDuration = 0, float overlapDuration = 0, bool ignoreSame = true)
    {
        if (isMute || bgmVolume * volume <= 0) return;
        if (ignoreSame && currentBgmChannel.clip?.name == name) return;
        ChangeBgm(name, volume, loop, fadeOutDuration, fadeInDuration, overlapDuration);
    }

    /// <summary>The track begins when the current one has ended.</summary>
    public void ReserveBgm(string name, float volume = 1, bool loop = true, float fadeInDuration = 0, bool ignoreSame = true)
    {
        Debug.Assert(!isBgmLooping, "現在再生中のBGMはループ指定なので、永遠に終わらない。");
        PlayBgm(name, volume, loop, 0, fadeInDuration, OverlapDurationUntilEnd, ignoreSame);
    }

    public void StopBgm(float fadeDuration = DefaultFadeDuration) => ChangeBgm("", 0, false, fadeDuration, 0, 0);

    void ChangeBgm(string name, float volume, bool loop, float fadeOutDuration, float fadeInDuration, float overlapDuration)
    {
        DropUnheardBgm(overlapDuration == OverlapDurationUntilEnd);
        var (current, next) = (currentBgmChannel, bgmChannels[nextBgmChannelIndex]);
        bgmReserved = overlapDuration == OverlapDurationUntilEnd;
        if (bgmReserved) (overlapDuration, fadeOutDuration) = (0, 0);
        else if (!current.isBusy) (overlapDuration, fadeOutDuration) = (overlapDuration > 0 ? 0 : overlapDuration, 0);
        else current.Stop(fadeOutDuration);
        if (name != "") next.RequestPlay(clipManager.Load(name, primaryAssetSource, false), Channel.Type.Bgm, volume, bgmVolume, loop, 1, fadeOutDuration - overlapDuration, 0, fadeInDuration, bgmReserved);
        nextBgmChannelIndex = 1 - nextBgmChannelIndex;
    }

    /// <summary>
    /// A track that still waits for its turn makes room, so that the one that is heard is the current one again. Only a reservation
    /// leaves a track alone that is about to begin: it wants to follow it.
    /// </summary>
    void DropUnheardBgm(bool isReserving)
    {
        while (bgmReserved || !isReserving && currentBgmChannel.isWaiting)
        {
            currentBgmChannel.StopImmediately();
            nextBgmChannelIndex = 1 - nextBgmChannelIndex;
            bgmReserved = false;
        }
    }

    void StartReservedBgm()
    {
        if (!bgmReserved || bgmChannels[nextBgmChannelIndex].isBusy) return;
        currentBgmChannel.Continue();
        bgmReserved = false;
    }
}
