namespace Halvo;

/// <summary>What every screen calls to be heard. Without a root scene nothing sounds.</summary>
public sealed partial class BaseScene
{
    public static void PlayBgm(string? name, bool loop)
    {
        if (string.IsNullOrEmpty(name)) return;
        if (instance?.soundManager is { } manager) manager.PlayBgm(name, loop: loop);
        else ReportNoManager("BGM");
    }

    /// <summary>Plays once the current music has ended.</summary>
    public static void ReserveBgm(string? name, bool loop)
    {
        if (string.IsNullOrEmpty(name)) return;
        if (instance?.soundManager is { } manager) manager.ReserveBgm(name, loop: loop);
        else ReportNoManager("BGM");
    }

    public static void StopBgm(float fadeDuration)
    {
        if (instance?.soundManager is { } manager) manager.StopBgm(fadeDuration);
        else ReportNoManager("BGM");
    }

    public static int PlaySe(string? name, bool loop) => PlaySe(name, 1, loop);

    /// <summary>Gives the channel that plays the effect.</summary>
    public static int PlaySe(string? name, float volume = 1, bool loop = false, bool stopSame = true, float pitch = 1, float delay = 0)
    {
        if (string.IsNullOrEmpty(name)) return SoundManager.NotPlayed;
        if (instance?.soundManager is { } manager) return manager.PlaySe(name, volume, loop, stopSame, pitch, delay);
        ReportNoManager("SE");
        return SoundManager.NotPlayed;
    }

    public static void PlayVoice(string? name, long speakerId, float volume = 1, float delay = 0)
    {
        if (string.IsNullOrEmpty(name)) return;
        if (instance?.soundManager is { } manager) manager.PlayVoice(name, speakerId, volume, delay);
        else ReportNoManager("VOICE");
    }

    public static void StopSe(string? name)
    {
        if (!string.IsNullOrEmpty(name)) instance?.soundManager?.StopSe(name);
    }

    public static void StopAllSe() => instance?.soundManager?.StopAllSe();

    public static void StopAllVoices() => instance?.soundManager?.StopAllVoice();

    public static void StopAllSound() => instance?.soundManager?.StopAll();

    /// <summary>Takes over the volumes that the player has chosen.</summary>
    public static void LoadSoundVolumes(SoundManager soundManager) => SettingSoundScene.LoadAndSetVolumes(soundManager);

    static void ReportNoManager(string kind) => Debug.LogError($"サウンドマネージャが見つからなかったので、{kind}の再生をスキップしました");
}
