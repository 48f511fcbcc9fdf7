namespace Halvo;

/// <summary>What every screen calls to be heard.</summary>
public sealed partial class BaseScene
{
    public SoundManager? soundManager
    {
        get => SoundManager.Current;
        set => SoundManager.Current = value;
    }

    public static void PlayBgm(string? name, bool loop) => SoundManager.For(name, "BGM")?.PlayBgm(name!, loop: loop);

    /// <summary>Plays once the current music has ended.</summary>
    public static void ReserveBgm(string? name, bool loop) => SoundManager.For(name, "BGM")?.ReserveBgm(name!, loop: loop);

    public static void StopBgm(float fadeDuration) => SoundManager.For("BGM", "BGM")?.StopBgm(fadeDuration);

    public static int PlaySe(string? name, bool loop) => PlaySe(name, 1, loop);

    /// <summary>Gives the channel that plays the effect.</summary>
    public static int PlaySe(string? name, float volume = 1, bool loop = false, bool stopSame = true, float pitch = 1, float delay = 0) =>
        SoundManager.For(name, "SE")?.PlaySe(name!, volume, loop, stopSame, pitch, delay) ?? SoundManager.NotPlayed;

    public static void PlayVoice(string? name, long speakerId, float volume = 1, float delay = 0) =>
        SoundManager.For(name, "VOICE")?.PlayVoice(name!, speakerId, volume, delay);

    public static void StopSe(string? name)
    {
        if (!string.IsNullOrEmpty(name)) SoundManager.Current?.StopSe(name);
    }

    public static void StopAllSe() => SoundManager.Current?.StopAllSe();

    public static void StopAllVoices() => SoundManager.Current?.StopAllVoice();

    public static void StopAllSound() => SoundManager.Current?.StopAll();

    /// <summary>Takes over the volumes that the player has chosen.</summary>
    public static void LoadSoundVolumes(SoundManager soundManager) => SettingSoundScene.LoadAndSetVolumes(soundManager);
}
