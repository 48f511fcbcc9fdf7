using Engine;

namespace Halvo;

public sealed class SettingSoundScene : SceneRoot
{
    const int DefaultVolume = 85;
    const float InternalVoiceVolumeMultiplier = 1.5f;

    public static void LoadAndSetVolumes(SoundManager soundManager)
    {
        var mute = Preferences.GetInt("hvo_sound_mute", 0) == 1;
        int bgm = Preferences.GetInt("hvo_sound_volume_bgm", DefaultVolume), se = Preferences.GetInt("hvo_sound_volume_se", DefaultVolume), voice = Preferences.GetInt("hvo_sound_volume_voice", DefaultVolume);
        Debug.Log($"LoadVolumes: mute={mute} bgm={bgm} se={se} voice={voice}");
        SetVolumeInternal(soundManager, mute, bgm, se, voice);
    }

    public static void SetVolumeInternal(SoundManager soundManager, bool mute, int bgm, int se, int voice)
    {
        soundManager.isMute = mute;
        soundManager.bgmVolume = ToInternalVolume(bgm);
        soundManager.seVolume = ToInternalVolume(se);
        soundManager.voiceVolume = ToInternalVolume(voice) * InternalVoiceVolumeMultiplier;
    }

    public static float ToInternalVolume(int uiValue) => uiValue == 0 ? 0 : SoundManager.FromDecibel(uiValue * 0.3f - 29.94f);
}
