namespace Halvo;

public sealed partial class SoundManager
{
    /// <summary>Instead of a channel: no sound is wanted.</summary>
    public const int NotPlayed = int.MinValue;

    /// <summary>Instead of a channel: all of them play loops.</summary>
    public const int NoChannel = -int.MaxValue;

    /// <summary>Gives the channel, which stays the effect's own while it plays.</summary>
    public int PlaySe(string name, float volume = 1, bool loop = false, bool stopSame = true, float pitch = 1, float delay = 0) =>
        isMute || seVolume * volume <= 0 ? NotPlayed : PlaySeVoice(name, Channel.Type.Se, volume, loop, stopSame, pitch, delay, 0);

    /// <summary>A speaker (not 0) has one voice: the new line cuts the old one off.</summary>
    public int PlayVoice(string name, long speakerId = 0, float volume = 1, float delay = 0) =>
        isMute || voiceVolume * volume <= 0 ? -1 : PlaySeVoice(name, Channel.Type.Voice, volume, false, false, 1, delay, speakerId);

    public void StopSe(string name, float fadeDuration = 0)
    {
        foreach (var channel in seVoiceChannels!)
            if (channel.clip?.name == name) channel.Stop(fadeDuration);
    }

    public void StopSe(int inChannelIndex, string name, float fadeDuration = 0)
    {
        if (inChannelIndex >= 0 && inChannelIndex < seVoiceChannelCount) seVoiceChannels![inChannelIndex].Stop(fadeDuration);
        else Debug.LogError("指定チャンネル存在しない");
    }

    public void StopLoopSe(string fileName)
    {
        foreach (var channel in seVoiceChannels!)
            if (channel.isLoop && channel.clip?.name == fileName) channel.StopImmediately();
    }

    public void StopAllLoopSe()
    {
        foreach (var channel in seVoiceChannels!)
            if (channel.isLoop) channel.StopImmediately();
    }

    public void StopAllSe() => StopAll(Channel.Type.Se);

    public void StopAllVoice() => StopAll(Channel.Type.Voice);

    void StopAll(Channel.Type type)
    {
        foreach (var channel in seVoiceChannels!)
            if (channel.type == type) channel.StopImmediately();
    }

    int PlaySeVoice(string name, Channel.Type type, float volume, bool loop, bool stopSame, float pitch, float delay, long speakerId)
    {
        var index = ChooseChannel(name, stopSame, speakerId);
        if (index < 0) return NoChannel;
        seVoiceChannels![index].RequestPlay(clipManager.Load(name, primaryAssetSource, false), type, volume, FactorOf(type), loop, pitch, delay, speakerId, 0, false);
        return index;
    }

    /// <summary>The one that plays the same or speaks for the same person, else a free one, else the one that ends first.</summary>
    int ChooseChannel(string name, bool stopSame, long speakerId)
    {
        var (free, soonest, soonestEnd) = (-1, -1, float.MaxValue);
        for (var i = 0; i < seVoiceChannelCount; i++)
        {
            var channel = seVoiceChannels![i];
            if (!channel.isBusy)
            {
                if (free < 0) free = i;
            }
            else if (stopSame && channel.clip!.name == name || speakerId != 0 && channel.speakerId == speakerId)
            {
                channel.StopImmediately();
                return i;
            }
            else if (channel.estimatedEndTime < soonestEnd) (soonest, soonestEnd) = (i, channel.estimatedEndTime);
        }
        return free >= 0 ? free : soonest;
    }
}
