using System;
using Engine;

namespace Halvo;

/// <summary>
/// Plays every sound of the game by its file name: music on two channels that take turns, effects and voices on a fixed set
/// of others. Lives as long as the root scene, which calls <see cref="UpdatePerFrame"/>.
/// </summary>
public sealed partial class SoundManager : IPerFrameUpdatable
{
    static SoundManager() => EngineHost.Reset += static () => Current = null;

    readonly ClipManager clipManager = new();
    Channel[]? seVoiceChannels;
    Channel[] bgmChannels;

    public SoundManager(SceneObject host, int seVoiceChannelCount)
    {
        seVoiceChannels = MakeChannels(host, seVoiceChannelCount);
        bgmChannels = MakeChannels(host, 2);
    }

    /// <summary>Plays as long as the root scene is there.</summary>
    public static SoundManager? Current { get; set; }

    /// <summary>Where sounds are looked for first.</summary>
    public enum AssetSource
    {
        Resources = 0,
        AssetBundle = 1,
        Unknown = 2,
    }

    /// <summary>Who plays what has a name. Without a root scene nothing sounds, and the log says so.</summary>
    internal static SoundManager? For(string? name, string kind)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (Current == null) Debug.LogError($"サウンドマネージャが見つからなかったので、{kind}の再生をスキップしました");
        return Current;
    }

    public AssetSource primaryAssetSource { get; set; } = AssetSource.AssetBundle;

    /// <summary>The folder of the built-in sounds, with a slash at its end.</summary>
    public string resourceRoot
    {
        set => clipManager.resourceRoot = value;
    }

    public float bgmVolume { get; set; }

    public float seVolume { get; set; }

    /// <summary>May be above 1.</summary>
    public float voiceVolume { get; set; }

    /// <summary>No new sound begins; what plays goes on.</summary>
    public bool isMute { get; set; }

    /// <summary>Lowered for a while by screens whose own sounds must stand out.</summary>
    public float bgmControllRate { get; set; } = 1;

    public int seVoiceChannelCount => seVoiceChannels?.Length ?? 0;

    public bool IsDisposed => seVoiceChannels == null;

    public static float ToDecibel(float value) => value > 0 ? 20 * MathF.Log10(value) : float.MinValue;

    public static float FromDecibel(float decibel) => MathF.Pow(10, decibel / 20);

    /// <summary>The music by its index, or the current one; for developers.</summary>
    public ChannelState GetBgmChannelState(int index = -1) => (index < 0 ? currentBgmChannel : bgmChannels[index]).state;

    public ChannelState GetSeVoiceChannelState(int index) => seVoiceChannels![index].state;

    public void StopAll(bool immediately = false)
    {
        StopBgm(immediately ? 0 : DefaultFadeDuration);
        StopAllSe();
        StopAllVoice();
    }

    public void UpdatePerFrame(float deltaTime)
    {
        clipManager.Update(deltaTime);
        foreach (var channel in seVoiceChannels!) channel.UpdatePerFrame(deltaTime, FactorOf(channel.type));
        foreach (var channel in bgmChannels) channel.UpdatePerFrame(deltaTime, bgmVolume * bgmControllRate);
        StartReservedBgm();
    }

    public void Dispose()
    {
        if (seVoiceChannels == null) return;
        foreach (var channel in seVoiceChannels) channel.Dispose();
        foreach (var channel in bgmChannels) channel.Dispose();
        (seVoiceChannels, bgmChannels) = (null, []);
        clipManager.Dispose();
    }

    static Channel[] MakeChannels(SceneObject host, int count)
    {
        var channels = new Channel[count];
        for (var i = 0; i < count; i++) channels[i] = new Channel(host.Add<AudioSource>());
        return channels;
    }

    float FactorOf(Channel.Type type) => type switch
    {
        Channel.Type.Se => seVolume,
        Channel.Type.Voice => voiceVolume,
        _ => 1,
    };
}
